/*
 * Spanish wording for ranks and advancement: lists and details, notes on progress, reminders and
 * failures. The welcome notes for the two programmes have separate keys. The formatter returns
 * texts without braces as they stand, while those with braces go through the message parser, which
 * inserts values such as rank names.
 */
import type { Translation } from '../texts';

/**
 * An unknown key under "ranks.error." shows the general error message, because the formatter looks
 * for "error" between two dots. The "requirements.error" keys run straight into a number and don't
 * fit that pattern, so "requirements.error999" would appear as the key itself. A new number
 * therefore needs its own entry even if the wording repeats, as with 611 and 1508. In texts with
 * braces, a straight apostrophe right before a brace would stop the value from being inserted.
 */
export const ranks: Translation = {
  'ranks.title': 'rangos',
  'ranks.listTitle': 'avance de rangos',
  'ranks.eligibleRanks': 'Rangos disponibles',
  'ranks.ineligibleRanks': 'Rangos no disponibles',
  'ranks.detailsTitle': 'requisitos del rango',
  'ranks.rankNotInDen': 'Este rango no se puede empezar en tu manada actual',
  'ranks.requiredPreviousRankNotEarned': 'Para empezar el rango {rank} tienes que completar el rango {prevRank}',
  'ranks.submittingRequirements': 'Enviando requisitos',
  'ranks.error.timeOut': 'No podemos completar esta tarea en este momento.',
  'ranks.error.getRanksFailed': 'No se pudieron obtener tus rangos. Inténtalo de nuevo más tarde.',
  'ranks.error.rankAlreadyAdded': 'El scout ya tiene este rango o está en trámite',
  'ranks.error.startRankFailed': 'No se pudo añadir el rango al registro antes de enviar los requisitos',
  'ranks.error.notLoadedFromRecord':
    'Los rangos y requisitos no se han cargado desde tu registro. No podrás enviar requisitos hasta que se actualicen los rangos',
  'ranks.error.getRequirementsFailed': 'No se pudieron obtener los requisitos del rango. Puede que los que ves no estén al día.',
  'ranks.error.setRequirementsFailed': 'No se pudieron actualizar los requisitos del rango. Inténtalo de nuevo más tarde.',
  'ranks.error.setUserRankRequirementsFailed': 'No se pudieron actualizar los requisitos del rango. Inténtalo de nuevo más tarde.',
  'requirements.error603': 'Te recordamos que tu scout lleva menos de seis meses como Beacon Scout. ¡Sigan con el gran trabajo!',
  'requirements.error611': 'Te recordamos que tu scout lleva menos de seis meses como Keystone Scout. ¡Sigan con el gran trabajo!',
  'requirements.error1508': 'Te recordamos que tu scout lleva menos de seis meses como Keystone Scout. ¡Sigan con el gran trabajo!',
  'advancements.ranks': 'rangos',
  'myAdvancements.updateStatus': 'Actualizar estado',
  'myAdvancements.lastApproved': 'último aprobado',
  'myAdvancements.ranks.title': 'rango Trevana',
  'myAdvancements.ranks.sprigTitle': 'rango Sprig',
  'myAdvancements.ranks.note.firstRank': 'Vas muy bien en el camino hacia tu primer rango.',
  'myAdvancements.ranks.note.earnedWorking': '¡Felicidades! Has conseguido {name} y ahora avanzas hacia {next}.',
  'myAdvancements.ranks.note.welcome.sprigTrevana':
    'Te damos la bienvenida a Sprig Scouts. Empieza tu aventura tocando uno de los rangos de abajo.',
  'myAdvancements.ranks.note.welcome.scoutsTRV':
    'Te damos la bienvenida a Scouts TRV. Empieza tu aventura tocando uno de los rangos de abajo.',
  'myAdvancements.ranks.note.zenithRank': '¡Felicidades! Has conseguido el rango Zenith Scout. Ahora puedes recibir una Zenith Palm.',
};
