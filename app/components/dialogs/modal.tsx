/*
 * Shows one of several dialog cards in a popup window, chosen by `type`. `Modal` uses `visible`
 * for the window and passes the other props to `ModalBody`, which picks the card. The buttons only
 * reach the caller's callbacks, so a dialog stays open until the caller sets `visible` to false.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PopupWindow } from 'kit/components/popup-window';
import { ModalCustom } from './modal-custom';
import type { ModalCustomProps } from './modal-custom';
import { ModalError, ModalSaveOffline, ModalSuccess } from './modal-notices';
import type { ModalErrorProps, ModalSaveOfflineProps, ModalSuccessProps } from './modal-notices';
import { ModalConfirm, ModalLogout } from './modal-question';
import type { ModalConfirmProps, ModalLogoutProps } from './modal-question';
import { ModalSave } from './modal-save';
import type { ModalSaveProps } from './modal-save';

/**
 * Ties each `type` to the props of its card, so that the compiler rejects props of another card.
 * Only the custom card may leave `type` out. A new kind needs a member here and a case in
 * `ModalBody`.
 */
type Body =
  | ({ type?: 'custom' } & ModalCustomProps)
  | ({ type: 'confirm' } & ModalConfirmProps)
  | ({ type: 'logout' } & ModalLogoutProps)
  | ({ type: 'error' } & ModalErrorProps)
  | ({ type: 'save' } & ModalSaveProps)
  | ({ type: 'saveOffline' } & ModalSaveOfflineProps)
  | ({ type: 'success' } & ModalSuccessProps);

export type ModalProps = Body & { visible?: boolean };

const ModalBody = (props: Body) => {
  switch (props.type) {
    case undefined:
    case 'custom':
      return <ModalCustom {...props} />;
    case 'confirm':
      return <ModalConfirm {...props} />;
    case 'logout':
      return <ModalLogout {...props} />;
    case 'error':
      return <ModalError {...props} />;
    case 'save':
      return <ModalSave {...props} />;
    case 'saveOffline':
      return <ModalSaveOffline {...props} />;
    case 'success':
      return <ModalSuccess {...props} />;
    // With an unknown `type` at runtime, the dimmed window still opens, but without a card.
    default:
      return null;
  }
};

// Only the screen closes its dialog, so the back button does nothing.
const ignoreBack = () => undefined;

/** A dialog inside a screen: a card in the centre of the dimmed window, shown while `visible` is true. */
export const Modal = memo(function Modal({ visible = false, ...body }: ModalProps) {
  // The window takes its screen reader name from the title. `saveOffline` has no `title` prop, so
  // its window gets no name here.
  return (
    <PopupWindow
      accessibilityLabel={'title' in body ? body.title : undefined}
      animationType="none"
      onRequestClose={ignoreBack}
      visible={visible}
    >
      <View style={styles.backdrop}>
        <ModalBody {...(body as Body)} />
      </View>
    </PopupWindow>
  );
});

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', backgroundColor: '#00000080' },
});
