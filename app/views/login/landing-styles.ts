/*
 * Builds the styles that the sign-in and update screens share. useLandingStyles applies the
 * current theme to createLandingStyles, and components such as PinEntry receive the result as a
 * prop. Most distances are multiples of the theme's singleSpace, so they change together.
 */
import { useStyleSheet } from 'kit/theme/style-sheets';
import { getBottomInset } from 'kit/utils/window';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import type { TvTheme } from 'kit/theme/types';
import type { TextStyle, ViewStyle } from 'react-native';

/**
 * In userFlatCard, shadowOpacity must follow the shadow() spread, so that 0.12 wins over an
 * opacity from there. bottomCard lies over the content, so the content needs bottom padding of its
 * own: with a singleSpace of 8, list keeps 96 free. The card adds the bottom inset to its padding,
 * which keeps its buttons above the window's lower edge.
 */
const createLandingStyles = ({ singleSpace, borderRadius, colors, fontSizes, shadow }: TvTheme) => ({
  screen: { flex: 1, width: '100%' } as ViewStyle,
  /** Keeps forms narrow on tablets. */
  column: {
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    paddingHorizontal: singleSpace * 2,
    paddingBottom: singleSpace * 3,
  } as ViewStyle,
  titles: { alignItems: 'center', paddingTop: singleSpace * 2, paddingBottom: singleSpace } as ViewStyle,
  title: { fontSize: fontSizes.xBig, textAlign: 'center', marginBottom: 0 } as TextStyle,
  subtitle: { textAlign: 'center', fontSize: fontSizes.large } as TextStyle,
  /** Leaves room for the card at the bottom edge. */
  list: { gap: singleSpace * 1.5, paddingTop: singleSpace, paddingBottom: singleSpace * 12 } as ViewStyle,
  userFlatCard: {
    minHeight: singleSpace * 9,
    paddingHorizontal: singleSpace,
    borderRadius: borderRadius.regular,
    elevation: 3,
    ...shadow(0, 2),
    shadowOpacity: 0.12,
  } as ViewStyle,
  bottomCard: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    paddingHorizontal: singleSpace * 2,
    paddingTop: singleSpace,
    paddingBottom: singleSpace + getBottomInset(),
    backgroundColor: colors.topSurface,
    borderTopLeftRadius: borderRadius.big,
    borderTopRightRadius: borderRadius.big,
    elevation: 12,
    ...shadow(0, -2),
  } as ViewStyle,
  wideButton: { width: 'auto', alignSelf: 'stretch', marginHorizontal: singleSpace / 2 } as ViewStyle,
  sheetContent: { width: '100%', maxWidth: 480, alignSelf: 'center' } as ViewStyle,
  form: { borderWidth: 0 } as ViewStyle,
  endOfLine: { alignItems: 'flex-end', paddingHorizontal: singleSpace / 2, paddingVertical: singleSpace / 2 } as ViewStyle,
});

/**
 * Derived from the factory, so the type follows when a style is added or removed.
 */
export type LandingStyles = ReturnType<typeof createLandingStyles>;

export const useLandingStyles = (): LandingStyles => useStyleSheet(useTvThemeMode(), createLandingStyles);
