/*
 * Draws a checkbox that holds no state: `selected` decides the fill and the check mark, and a
 * press merely calls `onSelect`. One colour, taken from the theme or from `color`, fills the box
 * and also determines which mark colour is readable on it.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { TouchableOpacityProps } from 'react-native';
import { getStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';
import { createIndicatorStyles, getChoiceColor } from './choice-indicator';
import { TouchArea } from './touch-area';

export interface TvCheckboxProps extends Omit<TouchableOpacityProps, 'onPress' | 'disabled'> {
  selected: boolean;
  disabled?: boolean;
  onSelect?: TouchableOpacityProps['onPress'] | null;
  theme?: PartialTheme | TvTheme | null;
  /** Replaces the informative colour of the border and the fill. */
  color?: string | null;
  children?: ReactNode;
}

/** Only the box; `TvCheckboxItem` is the whole row. */
export const TvCheckbox = ({ selected, disabled = false, onSelect, theme, color, children, ...props }: TvCheckboxProps) => {
  const current = useTvThemeMode(theme);
  // Needed twice, as the background of a ticked box and as the colour the mark must contrast with.
  const fill = getChoiceColor(current, color);
  const styles = useMemo(
    () =>
      getStyleSheet(current, 'checkbox', (shown) => ({
        ...createIndicatorStyles(shown, 6, color),
        selected: { backgroundColor: fill },
        mark: { fontWeight: '700' as const },
      })),
    [color, current, fill],
  );
  // Remaining props can replace the style or the roles, but `disabled` and `onPress` come after
  // the spread and hold. The touch target extends 11 beyond the box on each side. The mark is
  // hidden from screen readers, which get the checked state from the box itself.
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={selected}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected, disabled }}
      hitSlop={11}
      style={[styles.indicator, selected && styles.selected, disabled && styles.disabled]}
      {...props}
      disabled={disabled}
      onPress={onSelect ?? undefined}
    >
      <TouchArea by={11} />
      {selected && (
        <MaterialIcons
          name="check"
          size={current.fontSizes.xLarge}
          color={disabled ? current.colors.accent : readableColor(current.colors.label, fill, 3)}
          style={styles.mark}
          aria-hidden
        />
      )}
    </TouchableOpacity>
  );
};
