import { BackHandler } from 'react-native';

/** The listener returns true if it has handled the press. Otherwise the screen handles it. */
export const onBackAction = (listener: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
