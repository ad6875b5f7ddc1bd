// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * The key is the rank id taken from the file name, so rank-7.webp serves id 7 and renumbering a
 * file moves its picture to another rank. This is the full set, 1 to 22, on which night mode
 * relies: getRankImage tries the night table first and then this one. Rank 8 at night comes from
 * the other table, rank 12 from here, and an id such as 23 gives undefined in both modes.
 */
export const rankImages: PictureTable = {
  1: require('shared/assets/images-webp/ranks/rank-1.webp'),
  2: require('shared/assets/images-webp/ranks/rank-2.webp'),
  3: require('shared/assets/images-webp/ranks/rank-3.webp'),
  4: require('shared/assets/images-webp/ranks/rank-4.webp'),
  5: require('shared/assets/images-webp/ranks/rank-5.webp'),
  6: require('shared/assets/images-webp/ranks/rank-6.webp'),
  7: require('shared/assets/images-webp/ranks/rank-7.webp'),
  8: require('shared/assets/images-webp/ranks/rank-8.webp'),
  9: require('shared/assets/images-webp/ranks/rank-9.webp'),
  10: require('shared/assets/images-webp/ranks/rank-10.webp'),
  11: require('shared/assets/images-webp/ranks/rank-11.webp'),
  12: require('shared/assets/images-webp/ranks/rank-12.webp'),
  13: require('shared/assets/images-webp/ranks/rank-13.webp'),
  14: require('shared/assets/images-webp/ranks/rank-14.webp'),
  15: require('shared/assets/images-webp/ranks/rank-15.webp'),
  16: require('shared/assets/images-webp/ranks/rank-16.webp'),
  17: require('shared/assets/images-webp/ranks/rank-17.webp'),
  18: require('shared/assets/images-webp/ranks/rank-18.webp'),
  19: require('shared/assets/images-webp/ranks/rank-19.webp'),
  20: require('shared/assets/images-webp/ranks/rank-20.webp'),
  21: require('shared/assets/images-webp/ranks/rank-21.webp'),
  22: require('shared/assets/images-webp/ranks/rank-22.webp'),
};
