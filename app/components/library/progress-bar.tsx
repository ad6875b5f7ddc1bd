/*
 * Shows progress as a horizontal bar, with optional captions above it and a percentage beside it.
 * A plain bar gets its width directly from `progress`. An animated one gets it from an animated
 * value, which an effect moves to the target once the screen is ready. Both use the same capped
 * number, so the fill can't exceed its track.
 */
import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export interface ProgressBarProps {
  /** In per cent. */
  progress?: number;
  /** Shown above the bar on the right. `completeLabel` is on the left. */
  label?: string;
  completeLabel?: string;
  labelStyle?: StyleProp<TextStyle>;
  completeStyle?: StyleProp<TextStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
  numberOfLines?: number;
  showProgressLabel?: boolean;
  progressLabelStyle?: StyleProp<TextStyle>;
  color?: string;
  backgroundColor?: string;
  markerColor?: string;
  /**
   * Other measurements follow from it: at 5, the corner radius is 2.5 and the marker is 10 wide
   * and high.
   */
  height?: number;
  marker?: boolean;
  /** An animated bar stays empty until its screen is `ready`. */
  animated?: boolean;
  /**
   * Only matters with `animated`. A plain bar shows its progress at once.
   */
  ready?: boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}

export const ProgressBar = memo(function ProgressBar({
  progress = 0,
  label,
  completeLabel,
  labelStyle,
  completeStyle,
  labelContainerStyle,
  numberOfLines,
  showProgressLabel = false,
  progressLabelStyle,
  color,
  backgroundColor,
  markerColor,
  height = 5,
  marker = false,
  animated = false,
  ready = false,
  duration = 400,
  style,
}: ProgressBarProps) {
  const theme = useAppTheme();
  // Held in state with an initialiser, so that one animated value lasts as long as the component
  // and a new target starts from the width already reached.
  const [width] = useState(() => new Animated.Value(0));
  // Limits the fill and the value for screen readers, but not the percentage label: a progress of
  // 120 fills the bar to 100% and reads "120 %".
  const capped = Math.min(progress, 100);
  // Waits half a second, then fills the bar. When the target changes, the cleanup stops the
  // running animation before the next one starts, so two never drive the same value. The native
  // driver has to stay off, because it doesn't support layout properties such as width.
  useEffect(() => {
    if (!ready || !animated) return undefined;
    const filling = Animated.timing(width, { toValue: capped, duration, delay: 500, useNativeDriver: false });
    filling.start();
    return () => filling.stop();
    // A new duration alone must not restart the animation.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [animated, capped, ready, width]);

  const markColor = markerColor ?? theme.PROGRESS_BAR_COLOR;
  const caption = [styles.caption, { color: markColor }];
  // The minimum width equals the height, so a very small progress still shows as a round dot
  // instead of a sliver.
  const filled = {
    height,
    minWidth: height,
    borderRadius: height / 2,
    backgroundColor: color ?? theme.PROGRESS_BAR_COLOR,
  };
  // The left caption is rendered even when it's empty. As `space-between` puts a single child at
  // the start, the label and marker would otherwise move to the left.
  return (
    <View accessibilityRole="progressbar" accessibilityValue={{ min: 0, max: 100, now: Math.round(capped) }} style={style}>
      {completeLabel || label || marker ? (
        <View style={[styles.labels, labelContainerStyle]}>
          <AppText numberOfLines={numberOfLines} style={[caption, completeStyle]}>
            {completeLabel}
          </AppText>
          <View style={styles.end}>
            {label ? (
              <AppText numberOfLines={numberOfLines} style={[caption, labelStyle]}>
                {label}
              </AppText>
            ) : null}
            {marker ? (
              <View style={{ width: 2 * height, height: 2 * height }}>
                <Icon color={markColor} containerStyle={styles.marker} name="label" size={2 * height} />
              </View>
            ) : null}
          </View>
        </View>
      ) : null}
      <View style={styles.bar}>
        <View
          style={[styles.track, { height, borderRadius: height / 2, backgroundColor: backgroundColor ?? theme.PROGRESS_BAR_BACKGROUND }]}
        >
          {progress > 0 ? (
            <Animated.View
              style={[
                filled,
                {
                  width: animated ? width.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) : `${capped}%`,
                },
              ]}
            />
          ) : null}
        </View>
        {showProgressLabel ? (
          <AppText bold size="large" style={[styles.percent, progressLabelStyle]}>
            {`${progress ? progress.toFixed(0) : '0'} %`}
          </AppText>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  end: { flexDirection: 'row', alignItems: 'center' },
  caption: { fontSize: 10, marginBottom: 3 },
  marker: { position: 'absolute', right: -2, transform: [{ rotate: '90deg' }] },
  bar: { flexDirection: 'row', alignItems: 'center' },
  track: { flex: 1, overflow: 'hidden' },
  percent: { marginLeft: 4 },
});
