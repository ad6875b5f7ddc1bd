/*
 * Describes the props that both slider versions accept; the browser version reads the thumb colour
 * but not the track colours.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export interface SliderProps {
  accessibilityLabel?: string;
  value?: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  onValueChange: (value: number) => void;
  disabled?: boolean;
  minimumTrackTintColor: string;
  maximumTrackTintColor: string;
  thumbTintColor: string;
  style?: StyleProp<ViewStyle>;
}
