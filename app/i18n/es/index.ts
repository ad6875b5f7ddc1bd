/*
 * Joins the Spanish tables of the single subjects into one flat table, in which a text is found by
 * its full key.
 */
import { shell } from './shell';
import { components } from './components';
import { forms } from './forms';
import { authentication } from './authentication';
import { profiles } from './profiles';
import { advancement } from './advancement';
import { ranks } from './ranks';
import { adventures } from './adventures';
import { meritBadges } from './merit-badges';
import { awards } from './awards';
import { electives } from './electives';
import { pathToZenith } from './path-to-zenith';
import { zenithSteps } from './zenith-steps';
import { activities } from './activities';
import { scoutLogs } from './scout-logs';
import { payments } from './payments';
import { events } from './events';
import { units } from './units';
import { notifications } from './notifications';
import { fundraising } from './fundraising';
import { settings } from './settings';
import type { Translation } from '../texts';

/**
 * The order matters only for a key that occurs in two tables: the later spread replaces the
 * earlier text without an error at run time. Prefixes don't prevent this, as "myAdvancements."
 * keys come from several tables and "profile.noNewNotifications" comes from notifications. A new
 * table needs both an import and a spread here.
 */
export const es: Translation = {
  ...shell,
  ...components,
  ...forms,
  ...authentication,
  ...profiles,
  ...advancement,
  ...ranks,
  ...adventures,
  ...meritBadges,
  ...awards,
  ...electives,
  ...pathToZenith,
  ...zenithSteps,
  ...activities,
  ...scoutLogs,
  ...payments,
  ...events,
  ...units,
  ...notifications,
  ...fundraising,
  ...settings,
};
