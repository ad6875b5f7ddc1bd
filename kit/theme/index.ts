export { colors } from './colors';
export { fonts, fontSizes } from './fonts';
export { SCREEN_HEIGHT, SCREEN_WIDTH } from './screen-size';
export { readableText } from './readable-text';
export { getFieldStyles, getStyleSheet, stylesForVariants, useStyleSheet } from './style-sheets';
export { defaultTheme, defaultThemeDark, duplicateThemeWithColors, generateElementsColors, themes } from './themes';
export type { PartialTheme, ShadowStyle, StatusColors, ThemeColors, ThemeWithPair, TvTheme } from './types';
