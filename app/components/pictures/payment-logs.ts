// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const paymentLogPictures: PictureTable = {
  coin: require('shared/assets/images-webp/payment-logs/coin.webp'),
  coinBg: require('shared/assets/images-webp/payment-logs/coin-bg.webp'),
};
