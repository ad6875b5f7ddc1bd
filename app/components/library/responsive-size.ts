/** Scales a size that was designed for a phone 375 wide. On larger screens, it grows by up to half. */
export const responsiveSize = (size: number, screenWidth: number): number =>
  Math.round(size * Math.min(Math.max(screenWidth / 375, 1), 1.5));
