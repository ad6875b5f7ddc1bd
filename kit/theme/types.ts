/*
 * Describes the theme that the kit's components read: plain values such as colours and sizes, next
 * to functions that return shadows, distances and adjusted colours. The font records take their
 * keys from the objects in `./fonts`, so a font or size added there becomes required in `TvTheme`.
 * `CurrentTheme` turns the two optional status lookups into required ones, while `PartialTheme`
 * serves for overrides.
 */
import type { ColorPair } from '../utils/colors';
import type { DeepPartial } from '../utils/records';
import type { fonts, fontSizes } from './fonts';

export interface ThemeColors {
  primary: string;
  accent: string;
  background: string;
  surface: string;
  accentSurface: string;
  topSurface: string;
  error: string;
  text: string;
  disabled: string;
  placeholder: string;
  backdrop: string;
  notification: string;
  warning: string;
  informative: string;
  confirmation: string;
  /** Background of screen headers and frames. */
  specialPrimary: string;
  /** Titles on a `specialPrimary` background. */
  specialAccent: string;
  label: string;
  shadow: string;
  progressBar: string;
  selectedElementBackground: string;
  secondaryText: string;
  /**
   * The three selection colours may be missing, so code that reads them has to handle `undefined`.
   */
  selectionBackground?: string;
  selectionText?: string;
  selectionAccent?: string;
}

/**
 * A pair holds a background and the label colour for it. `readablePair` may change either of the
 * two, so combining halves of different pairs can lose the contrast.
 */
export interface ElementColors {
  primary: ColorPair;
  accent: ColorPair;
  outlined: ColorPair;
  informative: ColorPair;
  confirmation: ColorPair;
  warning: ColorPair;
  error: ColorPair;
}

export interface ButtonColors {
  primary: ColorPair;
  accent: ColorPair;
  outlined: ColorPair;
  text: ColorPair;
}

export interface ShadowStyle {
  shadowRadius: number;
  shadowOpacity: number;
  shadowColor: string;
  shadowOffset: { width: number; height: number };
}

export interface StatusColors {
  backgroundColor: string;
  color: string;
}

export interface TvTheme {
  key: string;
  dark: boolean;
  roundness: number;
  iconSize: number;
  shadowRadius: number;
  shadowOpacity: number;
  shadowColor: string;
  singleSpace: number;
  borderRadius: { none: number; regular: number; small: number; big: number; buttons: number };
  zIndex: { none: number; button: number; overlay: number; anchorOverlay: number };
  spacing: (count?: number) => number;
  shadow: (width?: number, height?: number) => ShadowStyle;
  /**
   * The `fade` in `../utils/colors` has the same signature. There, `ratio` is the part of the
   * opacity to remove: 0.5 with a ratio of 0.4 becomes 0.3, whereas `alpha` would set it to 0.4.
   */
  fade: (color: string, ratio?: number) => string;
  colors: ThemeColors;
  buttons: { fontFamily: string; colors: ButtonColors };
  elements: { colors: ElementColors };
  /**
   * Objects instead of bare names, so that a style can spread them, as in `...fonts.regular`.
   */
  fonts: Record<keyof typeof fonts, { fontFamily: string }>;
  fontSizes: Record<keyof typeof fontSizes, number>;
  animation: { scale: number };
  animationTiming: number;
  alpha: (color: string, opacity?: number) => string;
  /** Set by every `ThemeProvider`. Without a provider, the theme has no status lookups. */
  getStatusColors?: (status: string) => StatusColors;
  getStatusIcon?: (status: string) => string;
}

/** The theme inside a `ThemeProvider`. */
export type CurrentTheme = TvTheme & Required<Pick<TvTheme, 'getStatusColors' | 'getStatusIcon'>>;

/** Fields to merge into the current theme. */
export type PartialTheme = DeepPartial<TvTheme>;

/**
 * A complete theme that also carries a light and a dark one. Those two are plain `TvTheme`s, so
 * the nesting ends after one level.
 */
export interface ThemeWithPair extends TvTheme {
  lightTheme: TvTheme;
  darkTheme: TvTheme;
}
