// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const eventPictures: PictureTable = {
  calendar: require('shared/assets/images-webp/events/calendar.webp'),
};
