/*
 * Puts a progress bar and its percentage in one row, where the bar takes the remaining width. The
 * number doesn't follow the animation but shows the rounded target at once: 66.6 reads 67%. The
 * value is passed on unchanged, so the caller must keep it within range.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvCaption } from '../typography';
import { TvProgressBar } from './tv-progress-bar';

export interface TvAnimatedProgressProps {
  /** Percentage, from 0 to 100. */
  progress: number;
  showProgressValue?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** An animated progress bar with its value at the end. */
export const TvAnimatedProgress = ({ progress, showProgressValue = true, style }: TvAnimatedProgressProps) => (
  <View style={[styles.row, style]}>
    <TvProgressBar progress={progress} style={styles.bar} />
    {showProgressValue && <TvCaption>{Math.round(progress)}%</TvCaption>}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { flex: 1 },
});
