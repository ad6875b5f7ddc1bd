export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  x: number;
  y: number;
}

export interface Placement {
  /** Left edge; absent when the popup keeps to the anchor's right edge. */
  x?: number;
  /** Distance from the screen's right edge. */
  x2?: number;
  y: number;
  minWidth: number;
  maxWidth: number;
  maxHeight: number;
}

const SCREEN_MARGIN = 8;
const FALLBACK_MARGIN = 32;

const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/** Sizes and positions that are not known yet count as 0. */
export const sanitizeNumber = (value: unknown, fallback: unknown = 0): number =>
  isNumber(value) ? value : isNumber(fallback) ? fallback : 0;

export const fitsY = (top: number, height: number, screenHeight: number): boolean => top + height <= screenHeight - SCREEN_MARGIN;

interface Alignment {
  x: number;
  anchorX: number;
  anchorWidth: number;
  screenWidth: number;
  width: number;
}

/** Thirds of the screen decide: nothing to adjust on the left, centred in the middle, right-aligned on the right. */
export const adjustOnAnchorPosition = ({ x, anchorX, anchorWidth, screenWidth, width }: Alignment): Partial<Placement> => {
  const left = sanitizeNumber(x + anchorX);
  const centre = left + sanitizeNumber(anchorWidth) / 2;
  if (centre < screenWidth / 3) return {};
  if (centre >= (2 * screenWidth) / 3) {
    const x2 = sanitizeNumber(screenWidth - (left + sanitizeNumber(anchorWidth)));
    return { x: undefined, x2, maxWidth: sanitizeNumber(screenWidth - x2) };
  }
  return { x: sanitizeNumber(screenWidth / 2 - width / 2), maxWidth: sanitizeNumber(width) };
};

/** Where a popup goes: under its anchor, above it when it does not fit there, and never off the screen. */
export const placePopup = (
  container: { x: number; y: number },
  anchor: Rectangle,
  popup: Size,
  separation: number,
  screen: Size,
): Placement => {
  const x = sanitizeNumber(container.x + anchor.x);
  const anchorTop = sanitizeNumber(container.y + anchor.y);
  const below = anchorTop + sanitizeNumber(anchor.height) + separation;
  const height = sanitizeNumber(popup.height);
  const wanted = fitsY(below, height, screen.height) ? below : anchorTop - separation - height;
  // An anchor that has left the screen, after a rotation for example, doesn't take its popup along.
  const y = Math.max(Math.min(wanted, screen.height - SCREEN_MARGIN - height), SCREEN_MARGIN);
  const maxWidth = sanitizeNumber(screen.width - x, screen.width - FALLBACK_MARGIN);
  return {
    x,
    y,
    minWidth: sanitizeNumber(anchor.width),
    maxWidth,
    maxHeight: screen.height - 2 * SCREEN_MARGIN,
    ...adjustOnAnchorPosition({
      x: container.x,
      anchorX: anchor.x,
      anchorWidth: anchor.width,
      screenWidth: screen.width,
      // Until the content has shown how wide it wants to be, it may take all the room.
      width: Math.min(maxWidth, sanitizeNumber(popup.width, maxWidth)),
    }),
  };
};
