/*
 * Draws a plain pressable that takes the same props as the phone's button, so a screen can use
 * either one. The caller's style comes last in the array, so it overrides the radius and the
 * defaults.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import type { AppleSignInButtonProps } from './apple-sign-in.types';

/** Shown only in test builds, which simulate the Apple sign-in. */
export const AppleSignInButton = ({ onPress, style, cornerRadius }: AppleSignInButtonProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={[styles.button, { borderRadius: cornerRadius }, style]}>
    <Text style={styles.label}>Sign in with Apple</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#000', backgroundColor: '#FFF' },
  label: { fontSize: 18, fontWeight: '600', color: '#000' },
});
