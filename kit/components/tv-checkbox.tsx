import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { TouchableOpacityProps } from 'react-native';
import { getStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';

export interface TvCheckboxProps extends Omit<TouchableOpacityProps, 'onPress' | 'disabled'> {
  selected: boolean;
  disabled?: boolean;
  onSelect?: TouchableOpacityProps['onPress'] | null;
  theme?: PartialTheme | TvTheme | null;
  /** Replaces the informative colour of border and fill. */
  color?: string | null;
  children?: ReactNode;
}

/** Only the square; the whole row is `TvCheckboxItem`. */
export const TvCheckbox = ({ selected, disabled = false, onSelect, theme, color, children, ...props }: TvCheckboxProps) => {
  const current = useTvThemeMode(theme);
  const styles = useMemo(
    () =>
      getStyleSheet(current, 'checkbox', ({ colors }) => ({
        box: {
          width: 22,
          height: 22,
          padding: 0,
          alignItems: 'center' as const,
          justifyContent: 'center' as const,
          backgroundColor: colors.surface,
          borderWidth: 2,
          borderColor: color || colors.informative,
          borderRadius: 6,
        },
        selected: { backgroundColor: color || colors.informative },
        disabled: { opacity: 0.5, backgroundColor: colors.disabled, borderColor: colors.disabled },
        mark: { fontWeight: '700' as const },
      })),
    [color, current],
  );
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={selected}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: selected, disabled }}
      hitSlop={11}
      style={[styles.box, selected && styles.selected, disabled && styles.disabled]}
      {...props}
      disabled={disabled}
      onPress={onSelect ?? undefined}
    >
      {selected && (
        <MaterialIcons
          name="check"
          size={current.fontSizes.xLarge}
          color={disabled ? current.colors.accent : readableColor(current.colors.label, color || current.colors.informative, 3)}
          style={styles.mark}
          aria-hidden
        />
      )}
    </TouchableOpacity>
  );
};
