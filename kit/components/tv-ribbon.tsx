/*
 * Draws a coloured band with a downward point beneath it, and turns lengths into sizes. Numbers
 * pass through unchanged, while texts are taken as a share of a given whole. The ribbon measures
 * its width once and hands it to the points, so that band and point line up.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';
import Color from 'color';
import { useTvThemeMode } from '../theme/theme-provider';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '../theme/screen-size';

export type Length = number | string;

interface TvRibbonProps {
  height?: Length;
  /** A string is a percentage of the screen's width. */
  width?: Length;
  tipSize?: number;
  borderWidth?: number;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const SCREEN = { height: SCREEN_HEIGHT, width: SCREEN_WIDTH };

/** Uses only the whole number at the start of the text. */
export const calculatePercentage = (text: string, whole: number): number => ((parseInt(text, 10) || 0) / 100) * whole;

const measure = (length: Length, whole: number): number => (typeof length === 'number' ? length : calculatePercentage(length, whole));

/**
 * Sizes of the band and its point. Strings are percentages of the screen; for the height of the point, of the band's
 * height.
 */
export const digestPercentages = (height: Length, width: Length, tip: Length, screen = SCREEN) => {
  // The body is measured first because the tip depends on its height: on a screen 1000 high, '50%'
  // gives 500, and a tip of '10%' then gives 50.
  const body = { height: measure(height, screen.height), width: measure(width, screen.width) };
  return { ...body, tipHeight: measure(tip, body.height), tipWidth: body.width };
};

const Point = ({ width, size, color }: { width: number; size: number; color: string }) => {
  // Rounded up so that the halves are never narrower than the band: a width of 101 gives two
  // halves of 51.
  const half = Math.ceil(width / 2);
  // With no content, the borders meet along a diagonal. The transparent side border leaves a
  // coloured triangle, and two mirrored ones form the point.
  const side: ViewStyle = { width: 0, height: 0, borderTopWidth: size, borderTopColor: color };
  return (
    <View style={{ flexDirection: 'row' }}>
      <View style={[side, { borderLeftWidth: half, borderLeftColor: 'transparent' }]} />
      <View style={[side, { borderRightWidth: half, borderRightColor: 'transparent' }]} />
    </View>
  );
};

/** A coloured band that ends in a point at the bottom. */
export const TvRibbon = memo(function TvRibbon({
  height,
  width = '100%',
  tipSize = 32,
  borderWidth = 0,
  color,
  containerStyle,
  style,
  children,
}: TvRibbonProps) {
  const { colors } = useTvThemeMode();
  const shownWidth = measure(width, SCREEN_WIDTH);
  const bodyColor = color || colors.specialPrimary;
  // Raises the HSL lightness by a fifth of itself, so 50% becomes 60% and black stays black. Color
  // throws on text it can't parse, even when no border is drawn.
  const lighter = Color(bodyColor).lighten(0.2).hex();
  // Not measured like the width: a percentage here is left to the layout, which takes it from the
  // parent's height.
  const bodyHeight = height as DimensionValue | undefined;
  return (
    <View style={[{ backgroundColor: 'transparent', width: shownWidth, zIndex: 10 }, containerStyle]}>
      <View style={[{ backgroundColor: bodyColor, alignItems: 'center', overflow: 'hidden', height: bodyHeight }, style]}>
        <View style={{ height: bodyHeight }}>{children}</View>
        {borderWidth > 0 ? (
          <>
            <View style={{ height: borderWidth, width: shownWidth, backgroundColor: lighter }} />
            <Point width={shownWidth} size={tipSize} color={lighter} />
          </>
        ) : null}
      </View>
      <Point width={shownWidth} size={tipSize} color={bodyColor} />
    </View>
  );
});
