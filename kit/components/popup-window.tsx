import { Modal } from 'react-native';
import type { ModalProps } from 'react-native';
import { PressShield, usePressShield } from './press-shield';

/** Without them a window on iOS turns the screen upright; what the screen below it allows still holds. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'portrait-upside-down', 'landscape'];

/** A window above the screen. Whoever presses twice to close it doesn't press what lies under it. */
export const PopupWindow = ({ children, visible = true, ...props }: ModalProps) => {
  usePressShield(visible);
  return (
    <Modal supportedOrientations={ORIENTATIONS} transparent visible={visible} {...props}>
      {children}
      {/* Another window may open, and close, above this one. */}
      <PressShield />
    </Modal>
  );
};
