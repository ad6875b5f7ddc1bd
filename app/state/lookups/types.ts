/**
 * Lookup tables by name; readers must check their shape themselves.
 */
export type LookupsState = Record<string, unknown>;
