/*
 * Defines the pages of the tour as data, in the order in which they appear. Texts and picture of a
 * page follow from a single name, and only the last page carries the flag that gives it a button.
 */
import type { ImageSourcePropType } from 'react-native';
import { onboardingPictures } from 'app/components/pictures/onboarding';
import type { TextKey } from 'app/i18n/texts';

export interface Slide {
  title: TextKey;
  description: TextKey;
  image?: ImageSourcePropType;
  isLastSlide?: true;
}

type SlideName = 'advancement' | 'pathToZenith' | 'events' | 'scoutConnection' | 'switchScouts';

/**
 * For example, 'events' gives "onboarding.events.title", "onboarding.events.description" and the
 * picture stored under events, so a new name needs its texts and picture under the same key.
 */
const slide = (key: SlideName): Slide => ({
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
