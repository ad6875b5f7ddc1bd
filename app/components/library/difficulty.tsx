/*
 * Draws `max` dots in a row and colours the first `current` of them as active. The row is a single
 * accessible element, so a screen reader gets one label such as 3 / 5 instead of separate dots.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from './icon';
import { responsiveSize } from './responsive-size';
import { useAppTheme } from './use-app-theme';

export interface DifficultyProps {
  current?: number;
  max?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Levels count from 0: with `current` at 3, the dots 0, 1 and 2 are active.
 */
export const Difficulty = ({ current = 0, max = 5, style }: DifficultyProps) => {
  const { DIFFICULTY_ACTIVE, DIFFICULTY_INACTIVE, SCREEN_WIDTH } = useAppTheme();
  return (
    <View accessibilityLabel={`${current} / ${max}`} accessible style={[styles.row, style]}>
      {Array.from({ length: max }, (_, level) => (
        <Icon
          color={level < current ? DIFFICULTY_ACTIVE : DIFFICULTY_INACTIVE}
          containerStyle={{ marginRight: responsiveSize(10, SCREEN_WIDTH) }}
          key={`difficulty-level-${level}`}
          name="lens"
          size={responsiveSize(16, SCREEN_WIDTH)}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center' } });
