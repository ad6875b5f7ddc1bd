// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * The phone and tablet folders become a prefix of the key, which keeps files of the same name
 * apart: phone/leadership.webp is phoneLeadership and tablet/leadership.webp is tabletLeadership.
 * Both folders hold the same seven pictures, so a screen can choose the prefix by device and
 * append the same ending. A picture added for one device alone would break that pairing and give
 * undefined on the other. The medals, ptzPdf and rank have a single version without a prefix.
 */
export const zenithPathPictures: PictureTable = {
  medalCompleted: require('shared/assets/images-webp/zenith-path/medal-completed.webp'),
  medalPending: require('shared/assets/images-webp/zenith-path/medal-pending.webp'),
  phoneKeystoneScout: require('shared/assets/images-webp/zenith-path/phone/keystone-scout.webp'),
  phoneLeaderConference: require('shared/assets/images-webp/zenith-path/phone/leader-conference.webp'),
  phoneLeadership: require('shared/assets/images-webp/zenith-path/phone/leadership.webp'),
  phoneLifeStatement: require('shared/assets/images-webp/zenith-path/phone/life-statement.webp'),
  phoneMeritBadges: require('shared/assets/images-webp/zenith-path/phone/merit-badges.webp'),
  phoneScoutService: require('shared/assets/images-webp/zenith-path/phone/scout-service.webp'),
  phoneScoutSpirit: require('shared/assets/images-webp/zenith-path/phone/scout-spirit.webp'),
  ptzPdf: require('shared/assets/images-webp/zenith-path/ptz-pdf.webp'),
  rank: require('shared/assets/images-webp/zenith-path/rank.webp'),
  tabletKeystoneScout: require('shared/assets/images-webp/zenith-path/tablet/keystone-scout.webp'),
  tabletLeaderConference: require('shared/assets/images-webp/zenith-path/tablet/leader-conference.webp'),
  tabletLeadership: require('shared/assets/images-webp/zenith-path/tablet/leadership.webp'),
  tabletLifeStatement: require('shared/assets/images-webp/zenith-path/tablet/life-statement.webp'),
  tabletMeritBadges: require('shared/assets/images-webp/zenith-path/tablet/merit-badges.webp'),
  tabletScoutService: require('shared/assets/images-webp/zenith-path/tablet/scout-service.webp'),
  tabletScoutSpirit: require('shared/assets/images-webp/zenith-path/tablet/scout-spirit.webp'),
};
