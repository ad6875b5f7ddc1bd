/*
 * Supplies the Spanish texts for adventures under the same keys as the English table: titles per
 * rank, categories, the survey and errors. As in English, two constants cover the failures that
 * the user can't tell apart, while being offline, failing to get a single adventure and failing to
 * update requirements have their own texts. The Spanish index spreads this table into the complete
 * one.
 */
import type { Translation } from '../texts';

/**
 * Used by five keys, the same five that share a sentence in English.
 */
const LIST_UNREAD = 'No se pudieron obtener las aventuras. Inténtalo de nuevo más tarde';
/**
 * Used by the six keys for getting, saving and transforming requirements, including the two spelt
 * "Advenutre".
 */
const REQUIREMENTS_UNREAD = 'No se pudieron obtener los requisitos de la aventura. Inténtalo de nuevo más tarde';

/**
 * The rank names stay in English, with a capital. The category words are feminine plural to agree
 * with "aventuras", so they wouldn't fit a masculine noun such as "requisitos". `{adventureName}`
 * must keep its English spelling, because it is the name of a value and not a word to translate.
 */
export const adventures: Translation = {
  'adventures.null.title': 'aventuras',
  'adventures.wren.title': 'aventuras Wren',
  'adventures.siskin.title': 'aventuras Siskin',
  'adventures.finch.title': 'aventuras Finch',
  'adventures.heron.title': 'aventuras Heron',
  'adventures.osprey.title': 'aventuras Osprey',
  'adventures.fennick.title': 'aventuras Fennick',
  'adventures.lanternCrest.title': 'aventuras Lantern Crest',
  'adventures.category.required': 'obligatorias',
  'adventures.category.elective': 'opcionales',
  'adventures.survey.title': '¡Felicidades!',
  'adventures.survey.message': '¡Has completado la aventura {adventureName}!',
  'adventures.survey.action': 'Responder la encuesta',
  'adventures.survey.secondaryAction': 'Más tarde',
  'adventures.error.fetchCanceled': 'No se pudieron actualizar las aventuras: no tienes conexión',
  'adventures.error.getAdventuresFailed': 'No se pudo obtener la aventura. Inténtalo de nuevo más tarde',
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
  'adventures.error.setUserAdventureRequirementsFailed':
    'No se pudieron actualizar los requisitos de la aventura. Inténtalo de nuevo más tarde',
  'myAdvancements.required': 'Obligatorias',
  'myAdvancements.elective': 'Opcionales',
};
