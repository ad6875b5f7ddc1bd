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

/** Paths of the services. All other paths are files of the web build. */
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

/** Each feature has its routes in its own file. The first matching route answers. */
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
