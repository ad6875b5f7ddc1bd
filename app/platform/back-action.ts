import { BackHandler } from 'react-native';

/** The listener answers true when it has used the press; otherwise the press goes on to the screen. */
export const onBackAction = (listener: () => boolean): (() => void) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};
