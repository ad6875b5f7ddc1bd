import type { ImageSourcePropType } from 'react-native';

// The bundler finds pictures only by literal paths.
const picture = (source: unknown) => source as ImageSourcePropType;

/** Shown until an advancement's own picture has loaded. */
export const defaultBadge = picture(require('./images/badges/empty-badge.png'));

export const kivLogo = picture(require('./images/kiv-logo.png'));

const vocata = picture(require('./images/programs/vocata.png'));

export const programPictures: Readonly<Record<string, ImageSourcePropType>> = {
  sprigTrevana: picture(require('./images/programs/sprig-scouts.png')),
  scoutsTRV: picture(require('./images/programs/scouts-trv.png')),
  ascenda: picture(require('./images/programs/ascenda.png')),
  mosselTrevana: picture(require('./images/programs/mossel-scouts.png')),
  vocataPost: vocata,
  vocataClub: vocata,
  vocataLab: vocata,
};
