// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const loginPictures: PictureTable = {
  appleFavicon: require('shared/assets/images-webp/login/apple-favicon.webp'),
  googleFavicon: require('shared/assets/images-webp/login/google-favicon.webp'),
  MKMredBack: require('shared/assets/images-webp/login/MKMredBack.webp'),
  MKMwLogo: require('shared/assets/images-webp/login/MKMwLogo.webp'),
};
