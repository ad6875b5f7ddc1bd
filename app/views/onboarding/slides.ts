import type { ImageSourcePropType } from 'react-native';
import { onboardingPictures } from 'app/components/pictures/onboarding';

export interface Slide {
  title: string;
  description: string;
  image?: ImageSourcePropType;
  isLastSlide?: true;
}

const slide = (key: string, picture: string): Slide => ({
  title: `onboarding.${key}.title`,
  description: `onboarding.${key}.description`,
  image: onboardingPictures[picture],
});

export const slides: readonly Slide[] = [
  slide('advancement', 'advancement'),
  slide('pathToZenith', 'path-to-zenith'),
  slide('events', 'events'),
  slide('scoutConnection', 'scout-connection'),
  { ...slide('switchScouts', 'switch-scouts'), isLastSlide: true },
];
