/*
 * Supplies the card and the title that several dialogs share. The outer view sets the side margins
 * and the height limit, and the inner one draws the card. The caller's `style` goes to the card
 * last, so it can override the defaults.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { useAppTheme } from '../library/use-app-theme';

interface ModalFrameProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The card around dialogs that don't ask a question. */
export const ModalFrame = ({ children, style }: ModalFrameProps) => {
  const { BACKGROUND } = useAppTheme();
  return (
    <View style={styles.inset}>
      <View style={[styles.card, { backgroundColor: BACKGROUND }, style]}>{children}</View>
    </View>
  );
};

export const ModalTitle = ({ children }: { children?: string }) => {
  const { FONT_BIG_SIZE } = useAppTheme();
  // A missing or empty title renders nothing, so its margin doesn't leave a gap.
  return children ? <AppText style={[styles.title, { fontSize: FONT_BIG_SIZE }]}>{children}</AppText> : null;
};

/**
 * `flexShrink` lets the card shrink to the 90% limit of the inset when its content is taller.
 */
const styles = StyleSheet.create({
  inset: { maxHeight: '90%', paddingHorizontal: 30 },
  card: {
    alignSelf: 'center',
    width: '100%',
    // Keeps lines of text readable on tablets.
    maxWidth: 520,
    flexShrink: 1,
    paddingHorizontal: 24,
    paddingVertical: 18,
    borderRadius: 12,
    elevation: 1,
    boxShadow: '0px 3px 0.9px rgba(0, 0, 0, 0.16)',
  },
  title: { fontWeight: 'bold', textAlign: 'center', marginBottom: 12 },
});
