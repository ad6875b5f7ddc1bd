/*
 * Collects the pictures of all families into one flat list. A family is a function without
 * arguments, and its pictures are drawn when families() calls it, not on import.
 */
import { adventures } from './adventures';
import { appIcons } from './app-icons';
import { avatars } from './avatars';
import { awards } from './awards';
import type { Picture } from './family';
import { journeys } from './journeys';
import { login } from './login';
import { logs } from './logs';
import { meritBadges } from './merit-badges';
import { positions } from './positions';
import { programs } from './programs';
import { ranks } from './ranks';
import { seaAndCareers } from './sea-and-careers';
import { zenithPath } from './zenith-path';

/**
 * A new family takes part only once it is listed here, and the result keeps this order.
 */
export const families = (): Picture[] =>
  [ranks, programs, avatars, meritBadges, adventures, awards, positions, seaAndCareers, logs, zenithPath, journeys, login, appIcons].flatMap((family) => family());
