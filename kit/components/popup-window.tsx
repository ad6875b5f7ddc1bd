import { Modal } from 'react-native';
import type { ModalProps } from 'react-native';
import { useEscapeKey } from '../utils/use-popup-focus';
import { PressShield, usePressShield } from './press-shield';

/** Without these, iOS turns the screen upright when the window opens. Limits set by the screen below still apply. */
const ORIENTATIONS: ModalProps['supportedOrientations'] = ['portrait', 'portrait-upside-down', 'landscape'];

/** A modal window. Pressing its close button twice doesn't press anything on the screen below. */
export const PopupWindow = ({ children, visible = true, ...props }: ModalProps) => {
  usePressShield(visible);
  useEscapeKey(visible, () => props.onRequestClose?.({} as never));
  return (
    <Modal supportedOrientations={ORIENTATIONS} transparent visible={visible} {...props}>
      {children}
      {/* Another window may open and close above this one. */}
      <PressShield />
    </Modal>
  );
};
