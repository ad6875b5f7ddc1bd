/**
 * Supplies the English texts for electives: titles, the level label and errors. This sentence
 * serves six keys, because a failure to get, save, load or transform the list reads the same to
 * the user.
 */
const UNREAD = 'Unable to fetch/update user electives. Please try again later';
/**
 * Shared by five keys for getting and saving requirements. A failed change to a user's
 * requirements has its own text.
 */
const REQUIREMENTS_UNREAD = 'Unable to get Elective requirements. Please try again later.';

/**
 * Without an annotation, the inferred type keeps the name of each key. `{level}` is filled in by
 * the caller: 2 gives "Level 2". One list key ends in "Error" where the others end in "Failed", so
 * a key can't be derived by adding "Failed".
 */
export const electives = {
  'moElectives.sceneTitle': 'My Electives',
  'moElectives.titleDetails': 'My Electives',
  'moElectives.startEarning': 'start earning',
  'moElectives.level': 'Level {level}',
  'moElectives.error.timeOut': 'We cannot complete that task right now.',
  'moElectives.error.fetchCanceled': 'Unable to refresh Electives while offline.',
  'moElectives.error.getMoElectivesFailed': UNREAD,
  'moElectives.error.getUserMoElectivesFailed': UNREAD,
  'moElectives.error.saveUserMoElectivesFailed': UNREAD,
  'moElectives.error.loadUserMoElectivesError': UNREAD,
  'moElectives.error.transformMoElectivesFailed': UNREAD,
  'moElectives.error.transformUserMoElectivesFailed': UNREAD,
  'moElectives.error.getRequirementsFailed': REQUIREMENTS_UNREAD,
  'moElectives.error.getMoElectiveRequirementsFailed': REQUIREMENTS_UNREAD,
  'moElectives.error.saveMoElectiveRequirementsFailed': REQUIREMENTS_UNREAD,
  'moElectives.error.getUserMoElectiveRequirementsFailed': REQUIREMENTS_UNREAD,
  'moElectives.error.saveUserMoElectiveRequirementsFailed': REQUIREMENTS_UNREAD,
  'moElectives.error.setUserMoElectivesRequirementsFailed': 'Unable to update Elective requirements. Please try again later.',
  'myAdvancements.moElectives.title': 'electives',
};
