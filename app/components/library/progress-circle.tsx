import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

export interface ProgressCircleProps {
  radius: number;
  /** The size of each section, in per cent of the circle. Its colour has the same index. */
  series: readonly number[];
  colors: readonly string[];
  /** Without it, the circle is a full disc. */
  innerRadius?: number;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A ring of coloured sections, clockwise from the top, around its content. */
export const ProgressCircle = memo(function ProgressCircle({
  radius,
  series,
  colors,
  innerRadius = 0,
  backgroundColor,
  style,
  contentStyle,
  children,
}: ProgressCircleProps) {
  const size = 2 * radius;
  const middle = (radius + innerRadius) / 2;
  const length = 2 * Math.PI * middle;
  return (
    <View style={[styles.container, { width: size, height: size }, style]}>
      <Svg height={size} width={size}>
        {backgroundColor ? <Circle cx={radius} cy={radius} fill={backgroundColor} r={radius} /> : null}
        {series.map((share, place) => {
          const before = series.slice(0, place).reduce((sum, part) => sum + part, 0);
          return (
            <Circle
              cx={radius}
              cy={radius}
              fill="none"
              // Sections can only be identified by their index.
              key={place}
              r={middle}
              stroke={colors[place]}
              strokeDasharray={share >= 100 ? undefined : [(share / 100) * length, length]}
              strokeWidth={radius - innerRadius}
              transform={`rotate(${before * 3.6 - 90} ${radius} ${radius})`}
            />
          );
        })}
      </Svg>
      {children === undefined ? null : <View style={[styles.content, contentStyle]}>{children}</View>}
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  content: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
