/*
 * Builds the light and dark default themes from the palette, then derives a light and a dark theme
 * for each programme and den. All of this runs once when the module loads, so the constants must
 * stay in an order where each is defined before it is used. `themes` joins each light theme with
 * its dark partner, and `findThemes` looks them up by key. The theme objects are shared, so a
 * change made to one in place is seen by everything that uses it.
 */
import { PROGRAM_KEYS, SPRIG_DEN_KEYS } from '../constants/programs';
import type { DenKey, ProgramCode } from '../constants/programs';
import { alpha, fade } from '../utils/colors';
import { mergeDeepRight } from '../utils/records';
import { colors } from './colors';
import { fonts, fontSizes } from './fonts';
import type { ButtonColors, ElementColors, ThemeColors, ThemeWithPair, TvTheme } from './types';

const SINGLE_SPACE = 8;
const SHADOW = { shadowRadius: 12, shadowOpacity: 0.2, shadowColor: colors.grayScale.gray10 };

export type ThemeKey = ProgramCode | DenKey;

const lightColors: ThemeColors = {
  primary: colors.primary.trevanaBlue,
  accent: colors.primary.trevanaGray,
  background: colors.grayScale.gray1,
  surface: colors.primary.trevanaWhite,
  accentSurface: colors.grayScale.gray1,
  topSurface: colors.primary.trevanaWhite,
  error: colors.trafficLight.alertRed,
  text: colors.primary.trevanaGray,
  disabled: alpha(colors.primary.trevanaGray, 0.26),
  placeholder: alpha(colors.primary.trevanaGray, 0.54),
  backdrop: alpha(colors.trafficLight.black, 0.3),
  notification: colors.trafficLight.informativeBlue,
  warning: colors.trafficLight.alertOrange,
  informative: colors.trafficLight.informativeBlue,
  confirmation: colors.trafficLight.confirmationGreen,
  specialPrimary: colors.primary.trevanaBlue,
  specialAccent: colors.primary.trevanaWhite,
  label: colors.primary.trevanaWhite,
  shadow: colors.grayScale.gray10,
  progressBar: colors.trafficLight.alertOrange,
  selectedElementBackground: fade(colors.trafficLight.informativeBlue, 0.93),
  secondaryText: colors.grayScale.gray5,
};

/**
 * Colours not listed here stay as in the light theme, such as error, warning and label. The three
 * selection colours are set only in the dark theme.
 */
const darkColors: ThemeColors = {
  ...lightColors,
  primary: colors.dark.cta,
  accent: colors.dark.accent,
  background: colors.dark.background,
  surface: colors.dark.surface,
  accentSurface: colors.dark.darkGray,
  topSurface: colors.dark.background,
  text: colors.primary.trevanaWhite,
  disabled: alpha(colors.primary.trevanaWhite, 0.26),
  placeholder: alpha(colors.primary.trevanaWhite, 0.54),
  notification: colors.dark.cta,
  specialPrimary: colors.dark.darkGray,
  selectionBackground: colors.primary.trevanaWhite,
  selectionText: colors.program.vocataClub,
  selectionAccent: colors.primary.trevanaWhite,
};

/**
 * Most pairs share the theme's label colour. Outlined is the exception: it puts the informative
 * colour on the surface colour.
 */
export const generateElementsColors = (themeColors: ThemeColors): ElementColors => {
  const { label } = themeColors;
  return {
    primary: { background: themeColors.primary, label },
    accent: { background: themeColors.accent, label },
    outlined: { background: themeColors.surface, label: themeColors.informative },
    informative: { background: themeColors.informative, label },
    confirmation: { background: themeColors.confirmation, label },
    warning: { background: themeColors.warning, label },
    error: { background: themeColors.error, label },
  };
};

/**
 * Leaves out the text button, so a derived theme keeps the one from its base.
 */
const buttonPairs = ({ primary, accent, outlined }: ElementColors): Omit<ButtonColors, 'text'> => ({
  primary,
  accent,
  outlined,
});

const lightElements = generateElementsColors(lightColors);

export const defaultTheme: TvTheme = {
  key: 'default',
  dark: false,
  roundness: 12,
  iconSize: 24,
  ...SHADOW,
  singleSpace: SINGLE_SPACE,
  borderRadius: { none: 0, regular: 12, small: 4, big: 16, buttons: 28 },
  zIndex: { none: 0, button: 100, overlay: 1000, anchorOverlay: 1500 },
  // Counts in steps of 8: spacing() is 8 and spacing(2) is 16.
  spacing: (count = 1) => count * SINGLE_SPACE,
  // Only the offset varies; by default the shadow falls 4 down and 0 sideways.
  shadow: (width = 0, height = 4) => ({ ...SHADOW, shadowOffset: { width, height } }),
  fade,
  colors: lightColors,
  buttons: {
    fontFamily: fonts.slabBold.fontFamily,
    colors: { ...buttonPairs(lightElements), text: { background: 'transparent', label: lightColors.informative } },
  },
  elements: { colors: lightElements },
  fonts,
  fontSizes,
  animation: { scale: 1 },
  animationTiming: 150,
  alpha,
};

/** Only its primary and text buttons have dark colours. Accent and outlined buttons keep the light ones. */
export const defaultThemeDark: TvTheme = {
  ...defaultTheme,
  key: 'default-dark',
  dark: true,
  colors: darkColors,
  buttons: {
    ...defaultTheme.buttons,
    colors: {
      ...defaultTheme.buttons.colors,
      primary: { background: colors.dark.cta, label: colors.dark.background },
      text: { background: 'transparent', label: colors.dark.cta },
    },
  },
  elements: { colors: generateElementsColors(darkColors) },
};

/**
 * Derives a theme by merging new colours into a base. The element pairs are computed from the
 * complete colours, base plus overrides, so an overridden primary or label also reaches the
 * buttons.
 */
export const duplicateThemeWithColors = (base: TvTheme, key: string, overrides: Partial<ThemeColors>): TvTheme => {
  const themeColors = { ...base.colors, ...overrides };
  const elements = generateElementsColors(themeColors);
  // Only the listed parts are replaced. The button font, spacing and other settings come from the
  // base.
  return mergeDeepRight(base, {
    key,
    colors: themeColors,
    buttons: { colors: buttonPairs(elements) },
    elements: { colors: elements },
  });
};

const { trevanaDarkBlue, trevanaDarkGray, trevanaLightTan, trevanaPaleGray } = colors.secondary;

/**
 * Typed by `ThemeKey`, so a new programme or den doesn't compile until it has an accent here.
 */
const ACCENTS: Record<ThemeKey, string> = {
  sprigTrevana: trevanaDarkBlue,
  scoutsTRV: trevanaDarkGray,
  ascenda: trevanaDarkGray,
  mosselTrevana: trevanaPaleGray,
  vocataPost: trevanaLightTan,
  vocataClub: trevanaLightTan,
  vocataLab: trevanaLightTan,
  wren: trevanaDarkBlue,
  finch: trevanaDarkBlue,
  heron: trevanaLightTan,
  osprey: trevanaDarkBlue,
  fennick: trevanaDarkBlue,
};

const THEME_KEYS: ThemeKey[] = [...PROGRAM_KEYS, ...SPRIG_DEN_KEYS];

/**
 * The record uses the plain key in both modes, but the dark theme's own `key` gets a suffix: under
 * wren, the dark record holds a theme with the key 'wren-dark'.
 */
export const generateProgramsTheme = (isLight = true): Record<ThemeKey, TvTheme> =>
  Object.fromEntries(
    THEME_KEYS.map((key) => [
      key,
      duplicateThemeWithColors(isLight ? defaultTheme : defaultThemeDark, isLight ? key : `${key}-dark`, {
        specialPrimary: colors.program[key],
        specialAccent: ACCENTS[key],
      }),
    ]),
  ) as Record<ThemeKey, TvTheme>;

const withPair = (lightTheme: TvTheme, darkTheme: TvTheme): ThemeWithPair => {
  // Changes the given theme instead of copying it, so the exported `defaultTheme` and
  // `themes.defaultTheme` are the same object. The dark theme gets no pair of its own. The
  // properties can't be redefined, so pairing the same light theme with another dark one would
  // throw.
  const theme = lightTheme as ThemeWithPair;
  // Not enumerable, so that themes merged or copied from this one don't include the pair.
  Object.defineProperties(theme, { lightTheme: { value: theme }, darkTheme: { value: darkTheme } });
  return theme;
};

/**
 * Both records are built from the same key list, so every light theme finds its dark partner when
 * `themes` pairs them below.
 */
const lightThemes = generateProgramsTheme();
const darkThemes = generateProgramsTheme(false);

/** The themes of all programmes and dens, each with a light and a dark version. */
export const themes = {
  defaultTheme: withPair(defaultTheme, defaultThemeDark),
  ...Object.fromEntries(THEME_KEYS.map((key) => [key, withPair(lightThemes[key], darkThemes[key])])),
} as Record<'defaultTheme' | ThemeKey, ThemeWithPair>;

/** Returns undefined for a programme that the kit doesn't know. */
export const findThemes = (key: string | null | undefined): ThemeWithPair | undefined =>
  key && Object.prototype.hasOwnProperty.call(themes, key) ? themes[key as ThemeKey] : undefined;
