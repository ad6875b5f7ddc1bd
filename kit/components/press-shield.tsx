import { useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than any popup takes to fade, and than the second press of a double tap lets wait for it. */
const SHIELD_TIME = 400;

const listeners = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;

const tell = () => listeners.forEach((listener) => listener());

const raise = () => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    timer = undefined;
    tell();
  }, SHIELD_TIME);
  tell();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

const isRaised = () => timer !== undefined;

/** For whatever opens above a screen: while it closes, no press reaches what lies under it. */
export const usePressShield = (isOpen: boolean): void => {
  useLayoutEffect(() => (isOpen ? raise : undefined), [isOpen]);
};

/** Takes the presses for a moment; stands once in every window, above all else. */
export const PressShield = () =>
  useSyncExternalStore(subscribe, isRaised) ? <View aria-hidden collapsable={false} style={styles.shield} testID="press-shield" /> : null;

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 10_000 } });
