/** Attempts to record something new that ended without an answer, and the ids of what there was before them. */
export interface LostAttempts<Form> {
  tried: readonly Form[];
  known: readonly unknown[];
}
