interface FileState {
  /** Fingerprint of the file as it lies there now. */
  present?: string;
  /** Fingerprint of what was drawn here last. */
  drawn?: string;
  redraw: boolean;
}

/** Missing files are drawn; a file that somebody put in the place of ours is never drawn over. */
export const needsDrawing = ({ present, drawn, redraw }: FileState): boolean => present === undefined || (redraw && present === drawn);
