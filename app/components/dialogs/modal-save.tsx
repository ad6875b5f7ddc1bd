/*
 * Shows a spinner, a title and, if known, the figures of a running save. It has no button and no
 * state of its own, so it shows just what the caller passes.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { Spinner } from '../library/spinner';
import { ModalFrame, ModalTitle } from './modal-frame';

export interface ModalSaveProps {
  title?: string;
  total?: number;
  /**
   * The figures appear only when both `done` and `total` are set, and 0 counts as set.
   */
  done?: number;
  /**
   * If missing, the number after "failed:" is left blank.
   */
  fail?: number;
  style?: StyleProp<ViewStyle>;
}

/** Shows the progress of a save. The screen hides it when the save ends. */
export const ModalSave = ({ title = '', total, done, fail, style }: ModalSaveProps) => (
  <ModalFrame style={style}>
    <View style={styles.spinner}>
      <Spinner size="large" />
    </View>
    <ModalTitle>{title}</ModalTitle>
    {done !== undefined && total !== undefined ? (
      <>
        <AppText style={styles.line}>{`requested #: ${total}`}</AppText>
        <AppText style={styles.line}>{`completed: ${done} failed: ${fail ?? ''}`}</AppText>
      </>
    ) : null}
  </ModalFrame>
);

const styles = StyleSheet.create({
  spinner: { height: 64, marginBottom: 12 },
  line: { textAlign: 'center' },
});
