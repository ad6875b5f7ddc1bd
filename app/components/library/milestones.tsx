/*
 * Shows a row of rings, one for each milestone, and on request a larger ring with the scout's
 * total above it. The total is compared with every milestone to get an opacity, which also sets
 * the weight of the number: reached ones are opaque and heavier. All rings take the programme's
 * colour, and the colour of the numbers is chosen for contrast against what really lies behind
 * them.
 */
import Color from 'color';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvText } from 'kit';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';
import { primaryColorOf } from './program-colors';
import { ProgressCircle } from './progress-circle';
import { useAppTheme } from './use-app-theme';

export interface MilestonesProps {
  /**
   * Drawn in the given order. The amounts must be distinct, because each is also the React key of
   * its ring, and ascending, because the fading counts places and not distances.
   */
  milestones: readonly number[];
  total: number;
  programCode: string;
  /** Radius of a small ring; `width` is the thickness of every ring. */
  size: number;
  /**
   * Must be smaller than `size`, since the inner radius is `size - width`. The large ring
   * multiplies both radii by 3: with size 20 and width 2, a small ring spans 18 to 20 and the
   * large one 54 to 60.
   */
  width: number;
  backgroundColor?: string;
  /** Shows a large ring with the total above the row. */
  includeCurrentValue?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Milestones that the scout hasn't reached fade the further away they are. */
export const milestoneOpacities = (milestones: readonly number[], total: number): number[] => {
  // Counts the unreached milestones so far. With milestones 5, 10, 25, 50 and 100 and a total of
  // 12, the opacities are 1, 1, 0.5, 0.3 and 0.1. A fourth unreached one would get -0.1, which is
  // raised to 0. The rounding removes floating-point noise such as 0.29999999999999993.
  let ahead = 0;
  return milestones.map((amount) => {
    if (total >= amount) return 1;
    ahead += 1;
    return Math.max(0, Number((0.7 - 0.2 * ahead).toFixed(1)));
  });
};

/**
 * The colour inside a ring: a tint of the programme's colour. At night it is the background, because the tint would hide
 * the fading numbers.
 */
export const tintOf = ({ nightMode, BACKGROUND }: AppTheme, primary: string): string =>
  nightMode ? BACKGROUND : Color(primary).alpha(0.5).lighten(0.5).rgb().string();

const FULL = [100];

export const Milestones = memo(function Milestones({
  milestones,
  total,
  programCode,
  size,
  width,
  backgroundColor = 'transparent',
  includeCurrentValue = false,
  style,
}: MilestonesProps) {
  const theme = useAppTheme();
  const primary = primaryColorOf(theme, programCode);
  const ground = Color(backgroundColor === 'transparent' ? theme.BACKGROUND : backgroundColor);
  // A translucent ring colour has no contrast of its own, so it is first flattened: made opaque
  // and mixed into the screen's background in proportion to its alpha. Black at 0.5 over white
  // counts as a middle grey, and the number's colour is chosen against that.
  const numberColor = readableColor(theme.TEXT, Color(theme.BACKGROUND).mix(ground.alpha(1), ground.alpha()).hex());
  const opacities = milestoneOpacities(milestones, total);
  return (
    <View style={[styles.container, style]}>
      {includeCurrentValue ? (
        <ProgressCircle
          colors={[primary]}
          innerRadius={3 * (size - width)}
          radius={3 * size}
          series={FULL}
          style={{ backgroundColor: theme.BACKGROUND, borderRadius: 3 * size }}
        >
          <TvText style={{ fontSize: 32, color: readableColor(primary, theme.BACKGROUND, 3) }}>{total}</TvText>
        </ProgressCircle>
      ) : null}
      <View style={styles.row}>
        {milestones.map((amount, place) => (
          <View key={amount} style={{ opacity: opacities[place], marginRight: place < milestones.length - 1 ? 8 : 0 }}>
            <ProgressCircle
              colors={[primary]}
              innerRadius={size - width}
              radius={size}
              series={FULL}
              style={{ backgroundColor, borderRadius: size }}
            >
              <TvText style={{ color: numberColor, fontWeight: opacities[place] === 1 ? '500' : 'normal' }}>{amount}</TvText>
            </ProgressCircle>
          </View>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  container: { alignItems: 'center', alignSelf: 'flex-start' },
  row: { flexDirection: 'row', alignSelf: 'flex-start', marginTop: 8, marginBottom: 5 },
});
