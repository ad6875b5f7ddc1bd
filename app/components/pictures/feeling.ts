// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * Keys are the file names in camel case, so in-shape.webp becomes inShape. Renaming a file
 * therefore changes the key that callers must use, and a lookup under the old name gives
 * undefined.
 */
export const feelingPictures: PictureTable = {
  achiever: require('shared/assets/images-webp/feeling/achiever.webp'),
  afraid: require('shared/assets/images-webp/feeling/afraid.webp'),
  explorer: require('shared/assets/images-webp/feeling/explorer.webp'),
  healthy: require('shared/assets/images-webp/feeling/healthy.webp'),
  inShape: require('shared/assets/images-webp/feeling/in-shape.webp'),
  ouch: require('shared/assets/images-webp/feeling/ouch.webp'),
  proud: require('shared/assets/images-webp/feeling/proud.webp'),
  teamEffort: require('shared/assets/images-webp/feeling/team-effort.webp'),
  tired: require('shared/assets/images-webp/feeling/tired.webp'),
};
