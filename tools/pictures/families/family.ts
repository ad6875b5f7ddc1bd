/**
 * One file to draw, named by its place below `shared/assets/images-webp/` without the ending; a name
 * with an ending is a path from the project's root and keeps that format.
 */
export interface Picture {
  file: string;
  svg: string;
  /** 1 to 100; large landscapes do with less than small badges. */
  quality?: number;
}
