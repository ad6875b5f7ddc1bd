import { Animated } from 'react-native';

/**
 * The Material components always ask for the native animation driver. Browsers have none, and each request would log a
 * warning to the console. This turns the driver off.
 */
const driven = Animated as unknown as Record<string, (target: unknown, config: object) => unknown>;

for (const name of ['timing', 'spring', 'decay', 'event']) {
  const animate = driven[name];
  if (animate) driven[name] = (target, config) => animate(target, { ...config, useNativeDriver: false });
}
