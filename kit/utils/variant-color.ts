import type { Variant } from '../constants/variants';
import type { TvTheme } from '../theme/types';

/** Variants without their own colour, such as "loading", use the text colour. */
export const variantColor = ({ colors }: TvTheme, variant: Variant): string =>
  (colors as unknown as Partial<Record<string, string>>)[variant] ?? colors.text;
