/** One list row per line of the store's notes; its bullets become hyphens. */
export const releaseNotesLines = (notes: string): string[] =>
  notes
    .replace(/\r?\n *\**/g, '\n-')
    .replace(/\*/g, '-')
    .split('\n');
