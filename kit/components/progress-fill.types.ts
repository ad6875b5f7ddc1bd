/*
 * The props shared by both versions of ProgressFill, so callers needn't know which one animates.
 */
import type { ViewStyle } from 'react-native';

export interface ProgressFillProps {
  /** Percentage of the track. */
  progress: number;
  initial: number;
  timing: number;
  onEndAnimation?: (result: { finished: boolean }) => void;
  style: ViewStyle;
}
