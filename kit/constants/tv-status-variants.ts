import { STATUS_VARIANTS } from './variants';

/** The variants an alert can take, for screens that only choose one. */
export const TvStatusVariants = STATUS_VARIANTS;
