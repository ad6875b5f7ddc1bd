// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * The numbers run from 1 to 8 without a gap and there is no person0. Code that picks one by a
 * position counted from zero has to add 1, so position 7 is person8.
 */
export const temporaryAvatarPictures: PictureTable = {
  person1: require('shared/assets/images-webp/temporary-avatars/person-1.webp'),
  person2: require('shared/assets/images-webp/temporary-avatars/person-2.webp'),
  person3: require('shared/assets/images-webp/temporary-avatars/person-3.webp'),
  person4: require('shared/assets/images-webp/temporary-avatars/person-4.webp'),
  person5: require('shared/assets/images-webp/temporary-avatars/person-5.webp'),
  person6: require('shared/assets/images-webp/temporary-avatars/person-6.webp'),
  person7: require('shared/assets/images-webp/temporary-avatars/person-7.webp'),
  person8: require('shared/assets/images-webp/temporary-avatars/person-8.webp'),
};
