import { Animated } from 'react-native';

/**
 * The material components always ask for the phones' own animation driver. The browser has none and
 * would complain about it on the console before doing what is asked for here.
 */
const driven = Animated as unknown as Record<string, (target: unknown, config: object) => unknown>;

for (const name of ['timing', 'spring', 'decay', 'event']) {
  const animate = driven[name];
  if (animate) driven[name] = (target, config) => animate(target, { ...config, useNativeDriver: false });
}
