// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * A key is the program, then F or M, then Background for the picture behind the figure. Each of
 * the four figures has its background. The spelling is scoutsTrv, unlike the program code
 * scoutsTRV, so that code can't serve as a key prefix unchanged.
 */
export const yearSummaryPictures: PictureTable = {
  scoutsTrvF: require('shared/assets/images-webp/year-summary/scouts-trv-f.webp'),
  scoutsTrvFBackground: require('shared/assets/images-webp/year-summary/scouts-trv-f-background.webp'),
  scoutsTrvM: require('shared/assets/images-webp/year-summary/scouts-trv-m.webp'),
  scoutsTrvMBackground: require('shared/assets/images-webp/year-summary/scouts-trv-m-background.webp'),
  sprigScoutsF: require('shared/assets/images-webp/year-summary/sprig-scouts-f.webp'),
  sprigScoutsFBackground: require('shared/assets/images-webp/year-summary/sprig-scouts-f-background.webp'),
  sprigScoutsM: require('shared/assets/images-webp/year-summary/sprig-scouts-m.webp'),
  sprigScoutsMBackground: require('shared/assets/images-webp/year-summary/sprig-scouts-m-background.webp'),
};
