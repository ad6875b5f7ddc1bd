// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * Career-images reads these by name and sets their order itself, so the order here carries no
 * meaning. The table type accepts any name, so a renamed key would still compile there and leave
 * its career without a picture. Each path is a literal because the React Native bundler resolves
 * require while it builds.
 */
export const achievementPictures: PictureTable = {
  artsHumanities: require('shared/assets/images-webp/achievements/arts_humanities.webp'),
  aviation: require('shared/assets/images-webp/achievements/aviation.webp'),
  business: require('shared/assets/images-webp/achievements/business.webp'),
  communications: require('shared/assets/images-webp/achievements/communications.webp'),
  engineeringTechnology: require('shared/assets/images-webp/achievements/engineering_technology.webp'),
  fireEms: require('shared/assets/images-webp/achievements/fire_ems.webp'),
  healthCare: require('shared/assets/images-webp/achievements/health_care.webp'),
  lawEnforcement: require('shared/assets/images-webp/achievements/law_enforcement.webp'),
  lawGovernment: require('shared/assets/images-webp/achievements/law_government.webp'),
  science: require('shared/assets/images-webp/achievements/science.webp'),
  skilledTrades: require('shared/assets/images-webp/achievements/skilled_trades.webp'),
  socialServices: require('shared/assets/images-webp/achievements/social_services.webp'),
};
