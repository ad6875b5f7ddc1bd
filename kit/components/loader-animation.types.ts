/*
 * Props common to both loaders; the browser's one doesn't read `autoSize`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export interface LoaderAnimationProps {
  style?: StyleProp<ViewStyle>;
  autoSize: boolean;
}
