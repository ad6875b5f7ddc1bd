import { readableColor } from '../utils/colors';
import type { TvTheme } from './types';

const LARGE_TEXT = 18;

/**
 * Adjusts a theme colour until text in it is readable on every background of the theme. The status colours are meant for
 * fills: small text in them is too light on a light background and too dark on a dark one.
 */
export const readableText = ({ dark, colors }: TvTheme, color: string, fontSize = 0): string =>
  readableColor(color, dark ? colors.surface : colors.background, fontSize >= LARGE_TEXT ? 3 : 4.5);
