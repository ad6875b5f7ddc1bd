import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  tintColor?: string;
  colors?: string[];
  progressBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Names the control for those who cannot pull. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
}
