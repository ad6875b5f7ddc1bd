/*
 * Draws a refresh button with the given children below it. While `refreshing` is true, a spinner
 * replaces the icon and the button is disabled, so a second press can't start another refresh. The
 * caller owns that state, so the button stays blocked until the caller sets `refreshing` back to
 * false.
 */
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { RefreshControlProps } from './refresh-control.types';

/** Browsers have no pull gesture, so a small button above the content refreshes it. */
export const RefreshControl = ({ refreshing, onRefresh, tintColor, label = '', labelStyle, testID, children }: RefreshControlProps) => (
  <View style={styles.container}>
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      accessibilityState={{ busy: refreshing, disabled: refreshing }}
      disabled={refreshing}
      onPress={onRefresh}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      testID={testID}
    >
      {refreshing ? <ActivityIndicator color={tintColor} size={16} /> : <MaterialIcons color={tintColor} name="refresh" size={16} />}
      <Text style={[styles.label, { color: tintColor }, labelStyle]}>{label}</Text>
    </Pressable>
    {children}
  </View>
);

/**
 * Later entries in a style list win, so `labelStyle` can override both the label's size here and
 * the tint colour.
 */
const styles = StyleSheet.create({
  // The caller's style is applied to the scroll view inside.
  container: { flexGrow: 1, flexShrink: 1 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    minHeight: 32,
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.6 },
  label: { fontSize: 12, marginLeft: 6 },
});
