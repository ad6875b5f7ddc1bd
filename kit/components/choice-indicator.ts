import type { ViewStyle } from 'react-native';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';

/** The given colour, or the informative one, adjusted until it is visible on the surface. */
export const getChoiceColor = ({ colors }: TvTheme, color?: string | null): string =>
  readableColor(color || colors.informative, colors.surface, 3);

/** Styles that checkboxes and radio buttons share. */
export const createIndicatorStyles = (theme: TvTheme, borderRadius: number, color?: string | null) => ({
  indicator: {
    width: 22,
    height: 22,
    padding: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme.colors.surface,
    borderWidth: 2,
    borderColor: getChoiceColor(theme, color),
    borderRadius,
  } as ViewStyle,
  disabled: { opacity: 0.5, backgroundColor: theme.colors.disabled, borderColor: theme.colors.disabled } as ViewStyle,
});
