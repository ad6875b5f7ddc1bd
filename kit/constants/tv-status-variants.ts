import { STATUS_VARIANTS } from './variants';

/** The variants of an alert, for screens that only need to choose one. */
export const TvStatusVariants = STATUS_VARIANTS;
