/*
 * Supplies the Spanish texts for merit badges: titles, the counselor, restarting a badge, errors
 * and some progress labels. Failures that look alike to the user share a constant, and those that
 * call for a different reaction, such as a badge the scout already has, keep their own text. The
 * Spanish index spreads this table into the complete one.
 */
import type { Translation } from '../texts';

/**
 * Shared by six keys for getting, saving, loading and transforming the list of badges.
 */
const LIST_UNREAD = 'No se pudieron obtener las insignias de mérito. Inténtalo de nuevo más tarde.';
/**
 * Shared by four keys. "getMeritBadgeRequirementsFailed" isn't one of them: it has a shorter text
 * without the advice to try again.
 */
const REQUIREMENTS_UNREAD = 'No se pudieron obtener los requisitos de la insignia. Inténtalo de nuevo más tarde.';

/**
 * The last key uses ICU plural syntax, so it needs a formatter that understands it and a numeric
 * `amount`: 1 gives "insignia de mérito", while 0 and 2 give "insignias de mérito". The number
 * itself isn't part of the result. The "other" branch has to stay, because ICU requires it. The
 * note on restarting tells the user that the marks of everyone are erased and can't be recovered,
 * so it should keep both statements when reworded.
 */
export const meritBadges: Translation = {
  'meritBadges.title': 'insignias de mérito',
  'meritBadges.titleDetails': 'insignia de mérito',
  'meritBadges.zenithRequired': 'obligatoria para zenith',
  'meritBadges.counselor': 'consejero',
  'meritBadges.counselorTitle': 'consejero de la insignia',
  'meritBadges.contact': 'datos de contacto',
  'meritBadges.startEarning': 'empezar a ganarla',
  'meritBadges.unstart': 'reiniciar la insignia',
  'meritBadges.unstartQuestion': '¿Reiniciar {name}?',
  'meritBadges.unstartNote': 'Esto borra todo lo que alguien haya marcado como hecho en esta insignia. No se puede recuperar.',
  'meritBadges.pdfLink': 'archivos útiles',
  'meritBadges.error.fetchCanceled': 'Sin conexión no se pueden actualizar las insignias',
  'meritBadges.error.timeOut': 'Ahora mismo no podemos completar esa tarea.',
  'meritBadges.error.getMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.getUserMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.saveUserMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.loadUserMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.transformMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.transformUserMeritBadgesFailed': LIST_UNREAD,
  'meritBadges.error.getMeritBadgeRequirementsFailed': 'No se pudieron obtener los requisitos',
  'meritBadges.error.getRequirementsFailed': REQUIREMENTS_UNREAD,
  'meritBadges.error.saveMeritBadgeRequirementsFailed': REQUIREMENTS_UNREAD,
  'meritBadges.error.transformMeritBadgeRequirementsFailed': REQUIREMENTS_UNREAD,
  'meritBadges.error.transformUserMeritBadgeRequirementsFailed': REQUIREMENTS_UNREAD,
  'meritBadges.error.setRequirementsFailed': 'No se pudieron guardar los requisitos de la insignia. Inténtalo de nuevo más tarde.',
  'meritBadges.error.userAlreadyHaveMeritBadge': 'No se pudo empezar la insignia. El scout ya la tiene.',
  'meritBadges.error.apiRequestFailed': 'Por el momento no podemos atender tu solicitud. Inténtalo de nuevo más tarde.',
  'meritBadges.error.unstartMeritBadgeFailed': 'No se pudo reiniciar la insignia.',
  'myAdvancements.meritBadges.title': 'insignias de mérito',
  'myAdvancements.startNow': 'Empezar ahora',
  'myAdvancements.inProgress': 'En curso',
  'meritBadges.meritBadges': '{amount, plural, one {insignia de mérito} other {insignias de mérito}}',
};
