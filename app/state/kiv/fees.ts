export const DEFAULT_PROCESSING_FEE = 0.03;
export const SQUARE_FEE_PERCENT = 0.026;
export const SQUARE_FEE_CENTS = 0.1;

/** Rounds to whole cents, halves up. */
export const roundUpAmount = (amount: number): number => Math.round(Number(amount) * 100) / 100;

/** The card service's minimum fee for a payment that leaves this amount. */
export const calculateMinFee = (amount: number): number => roundUpAmount((SQUARE_FEE_CENTS + amount) / (1 - SQUARE_FEE_PERCENT) - amount);

export const calculateCommonFee = (amount: number): number => roundUpAmount(amount / (1 - DEFAULT_PROCESSING_FEE) - amount);

export const calculateFee = (amount: number): number => Math.max(calculateMinFee(amount), calculateCommonFee(amount));
