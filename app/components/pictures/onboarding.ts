// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * A require of an image gives React Native a reference to a bundled asset, so these pictures need
 * no network. The key follows the file name: path-to-zenith.webp is read as pathToZenith.
 */
export const onboardingPictures: PictureTable = {
  advancement: require('shared/assets/images-webp/onboarding/advancement.webp'),
  app: require('shared/assets/images-webp/onboarding/app.webp'),
  background: require('shared/assets/images-webp/onboarding/background.webp'),
  events: require('shared/assets/images-webp/onboarding/events.webp'),
  pathToZenith: require('shared/assets/images-webp/onboarding/path-to-zenith.webp'),
  scoutConnection: require('shared/assets/images-webp/onboarding/scout-connection.webp'),
  slideBackground: require('shared/assets/images-webp/onboarding/slide-background.webp'),
  switchScouts: require('shared/assets/images-webp/onboarding/switch-scouts.webp'),
};
