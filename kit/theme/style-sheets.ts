import { StyleSheet } from 'react-native';
import type { ViewStyle } from 'react-native';
import { SPECIAL_ACCENT, SPECIAL_PRIMARY, VARIANTS } from '../constants/variants';
import type { Variant } from '../constants/variants';
import { rememberByPair } from '../utils/remember-by-pair';
import type { ThemeColors, TvTheme } from './types';

type Styles<T> = T & StyleSheet.NamedStyles<T>;

/**
 * Builds a new style sheet on every call. Sheets can't be cached by the theme's key, because a theme merged with a partial
 * theme keeps its key but has other colours.
 */
export const getStyleSheet = <T extends StyleSheet.NamedStyles<T>>(
  theme: TvTheme,
  _name: string,
  factory: (theme: TvTheme) => Styles<T>,
): T => {
  if (theme.key === undefined || theme.key === null) {
    // Callers check the `message` of this plain object, not an error class.
    throw { message: 'Theme does not have a key value' };
  }
  return StyleSheet.create(factory(theme));
};

const rememberedSheet = rememberByPair((theme: TvTheme, factory: (theme: TvTheme) => object): object =>
  getStyleSheet(theme, '', factory as never),
);

/**
 * Returns a component's style sheet. Components with the same theme and factory share one sheet, so that a long list
 * builds it only once. Declare the factory outside the component, and let it read only the theme.
 */
export const useStyleSheet = <T extends StyleSheet.NamedStyles<T>>(theme: TvTheme, factory: (theme: TvTheme) => Styles<T>): T =>
  rememberedSheet(theme, factory) as T;

export const stylesForVariants = <S, Suffix extends string = ''>(
  theme: TvTheme,
  suffix: Suffix = '' as Suffix,
  styler: (color: string, label: string) => S,
): Record<`${Variant}${Suffix}`, S> => {
  const { colors } = theme;
  const labels: Partial<Record<Variant, string>> = {
    [SPECIAL_ACCENT]: colors.specialPrimary,
    [SPECIAL_PRIMARY]: colors.specialAccent,
  };
  return Object.fromEntries(
    Object.values(VARIANTS).map((variant) => [
      `${variant}${suffix}`,
      styler(colors[variant as keyof ThemeColors] ?? colors.text, labels[variant] ?? colors.label),
    ]),
  ) as Record<`${Variant}${Suffix}`, S>;
};

/** Styles shared by all form fields. */
export const getFieldStyles = (theme: TvTheme, name = 'input-fields') =>
  getStyleSheet(theme, name, ({ colors, roundness, singleSpace }) => {
    const border = (borderColor: string): ViewStyle => ({ borderWidth: 1, borderRadius: roundness, borderColor });
    return {
      label: { color: colors.primary },
      labelWithError: { color: colors.error },
      helperText: { paddingHorizontal: singleSpace * 2 },
      immediateHelperText: { marginTop: -(singleSpace * 2), paddingHorizontal: singleSpace * 2 },
      defaultBorder: border('transparent'),
      activeBorder: border(colors.informative),
      validBorder: border(colors.informative),
      errorBorder: border(colors.error),
    };
  });
