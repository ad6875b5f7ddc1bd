// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * The vocata entry is also the last resort of careerImageOf, so without it an unknown award id
 * would have no picture at all.
 */
export const programPictures: PictureTable = {
  ascenda: require('shared/assets/images-webp/programs/ascenda.webp'),
  halden: require('shared/assets/images-webp/programs/halden.webp'),
  mosselScouts: require('shared/assets/images-webp/programs/mossel-scouts.webp'),
  sprigScouts: require('shared/assets/images-webp/programs/sprig-scouts.webp'),
  thistleScouts: require('shared/assets/images-webp/programs/thistle-scouts.webp'),
  vocata: require('shared/assets/images-webp/programs/vocata.webp'),
};
