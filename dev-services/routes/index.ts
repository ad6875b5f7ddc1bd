import type { Route } from '../http/router';
import { commonRoutes } from './common';
import { personRoutes } from './persons';
import { rankRoutes } from './ranks';
import { signInRoutes } from './sign-in';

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
export const routes: readonly Route[] = [...signInRoutes, ...personRoutes, ...rankRoutes, ...commonRoutes];
