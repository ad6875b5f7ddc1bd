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

/** Asks for confirmation. It looks like the application-wide dialogs. */
const Question = ({ id, title, note, confirmLabel, cancelLabel, onPress, onClose }: ModalConfirmProps & { id: string }) => {
  const translate = useTranslate();
  return (
    <ModalAlert subtitle={title} testID={id} title={translate('dialog.warning')} variant="warning">
      {note ? <TvBodyText style={styles.note}>{note}</TvBodyText> : null}
      <TvButton label={confirmLabel || translate('global.ok')} onPress={onPress} {...getElementIds(`${id}-confirm`, 'button')} />
      <TvButton
        label={cancelLabel || translate('global.cancel')}
        mode="text"
        onPress={onClose}
        {...getElementIds(`${id}-cancel`, 'button')}
      />
    </ModalAlert>
  );
};

export const ModalConfirm = (props: ModalConfirmProps) => <Question id="modal" {...props} />;

export const ModalLogout = (props: ModalLogoutProps) => {
  const translate = useTranslate();
  return <Question id="logout-modal" {...props} confirmLabel={translate('global.logout')} />;
};

const styles = StyleSheet.create({ note: { textAlign: 'center', marginBottom: 16 } });
