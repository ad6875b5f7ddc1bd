import { zenithPathPictures as pictures } from 'app/components/pictures/zenith-path';
import { isTablet } from 'app/platform/device-facts';

const forDevice = isTablet ? 'tablet' : 'phone';

/** The pictures of the path to the top rank. Those of the steps depend on the device. */
export const zenithPathImages = {
  medalCompleted: pictures.medalCompleted,
  medalPending: pictures.medalPending,
  rank: pictures.rank,
  ptzPdf: pictures.ptzPdf,
  keystoneScoutImage: pictures[`${forDevice}KeystoneScout`],
  scoutSpiritImage: pictures[`${forDevice}ScoutSpirit`],
  meritBadgesImage: pictures[`${forDevice}MeritBadges`],
  leadershipImage: pictures[`${forDevice}Leadership`],
  scoutServiceImage: pictures[`${forDevice}ScoutService`],
  leaderConferenceImage: pictures[`${forDevice}LeaderConference`],
  lifeStatementImage: pictures[`${forDevice}LifeStatement`],
};
