import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface RefreshControlProps {
  refreshing: boolean;
  onRefresh: () => void;
  tintColor?: string;
  colors?: string[];
  progressBackgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Label for users who can't use the pull gesture. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  testID?: string;
  children?: ReactNode;
}
