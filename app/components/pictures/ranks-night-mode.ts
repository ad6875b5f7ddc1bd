// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * Holds only the ranks with a separate dark picture. The gap at 11 and 12 is harmless, because
 * getRankImage falls back to rankImages for any id absent here: rank 11 looks the same in both
 * modes.
 */
export const rankNightModeImages: PictureTable = {
  8: require('shared/assets/images-webp/ranks-night-mode/rank-8.webp'),
  9: require('shared/assets/images-webp/ranks-night-mode/rank-9.webp'),
  10: require('shared/assets/images-webp/ranks-night-mode/rank-10.webp'),
  13: require('shared/assets/images-webp/ranks-night-mode/rank-13.webp'),
  14: require('shared/assets/images-webp/ranks-night-mode/rank-14.webp'),
  15: require('shared/assets/images-webp/ranks-night-mode/rank-15.webp'),
  16: require('shared/assets/images-webp/ranks-night-mode/rank-16.webp'),
  17: require('shared/assets/images-webp/ranks-night-mode/rank-17.webp'),
  18: require('shared/assets/images-webp/ranks-night-mode/rank-18.webp'),
};
