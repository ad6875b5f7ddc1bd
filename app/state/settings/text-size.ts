export const FONT_SIZE_MIN = 0.7;
export const FONT_SIZE_MAX = 1.3;
export const FONT_SIZE_STEP = 0.1;

/** Sliders report 0.7999999 for 0.8. */
export const toTextSizeFactor = (reported: number): number =>
  Math.min(FONT_SIZE_MAX, Math.max(FONT_SIZE_MIN, Math.round(reported * 10) / 10));

/** How a text of this size looks with the factor the user is trying out. */
export const sampleTextSize = (size: number, factor: number): { fontSize: number; lineHeight: number } => {
  const fontSize = Math.floor(size * factor);
  return { fontSize, lineHeight: fontSize * 1.5 };
};
