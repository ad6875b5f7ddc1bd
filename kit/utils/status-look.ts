import type { StatusColors, TvTheme } from '../theme/types';

/** The colours of an advancement status. Also works outside a `ThemeProvider`. */
export const statusColors = ({ colors, getStatusColors }: TvTheme, status = ''): StatusColors =>
  getStatusColors?.(status) ?? { backgroundColor: colors.informative, color: colors.primary };

export const statusIcon = ({ getStatusIcon }: TvTheme, status = ''): string => getStatusIcon?.(status) ?? '';
