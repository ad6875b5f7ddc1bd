/*
 * Supplies the Spanish texts for electives under the same keys as the English table. The Spanish
 * index spreads it after merit badges and before the path to zenith. Errors while loading share
 * two sentences, one for the list and one for requirements.
 */
import type { Translation } from '../texts';

/**
 * Used by six keys, including "loadUserMoElectivesError", the one that ends differently.
 */
const UNREAD = 'No se pudieron obtener las electivas. Inténtalo de nuevo más tarde';
/**
 * Used by five keys for getting and saving requirements. The text for a failed change by the user
 * says "guardar" instead of "obtener".
 */
const REQUIREMENTS_UNREAD = 'No se pudieron obtener los requisitos de la electiva. Inténtalo de nuevo más tarde.';

/**
 * `{level}` keeps its name in every language, and 2 gives "Nivel 2". The scene title and the
 * details title are equal here but have separate keys, so either can change alone.
 */
export const electives: Translation = {
  'moElectives.sceneTitle': 'Mis electivas',
  'moElectives.titleDetails': 'Mis electivas',
  'moElectives.startEarning': 'empezar',
  'moElectives.level': 'Nivel {level}',
  'moElectives.error.timeOut': 'Ahora mismo no podemos completar esa tarea.',
  'moElectives.error.fetchCanceled': 'Sin conexión no se pueden actualizar las electivas.',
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
  'moElectives.error.setUserMoElectivesRequirementsFailed':
    'No se pudieron guardar los requisitos de la electiva. Inténtalo de nuevo más tarde.',
  'myAdvancements.moElectives.title': 'electivas',
};
