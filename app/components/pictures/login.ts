// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const loginPictures: PictureTable = {
  MKMredBack: require('shared/assets/images-webp/login/MKMredBack.webp'),
  MKMwLogo: require('shared/assets/images-webp/login/MKMwLogo.webp'),
};
