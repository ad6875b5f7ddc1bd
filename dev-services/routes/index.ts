import type { Route } from '../http/router';
import { activityRoutes } from './activities';
import { adventureRoutes } from './adventures';
import { applicationRoutes } from './application';
import { approvalRoutes } from './approvals';
import { awardRoutes } from './awards';
import { commentRoutes } from './comments';
import { commonRoutes } from './common';
import { electiveRoutes } from './electives';
import { eventRoutes } from './events';
import { logRoutes } from './logs';
import { meritBadgeRoutes } from './merit-badges';
import { notificationRoutes } from './notifications';
import { personRoutes } from './persons';
import { rankRoutes } from './ranks';
import { signInRoutes } from './sign-in';
import { unitRoutes } from './units';

/** Paths that belong to services; all others are files of the web build. */
export const servicePrefixes: readonly string[] = [
  '/core',
  '/discourse',
  '/esb',
  '/files',
  '/forum',
  '/fundraising',
  '/helpfuls',
  '/identity',
  '/kestrel',
  '/kiv',
  '/notifications',
  '/payment',
  '/pictures',
  '/reports',
  '/store',
];

/** Each feature's calls stand in a file of their own; the first match answers. */
export const routes: readonly Route[] = [
  ...signInRoutes,
  ...commonRoutes,
  ...personRoutes,
  ...commentRoutes,
  ...approvalRoutes,
  ...rankRoutes,
  ...adventureRoutes,
  ...meritBadgeRoutes,
  ...awardRoutes,
  ...electiveRoutes,
  ...applicationRoutes,
  ...activityRoutes,
  ...logRoutes,
  ...eventRoutes,
  ...unitRoutes,
  ...notificationRoutes,
];
