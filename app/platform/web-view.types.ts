import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewProps {
  uri: string;
  /** Read out by screen readers. */
  title: string;
  onLoadEnd?: () => void;
  allowsFullScreen?: boolean;
  style?: StyleProp<ViewStyle>;
}
