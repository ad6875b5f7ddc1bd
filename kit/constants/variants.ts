/**
 * Defines the strings for sides, variants, orientations and sizes, and derives union types from
 * them, so that a misspelt value fails to compile.
 */
export const LEFT = 'left';
export const RIGHT = 'right';

export const TEXT = 'text';
export const PRIMARY = 'primary';
export const ACCENT = 'accent';
export const OUTLINED = 'outlined';
export const SPECIAL_ACCENT = 'specialAccent';
export const SPECIAL_PRIMARY = 'specialPrimary';

export const ERROR = 'error';
export const WARNING = 'warning';
export const INFORMATIVE = 'informative';
export const CONFIRMATION = 'confirmation';
export const LOADING = 'loading';

export const VERTICAL = 'vertical';
export const HORIZONTAL = 'horizontal';

/**
 * `VARIANTS` spreads this record in, so a status added here joins both `StatusVariant` and
 * `Variant`.
 */
export const STATUS_VARIANTS = { ERROR, WARNING, INFORMATIVE, CONFIRMATION, LOADING } as const;

/** The styles for each variant are built in this order. */
export const VARIANTS = {
  TEXT,
  PRIMARY,
  ACCENT,
  OUTLINED,
  SPECIAL_ACCENT,
  SPECIAL_PRIMARY,
  ...STATUS_VARIANTS,
} as const;

/**
 * The union of the values, such as 'error', not of the keys, such as 'ERROR'. Without `as const`
 * above it would be plain `string`.
 */
export type StatusVariant = (typeof STATUS_VARIANTS)[keyof typeof STATUS_VARIANTS];
export type Variant = (typeof VARIANTS)[keyof typeof VARIANTS];
export type Side = typeof LEFT | typeof RIGHT;
export type Orientation = typeof VERTICAL | typeof HORIZONTAL;

/** Loading has no icon, because it shows a spinner. */
export const ICON_NAMES_FOR_VARIANTS: Partial<Record<StatusVariant, string>> = {
  error: 'error-outline',
  warning: 'error-outline',
  informative: 'info-outline',
  confirmation: 'check-circle',
};

/**
 * The key `REGULAR` has the value 'medium', so the two can't be converted by changing the case.
 */
export const SIZES = { SMALL: 'small', REGULAR: 'medium', LARGE: 'large' } as const;
export type Size = (typeof SIZES)[keyof typeof SIZES];
