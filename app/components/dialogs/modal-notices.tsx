/*
 * Provides the dialogs that tell the user something and offer a single button. Each passes its
 * variant and texts to `Notice`, which draws them through `ModalAlert`. The button only calls
 * `onClose`, so hiding the dialog is up to the caller.
 */
import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { ModalAlert } from './modal-alert';

interface NoticeProps {
  variant: 'error' | 'confirmation' | 'informative';
  title?: string;
  text?: string;
  buttonLabel?: string;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
}

const Notice = ({ variant, title, text, buttonLabel, onClose, style }: NoticeProps) => {
  const translate = useTranslate();
  // `||` also replaces an empty label, not only a missing one. The button's ids are made from this
  // label, so they change with the language and with `buttonLabel`.
  const label = buttonLabel || translate('global.ok');
  return (
    <ModalAlert style={style} title={title} variant={variant}>
      {text ? <TvBodyText style={styles.text}>{text}</TvBodyText> : null}
      <TvButton label={label} onPress={() => onClose()} {...getElementIds(label, 'button')} />
    </ModalAlert>
  );
};

export interface ModalErrorProps {
  title?: string;
  confirmLabel?: string;
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/**
 * The caller's `title` becomes the body text here, and the card itself gets no title.
 * `ModalSuccess` does the same.
 */
export const ModalError = ({ title, confirmLabel, style, onClose }: ModalErrorProps) => (
  <Notice buttonLabel={confirmLabel} onClose={onClose} style={style} text={title} variant="error" />
);

export interface ModalSuccessProps {
  title?: string;
  onClose: () => void;
}

export const ModalSuccess = ({ title, onClose }: ModalSuccessProps) => <Notice onClose={onClose} text={title} variant="confirmation" />;

export interface ModalSaveOfflineProps {
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/** Tells the user that a change waits on the device until the network returns. */
export const ModalSaveOffline = ({ style, onClose }: ModalSaveOfflineProps) => {
  // The texts are fixed, so callers can't pass a title of their own as they can for the other
  // notices.
  const translate = useTranslate();
  return (
    <Notice
      onClose={onClose}
      style={style}
      text={translate('netInfo.modalDescription')}
      title={translate('netInfo.modalTitle')}
      variant="informative"
    />
  );
};

const styles = StyleSheet.create({ text: { textAlign: 'center', marginBottom: 16 } });
