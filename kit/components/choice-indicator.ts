import type { ViewStyle } from 'react-native';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';

/** The colour of a choice: the given one, or the informative one, as far as it can be seen on the surface. */
export const getChoiceColor = ({ colors }: TvTheme, color?: string | null): string =>
  readableColor(color || colors.informative, colors.surface, 3);

/** What the square of many choices and the circle of one have in common. */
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
