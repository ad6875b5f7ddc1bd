import { useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than any popup takes to fade out, and longer than the gap between the presses of a double tap. */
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

/** For everything that opens above a screen: blocks presses on the screen below while the popup closes. */
export const usePressShield = (isOpen: boolean): void => {
  useLayoutEffect(() => (isOpen ? raise : undefined), [isOpen]);
};

/** Blocks all presses for a moment. Each window contains one, above its other content. */
export const PressShield = () =>
  useSyncExternalStore(subscribe, isRaised) ? <View aria-hidden collapsable={false} style={styles.shield} testID="press-shield" /> : null;

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 10_000 } });
