/** Splits the store's release notes into one row per line, and turns bullets into hyphens. */
export const releaseNotesLines = (notes: string): string[] =>
  notes
    .replace(/\r?\n *\**/g, '\n-')
    .replace(/\*/g, '-')
    .split('\n');
