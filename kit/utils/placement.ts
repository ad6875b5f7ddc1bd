export interface Size {
  width: number;
  height: number;
}

export interface Rectangle extends Size {
  x: number;
  y: number;
}

export interface Placement {
  /** Left edge. Undefined if the popup is aligned with the anchor's right edge. */
  x?: number;
  /** Distance from the right edge of the screen. */
  x2?: number;
  y: number;
  minWidth: number;
  maxWidth: number;
  maxHeight: number;
}

const SCREEN_MARGIN = 8;
const FALLBACK_MARGIN = 32;

const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/** Replaces unknown sizes and positions with the fallback, or with 0. */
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

/**
 * Aligns the popup by the third of the screen that contains the anchor: unchanged on the left, centred in the middle,
 * right-aligned on the right.
 */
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

/** Positions a popup below its anchor, or above it if there is no room below. The popup always stays on the screen. */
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
  // If the anchor is off the screen, for example after a rotation, the popup stays on it.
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
      // Until its content has been measured, the popup may use all the available width.
      width: Math.min(maxWidth, sanitizeNumber(popup.width, maxWidth)),
    }),
  };
};
