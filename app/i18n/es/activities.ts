/*
 * The Spanish texts for activity logs, with the same keys and placeholders as the English ones.
 */
import type { Texts } from '../texts';

/**
 * The word order differs, so the unit precedes the words for "total": 5 and "millas" give "5
 * millas EN TOTAL".
 */
export const activities: Texts = {
  'logs.noExperience': 'Sin experiencias registradas',
  'logs.totalExperience': '{amount} {unit} EN TOTAL',
  'logs.remainingAmountForNextLevel': 'Faltan {amount} {unit} para el siguiente nivel',
  'logs.startLogging': 'Registra tu primera experiencia de {name}',
  'logs.campingLogs.name': 'campamento',
  'logs.hikingLogs.name': 'senderismo',
  'logs.serviceLogs.name': 'servicio',
  'logs.longCruiseLogs.name': 'travesía larga',
};
