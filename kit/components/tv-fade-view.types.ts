import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';

export interface TvFadeViewProps extends Omit<ViewProps, 'style'> {
  fadeIn?: boolean;
  fadeOut?: boolean;
  /** Milliseconds; defaults to twice the theme's animation time. */
  duration?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
