import type { Variant } from '../constants/variants';
import type { TvTheme } from '../theme/types';

/** A variant without a colour of its own, such as "loading", shows in the text colour. */
export const variantColor = ({ colors }: TvTheme, variant: Variant): string =>
  (colors as unknown as Partial<Record<string, string>>)[variant] ?? colors.text;
