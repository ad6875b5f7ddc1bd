import type { StatusColors, TvTheme } from '../theme/types';

/** Colours of an advancement status, also where no provider has given the theme its status lookups. */
export const statusColors = ({ colors, getStatusColors }: TvTheme, status = ''): StatusColors =>
  getStatusColors?.(status) ?? { backgroundColor: colors.informative, color: colors.primary };

export const statusIcon = ({ getStatusIcon }: TvTheme, status = ''): string => getStatusIcon?.(status) ?? '';
