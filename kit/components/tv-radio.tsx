/*
 * Draws a radio circle that can be pressed and shows a dot while selected. It holds no state: the
 * caller passes `selected` and changes it in response to `onSelect`.
 */
import { TouchableOpacity, View } from 'react-native';
import type { TouchableOpacityProps } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { createIndicatorStyles, getChoiceColor } from './choice-indicator';
import { TouchArea } from './touch-area';

export interface TvRadioProps {
  selected: boolean;
  disabled?: boolean;
  /**
   * Null is accepted and becomes undefined, so a press then does nothing.
   */
  onSelect?: TouchableOpacityProps['onPress'] | null;
  theme?: PartialTheme | TvTheme | null;
  focusable?: boolean;
  accessibilityLabel?: string;
}

/**
 * The dot's radius of 7 is more than half its width of 12, so it is fully round. `disabledDot`
 * changes only the colour and must therefore come after `dot` in the style array.
 */
const createStyles = (theme: TvTheme) => ({
  ...createIndicatorStyles(theme, 11),
  dot: { width: 12, height: 12, borderRadius: 7, alignSelf: 'center' as const, backgroundColor: getChoiceColor(theme) },
  disabledDot: { backgroundColor: theme.colors.accent },
});

/** Only the circle; `TvRadioItem` is the whole row. */
export const TvRadio = ({ selected, disabled = false, onSelect, theme, focusable, accessibilityLabel }: TvRadioProps) => {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={selected}
      accessibilityRole="radio"
      accessibilityState={{ checked: selected, disabled }}
      accessibilityLabel={accessibilityLabel}
      focusable={focusable}
      hitSlop={11}
      style={[styles.indicator, disabled && styles.disabled]}
      disabled={disabled}
      onPress={onSelect ?? undefined}
    >
      <TouchArea by={11} />
      {selected && <View style={[styles.dot, disabled && styles.disabledDot]} />}
    </TouchableOpacity>
  );
};
