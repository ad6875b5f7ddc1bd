/*
 * Draws a centred, raised card in the theme's background colour around one child. `memo` only
 * saves a render when the same child element is passed again, not when the parent creates it anew.
 */
import { memo } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppTheme } from '../library/use-app-theme';

/** The card of the application-wide dialogs. It is as wide as its child. */
export const ModalCard = memo(function ModalCard({ children }: { children: ReactElement }) {
  const { BACKGROUND } = useAppTheme();
  return <View style={[styles.card, { backgroundColor: BACKGROUND }]}>{children}</View>;
});

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    marginHorizontal: 30,
    paddingHorizontal: 24,
    paddingVertical: 18,
    borderRadius: 12,
    elevation: 1,
    boxShadow: '0px 3px 0.9px rgba(0, 0, 0, 0.16)',
  },
});
