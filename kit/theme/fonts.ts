/**
 * Maps the kit's weight names to font families and its size names to numbers, which `defaultTheme`
 * carries as `fonts` and `fontSizes`.
 */
export const fonts = {
  regular: { fontFamily: 'Roboto-Regular' },
  medium: { fontFamily: 'Roboto-Medium' },
  light: { fontFamily: 'Roboto-Light' },
  thin: { fontFamily: 'Roboto-Thin' },
  bold: { fontFamily: 'Roboto-Bold' },
  slabBold: { fontFamily: 'RobotoSlab-Bold' },
  slab: { fontFamily: 'RobotoSlab-Regular' },
} as const;

export const fontSizes = {
  tiny: 8,
  small: 10,
  medium: 12,
  large: 14,
  xLarge: 16,
  big: 18,
  xBig: 22,
  jumbo: 32,
} as const;
