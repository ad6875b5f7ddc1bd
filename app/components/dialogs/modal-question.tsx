/*
 * Asks the user to confirm or cancel, either with any question or for signing out. Both dialogs
 * are drawn by `Question`, which only reports the choice through `onPress` or `onClose`.
 * Confirming doesn't call `onClose`, so the caller has to hide the dialog after either answer.
 */
import { StyleSheet } from 'react-native';
import { TvBodyText, TvButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { ModalAlert } from './modal-alert';

interface QuestionProps {
  title?: string;
  note?: string;
  onPress: () => void;
  onClose: () => void;
}

export type ModalLogoutProps = QuestionProps;

export interface ModalConfirmProps extends QuestionProps {
  confirmLabel?: string;
  /** For questions where "Cancel" could be misunderstood. */
  cancelLabel?: string;
}

interface QuestionIds {
  id: string;
  /** By default the buttons are found by their labels. */
  confirmId?: string;
  cancelId?: string;
}

/** Asks for confirmation. It looks like the application-wide dialogs. */
const Question = (props: ModalConfirmProps & QuestionIds) => {
  const translate = useTranslate();
  const { id, title, note, onPress, onClose } = props;
  // `||` also replaces empty labels. The final labels serve as the source of the ids when no fixed
  // ids are given.
  const confirmLabel = props.confirmLabel || translate('global.ok');
  const cancelLabel = props.cancelLabel || translate('global.cancel');
  // The question is shown as the card's subtitle, and the optional note stands below it.
  return (
    <ModalAlert subtitle={title} testID={id} variant="warning">
      {note ? <TvBodyText style={styles.note}>{note}</TvBodyText> : null}
      <TvButton label={confirmLabel} onPress={onPress} {...getElementIds(props.confirmId ?? confirmLabel, 'button')} />
      <TvButton label={cancelLabel} mode="text" onPress={onClose} {...getElementIds(props.cancelId ?? cancelLabel, 'button')} />
    </ModalAlert>
  );
};

export const ModalConfirm = (props: ModalConfirmProps) => <Question id="modal" {...props} />;

/**
 * The label follows the spread, so it wins over one passed at runtime. The fixed ids keep the
 * buttons findable in every language.
 */
export const ModalLogout = (props: ModalLogoutProps) => {
  const translate = useTranslate();
  return (
    <Question
      cancelId="logout-modal-cancel"
      confirmId="logout-modal-confirm"
      id="logout-modal"
      {...props}
      confirmLabel={translate('global.logout')}
    />
  );
};

const styles = StyleSheet.create({ note: { textAlign: 'center', marginBottom: 16 } });
