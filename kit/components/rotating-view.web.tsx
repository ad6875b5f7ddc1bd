import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import type { RotatingViewProps } from './rotating-view';

/** The browser turns the view by itself, without a render per frame. */
export const RotatingView = ({ turns, duration, children }: RotatingViewProps) => {
  const transition = { transitionProperty: 'transform', transitionDuration: `${duration}ms` } as ViewStyle;
  return (
    <View aria-hidden style={[transition, { transform: [{ rotate: `${turns * 360}deg` }] }]}>
      {children}
    </View>
  );
};
