interface FileState {
  /** Fingerprint of the existing file. */
  present?: string;
  /** Fingerprint of the last drawing. */
  drawn?: string;
  redraw: boolean;
}

/** Missing files are drawn. A file that somebody has put in place of ours is never overwritten. */
export const needsDrawing = ({ present, drawn, redraw }: FileState): boolean => present === undefined || (redraw && present === drawn);
