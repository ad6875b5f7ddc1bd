/*
 * Shows a busy indicator: a pill-shaped box that clips the animation centred inside it. Screen
 * readers get the kit's loading text and a busy progress bar instead of the moving dots.
 */
import { memo } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { LoaderAnimation } from './loader-animation';

export interface TvLoaderIndicatorProps {
  /**
   * Merged after the pill's own style, so it can change the size, colour or margin of the pill.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches the animation inside the pill, not the pill itself.
   */
  style?: StyleProp<ViewStyle>;
  autoSize?: boolean;
}

/** The pill is lower than the animation and shows only its middle part, where the dots move. */
const createStyles = ({ borderRadius, colors, singleSpace }: TvTheme) => ({
  pill: {
    backgroundColor: colors.informative,
    width: 96,
    height: 40,
    borderRadius: borderRadius.buttons,
    marginTop: singleSpace,
    overflow: 'hidden' as const,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
  },
});

export const TvLoaderIndicator = memo(function TvLoaderIndicator({ containerStyle, style, autoSize = true }: TvLoaderIndicatorProps) {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  return (
    <View
      role="progressbar"
      aria-label={kitText('loading')}
      accessibilityLabel={kitText('loading')}
      aria-busy
      style={[styles.pill, containerStyle]}
    >
      <LoaderAnimation autoSize={autoSize} style={style} />
    </View>
  );
});
