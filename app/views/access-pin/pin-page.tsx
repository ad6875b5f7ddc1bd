/*
 * Gives the PIN screens a scrolling column on the theme's background. With "handled", a button
 * reacts to the first tap even while the keyboard is open.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useLandingStyles } from '../login/landing-styles';

export const PinPage = ({ children }: { children: ReactNode }) => {
  const styles = useLandingStyles();
  const { colors } = useTvThemeMode();
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={{ flex: 1, backgroundColor: colors.background }}>
      <View style={[styles.column, { paddingTop: 16, gap: 16 }]}>{children}</View>
    </ScrollView>
  );
};
