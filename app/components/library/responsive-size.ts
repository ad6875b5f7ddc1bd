/** A size drawn for a phone 375 wide; larger screens get up to half as much again. */
export const responsiveSize = (size: number, screenWidth: number): number =>
  Math.round(size * Math.min(Math.max(screenWidth / 375, 1), 1.5));
