import { TouchableOpacity, View } from 'react-native';
import type { TouchableOpacityProps } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';

export interface TvRadioProps {
  selected: boolean;
  disabled?: boolean;
  onSelect?: TouchableOpacityProps['onPress'] | null;
  theme?: PartialTheme | TvTheme | null;
  focusable?: boolean;
  accessibilityLabel?: string;
}

const createStyles = ({ colors }: TvTheme) => ({
  circle: {
    width: 22,
    height: 22,
    padding: 0,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
    backgroundColor: colors.surface,
    borderWidth: 2,
    borderColor: colors.informative,
    borderRadius: 11,
  },
  dot: { width: 12, height: 12, borderRadius: 7, alignSelf: 'center' as const, backgroundColor: colors.informative },
  disabled: { opacity: 0.5, backgroundColor: colors.disabled, borderColor: colors.disabled },
  disabledDot: { backgroundColor: colors.accent },
});

/** Only the circle; the whole row is `TvRadioItem`. */
export const TvRadio = ({ selected, disabled = false, onSelect, theme, focusable, accessibilityLabel }: TvRadioProps) => {
  const styles = useStyleSheet(useTvThemeMode(theme), 'radio', createStyles);
  return (
    <TouchableOpacity
      role="radio"
      aria-checked={selected}
      accessibilityRole="radio"
      accessibilityState={{ checked: selected, disabled }}
      accessibilityLabel={accessibilityLabel}
      focusable={focusable}
      hitSlop={11}
      style={[styles.circle, disabled && styles.disabled]}
      disabled={disabled}
      onPress={onSelect ?? undefined}
    >
      {selected && <View style={[styles.dot, disabled && styles.disabledDot]} />}
    </TouchableOpacity>
  );
};
