import type { ImageSourcePropType } from 'react-native';
import { onboardingPictures } from 'app/components/pictures/onboarding';

export interface Slide {
  title: string;
  description: string;
  image?: ImageSourcePropType;
  isLastSlide?: true;
}

const slide = (key: string): Slide => ({
  title: `onboarding.${key}.title`,
  description: `onboarding.${key}.description`,
  image: onboardingPictures[key],
});

export const slides: readonly Slide[] = [
  slide('advancement'),
  slide('pathToZenith'),
  slide('events'),
  slide('scoutConnection'),
  { ...slide('switchScouts'), isLastSlide: true },
];
