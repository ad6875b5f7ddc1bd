/*
 * Draws a band as a plain view that holds the children, and below it an SVG with the triangular
 * tip. Lengths are first resolved to numbers, because the polygons need coordinates.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import { lighten } from 'app/utils/theme/get-app-theme';
import { digestPercentages, type Length } from 'kit/components/tv-ribbon';

interface RibbonProps {
  color: string;
  height: Length;
  width?: Length;
  tipSize?: Length;
  /** The height of a lighter band along the tip. */
  borderWidth?: number;
  children?: ReactNode;
}

/** A coloured band with a tip in the middle of its lower edge. */
export const Ribbon = ({ color, height, width = '100%', tipSize = 32, borderWidth = 0, children }: RibbonProps) => {
  const size = digestPercentages(height, width, tipSize, useWindowDimensions());
  // The SVG must hold the tip and the lighter band below it: a tip of 64 and a border of 16 need
  // 80.
  const lower = size.tipHeight + borderWidth;
  // A triangle hanging from the given height. With a width of 400 and a tip of 64, tip(0) is "0,0
  // 400,0 200,64". The lighter one starts lower and is drawn first, so only its edge stays
  // visible.
  const tip = (top: number) => `0,${top} ${size.width},${top} ${size.width / 2},${top + size.tipHeight}`;
  return (
    <View style={{ width: size.width, height: size.height + lower }}>
      <View style={{ height: size.height, backgroundColor: color }}>{children}</View>
      <Svg height={lower} style={styles.tip} width={size.width}>
        {borderWidth > 0 ? (
          <>
            <Polygon fill={lighten(color, 20)} points={`0,0 ${size.width},0 ${size.width},${borderWidth} 0,${borderWidth}`} />
            <Polygon fill={lighten(color, 20)} points={tip(borderWidth)} />
          </>
        ) : null}
        <Polygon fill={color} points={tip(0)} />
      </Svg>
    </View>
  );
};

const styles = StyleSheet.create({ tip: { pointerEvents: 'none' } });
