/*
 * Asks a question in a modal frame, with a red button to go ahead and a round corner button to
 * back out. It keeps no state and doesn't close itself: each callback only reports the choice, so
 * the parent has to stop rendering it.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { ModalFrame } from './modal-frame';

export interface ModalConfirmProps {
  title?: string;
  note?: string;
  /**
   * An empty string counts as missing too, and gives the translated OK.
   */
  confirmLabel?: string;
  onPress: () => void;
  onClose: () => void;
}

/** Asks before something is done; the round button in the corner backs out. */
export const ModalConfirm = ({ title = '', note, confirmLabel, onPress, onClose }: ModalConfirmProps) => {
  const translate = useTranslate();
  return (
    <ModalFrame style={styles.card}>
      {title ? (
        <AppText size="big" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      {note ? (
        <AppText size="large" style={styles.note}>
          {note}
        </AppText>
      ) : null}
      <Button color="red" label={confirmLabel || translate('global.ok')} onPress={onPress} />
      <View style={styles.cancel}>
        <Button
          color="white"
          icon="clear"
          id={['modal', 'cancel']}
          onPress={onClose}
          style={styles.cancelButton}
        />
      </View>
    </ModalFrame>
  );
};

/**
 * The radius of 20 is half of the 40 by 40 size, which makes the cancel button a circle. The zero
 * padding and minimum width let it stay that narrow.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 24 },
  title: { fontWeight: 'bold', textAlign: 'center', marginHorizontal: 32, marginBottom: 12 },
  note: { textAlign: 'center', marginBottom: 18 },
  cancel: { position: 'absolute', top: 6, right: 6 },
  cancelButton: { width: 40, height: 40, borderRadius: 20, paddingHorizontal: 0, minWidth: 0 },
});
