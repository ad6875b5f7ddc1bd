// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const storefrontPictures: PictureTable = {};
