import { readableColor } from '../utils/colors';
import type { TvTheme } from './types';

const LARGE_TEXT = 18;

/**
 * A theme colour as text may use it on any ground of the theme. The status colours are meant for
 * fills: as small text they are too light by day and too dark by night.
 */
export const readableText = ({ dark, colors }: TvTheme, color: string, fontSize = 0): string =>
  readableColor(color, dark ? colors.surface : colors.background, fontSize >= LARGE_TEXT ? 3 : 4.5);
