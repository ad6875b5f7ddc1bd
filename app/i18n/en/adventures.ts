/*
 * Supplies the English texts for adventures: titles per rank, the two categories, the survey
 * offered after completion, and errors. Failures at different steps of loading have their own keys
 * but share a sentence through two constants, so the user reads the same words whichever step
 * failed. The texts are looked up by key, so a key must be spelt the same here and in the Spanish
 * table.
 */
import type { Texts } from '../texts';

/**
 * Shared by five keys, for getting, saving, loading and transforming the list. A new wording here
 * changes all five.
 */
const LIST_UNREAD = 'Unable to fetch/update user adventures. Please try again later';
/**
 * Shared by six keys about requirements. A failed update by the user has its own text instead.
 */
const REQUIREMENTS_UNREAD =
  'Unable to fetch adventure Requirements. Please try again later';

/**
 * The "null" key gives a title without a rank name. The two transform keys for requirements
 * contain "Advenutre" in both languages, so a new spelling has to reach both tables and the code
 * that looks them up.
 */
export const adventures: Texts = {
  'adventures.null.title': 'adventures',
  'adventures.wren.title': 'wren adventures',
  'adventures.siskin.title': 'siskin adventures',
  'adventures.finch.title': 'finch adventures',
  'adventures.heron.title': 'heron adventures',
  'adventures.osprey.title': 'osprey adventures',
  'adventures.fennick.title': 'fennick adventures',
  'adventures.lanternCrest.title': 'lantern crest adventures',
  'adventures.category.required': 'required',
  'adventures.category.elective': 'electives',
  'adventures.survey.title': 'Congratulations!',
  'adventures.survey.message': 'You have completed {adventureName} Adventure!',
  'adventures.survey.action': 'Take Adventure Survey',
  'adventures.survey.secondaryAction': 'Take Later',
  'adventures.error.fetchCanceled': 'Unable to refresh adventures, you are offline',
  'adventures.error.getAdventuresFailed': 'Unable to fetch adventure. Please try again later',
  'adventures.error.getUserAdventuresFailed': LIST_UNREAD,
  'adventures.error.saveUserAdventuresFailed': LIST_UNREAD,
  'adventures.error.loadUserAdventuresFailed': LIST_UNREAD,
  'adventures.error.transformAdventuresFailed': LIST_UNREAD,
  'adventures.error.transformUserAdventuresFailed': LIST_UNREAD,
  'adventures.error.getRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.saveAdventureRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.getUserAdventureRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.saveUserAdventureRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.transformAdvenutreRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.transformUserAdvenutreRequirementsFailed': REQUIREMENTS_UNREAD,
  'adventures.error.setUserAdventureRequirementsFailed': 'Unable to update adventure Requirements. Please try again later',
  'myAdvancements.required': 'Required',
  'myAdvancements.elective': 'Elective',
};
