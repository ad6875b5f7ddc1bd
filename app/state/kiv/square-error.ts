/**
 * Pairs each error code of the card payment with the message shown for it. The code type is
 * derived from this table, so a new entry here is at once a valid code.
 */
const MESSAGES = {
  SQ01: 'No location available',
  SQ02: 'Invalid authorization code',
  SQ03: 'Order is empty',
  SQ04: 'Invalid user credentials',
  SQ05: 'Invalid Youth Member ID',
  SQ06: 'Error in Payments Square Login',
  SQ07: 'Could not authorize with Square SDK',
  SQ08: 'Invalid payment credentials',
  SQ09: 'Error while recording checkout',
  SQ10: 'Error while registering sale',
} as const;

export type SquareErrorCode = keyof typeof MESSAGES;

/** An error at any step from the card reader to the registered sale. */
export class SquareError extends Error {
  constructor(
    readonly code: SquareErrorCode,
    readonly extra: Readonly<Record<string, unknown>> = {},
  ) {
    // The fallback only matters when a value outside the table gets past the type check at run
    // time.
    super(MESSAGES[code] ?? 'Unknown error');
  }
}
