/*
 * Draws a horizontal track with a fill whose width is a percentage. The fill is either an animated
 * component or a plain View, and both get the same height, rounding and colour. The track clips
 * its content and reports the value to screen readers.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { colors as palette } from '../theme/colors';
import { useTvThemeMode } from '../theme/theme-provider';
import { ProgressFill } from './progress-fill';

interface TvProgressBarProps {
  /** Percentage. Values above 100 fill the whole track. */
  progress?: number | null;
  /** Where the first animation starts. Used only when the bar is mounted. */
  initial?: number;
  /**
   * When false, `initial`, `timing` and `onEndAnimation` are not used, so no end is reported.
   */
  animated?: boolean;
  /** Milliseconds. */
  timing?: number;
  barHeight?: number;
  barColor?: string;
  /**
   * An empty string also falls back to the theme's progress colour.
   */
  progressColor?: string;
  onEndAnimation?: (result: { finished: boolean }) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export const TvProgressBar = memo(function TvProgressBar({
  progress,
  initial = 0,
  animated = true,
  timing = 500,
  barHeight = 7.5,
  barColor = palette.grayScale.gray3,
  progressColor,
  onEndAnimation,
  style,
  accessibilityLabel = kitText('progress'),
}: TvProgressBarProps) {
  const { colors } = useTvThemeMode();
  // A missing value counts as 0, and 130 becomes 100. Screen readers get a rounded number, so 66.6
  // is announced as 67 while the fill keeps 66.6%.
  const shown = Math.min(progress ?? 0, 100);
  const fill: ViewStyle = {
    height: barHeight,
    borderRadius: barHeight / 2,
    backgroundColor: progressColor || colors.progressBar,
  };
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(shown)}
      style={[
        {
          flexDirection: 'row',
          alignSelf: 'stretch',
          height: barHeight,
          borderRadius: barHeight / 2,
          backgroundColor: barColor,
          overflow: 'hidden',
        },
        style,
      ]}
    >
      {animated ? (
        <ProgressFill progress={shown} initial={initial} timing={timing} onEndAnimation={onEndAnimation} style={fill} />
      ) : (
        <View style={[fill, { width: `${shown}%` }]} />
      )}
    </View>
  );
});
