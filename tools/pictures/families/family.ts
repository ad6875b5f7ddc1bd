/**
 * One file to draw, named by its place below `shared/assets/images-webp/` without the ending; a name
 * with an ending is a path from the project's root and keeps that format.
 */
export interface Picture {
  file: string;
  svg: string;
  /** From 1 to 100. Large landscapes need less than small badges. */
  quality?: number;
}
