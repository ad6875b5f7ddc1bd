import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import type { RotatingViewProps } from './rotating-view';

/** The browser animates the rotation itself, without a render for each frame. */
export const RotatingView = ({ turns, duration, children }: RotatingViewProps) => {
  const transition = { transitionProperty: 'transform', transitionDuration: `${duration}ms` } as ViewStyle;
  return (
    <View aria-hidden style={[transition, { transform: [{ rotate: `${turns * 360}deg` }] }]}>
      {children}
    </View>
  );
};
