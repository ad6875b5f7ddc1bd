/*
 * The English texts for activity logs, where the middle part of the four name keys is an
 * `ActivityLog` value from the routes, such as "hikingLogs".
 */
import type { Texts } from '../texts';

/**
 * With amount 5 and unit "miles", the total reads "5 TOTAL miles".
 */
export const activities: Texts = {
  'logs.noExperience': 'No experience logged',
  'logs.totalExperience': '{amount} TOTAL {unit}',
  'logs.remainingAmountForNextLevel': '{amount} more {unit} for the next level',
  'logs.startLogging': 'Log your first {name} experience',
  'logs.campingLogs.name': 'camping',
  'logs.hikingLogs.name': 'hiking',
  'logs.serviceLogs.name': 'service',
  'logs.longCruiseLogs.name': 'long cruise',
};
