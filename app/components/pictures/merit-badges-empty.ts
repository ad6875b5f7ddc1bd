// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

export const emptyMeritBadgeImages: PictureTable = {
  emptyElectiveBadge: require('shared/assets/images-webp/merit-badges-empty/empty-elective-badge.webp'),
  emptyZenithBadge: require('shared/assets/images-webp/merit-badges-empty/empty-zenith-badge.webp'),
};
