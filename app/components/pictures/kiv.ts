// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const storefrontPictures: PictureTable = {
  emptyProducts: require('shared/assets/images-webp/kiv/empty-products.webp'),
  fundManagementEmpty: require('shared/assets/images-webp/kiv/fund-management-empty.webp'),
};
