import { Modal } from 'react-native';
import type { ModalProps } from 'react-native';
import { PressShield, usePressShield } from './press-shield';

/** A window above the screen. Whoever presses twice to close it doesn't press what lies under it. */
export const PopupWindow = ({ children, visible = true, ...props }: ModalProps) => {
  usePressShield(visible);
  return (
    <Modal transparent visible={visible} {...props}>
      {children}
      {/* Another window may open, and close, above this one. */}
      <PressShield />
    </Modal>
  );
};
