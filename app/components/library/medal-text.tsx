/*
 * Draws a round medal from three layers: a filled outer circle, an optional rope ring on top of
 * it, and a smaller inner disc that holds the text. The theme selects the colours of all layers in
 * one lookup and also decides whether there is a rope. The sizes of the rope and the disc both
 * derive from `size` and `borderWidth`, so the layers stay concentric at any size.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { AppText } from './app-text';
import { useAppTheme } from './use-app-theme';

export interface MedalTextProps {
  id?: string;
  theme?: 'green' | 'white' | 'gray' | 'clear';
  size?: number;
  borderWidth?: number;
  innerText?: string | number;
  title?: string;
  onPress?: () => void;
}

const ROPES = {
  green: { light: '#8FBF6B', dark: '#4E7A2E' },
  white: { light: '#FFFFFF', dark: '#BFC3C7' },
};

/** A ring of twisted strands. */
const Rope = ({ side, colors }: { side: number; colors: { light: string; dark: string } }) => {
  // The stroke is centred on the radius, so it reaches 2.5 beyond `r` and ends 1.5 inside the edge
  // of the drawing. The light dashes lie over a full dark circle, which shows through their gaps
  // and gives the twisted look.
  const ring = { cx: side / 2, cy: side / 2, r: side / 2 - 4, fill: 'none', strokeWidth: 5 };
  return (
    <Svg height={side} width={side}>
      <Circle {...ring} stroke={colors.dark} />
      <Circle {...ring} stroke={colors.light} strokeDasharray="4 3" />
    </Svg>
  );
};

/**
 * One shared function, because the badge compares `onPress` with it to tell whether the caller
 * passed an action. A new function per render would give badges without an action the role of a
 * button.
 */
const noAction = () => undefined;

/** A medal-like round badge with a short text in its centre. */
export const MedalText = ({
  id,
  theme = 'green',
  size = 80,
  borderWidth = 10,
  innerText = '',
  title = '',
  onPress = noAction,
}: MedalTextProps) => {
  const { MEDAL_GREEN, MEDAL_BLUE, LIGHT_GRAY, WHITE, BLACK, TEXT, nightMode } = useAppTheme();
  const look = {
    green: { outer: MEDAL_GREEN, inner: MEDAL_BLUE, text: WHITE, rope: ROPES.green },
    white: { outer: LIGHT_GRAY, inner: MEDAL_BLUE, text: WHITE, rope: ROPES.white },
    gray: { outer: 'transparent', inner: LIGHT_GRAY, text: nightMode ? BLACK : TEXT, rope: undefined },
    clear: { outer: 'transparent', inner: 'transparent', text: TEXT, rope: undefined },
  }[theme];
  // With the defaults the disc is 80 - 2 * 10 = 60 wide, so it ends at radius 30. The rope gets a
  // side of 80 - 10 + 5 = 75 and covers the radii 31 to 36, within the border from 30 to 40.
  // `borderWidth` must stay below half of `size`, or no disc is left.
  const inner = size - 2 * borderWidth;
  return (
    <TouchableOpacity
      accessibilityLabel={id}
      accessibilityRole={onPress === noAction ? undefined : 'button'}
      accessible
      onPress={onPress}
      style={styles.badge}
      testID={id}
    >
      <View
        style={[
          styles.circle,
          { width: size, height: size, borderRadius: size / 2, backgroundColor: look.outer },
          look.rope && styles.shadow,
        ]}
      >
        {look.rope ? (
          <View style={styles.centre}>
            <Rope colors={look.rope} side={size - borderWidth + 5} />
          </View>
        ) : null}
        <View style={[styles.circle, { width: inner, height: inner, borderRadius: inner / 2, backgroundColor: look.inner }]}>
          <AppText style={[styles.text, { color: look.text }]}>{innerText}</AppText>
        </View>
      </View>
      {title ? (
        <AppText style={[styles.title, { color: TEXT }]} textTransform="capitalize">
          {title}
        </AppText>
      ) : null}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  badge: { alignItems: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  shadow: { boxShadow: '1px 1px 2px rgba(0, 0, 0, 0.3)' },
  text: { fontSize: 26, fontWeight: 'bold', textAlign: 'center' },
  title: { marginTop: 6, textAlign: 'center' },
});
