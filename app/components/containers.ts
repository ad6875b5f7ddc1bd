/* eslint-disable @typescript-eslint/no-require-imports -- members must load late */
/**
 * The components that read the state themselves. They load on first use, so that features can add their own. Inside
 * `app/components`, import a component from its own module instead.
 */
export const AppContainers = {
  get Layout() {
    return (require('./frame/layout') as typeof import('./frame/layout')).Layout;
  },
  get ScrollViewRefresh() {
    return (require('./frame/scroll-view-refresh') as typeof import('./frame/scroll-view-refresh')).ScrollViewRefresh;
  },
  get ListRefresh() {
    return (require('./frame/list-refresh') as typeof import('./frame/list-refresh')).ListRefresh;
  },
  get ApproveAdvancement() {
    return (require('./advancement/approve-advancement') as typeof import('./advancement/approve-advancement')).ApproveAdvancement;
  },
  get SummaryBanner() {
    return (require('./advancement/summary-banner') as typeof import('./advancement/summary-banner')).SummaryBanner;
  },
  get EnvMessage() {
    return (require('./library/env-message') as typeof import('./library/env-message')).EnvMessage;
  },
  get AppleSignInLogIn() {
    return (require('./library/provider-buttons') as typeof import('./library/provider-buttons')).AppleSignInLogIn;
  },
  get GoogleSignInLogIn() {
    return (require('./library/provider-buttons') as typeof import('./library/provider-buttons')).GoogleSignInLogIn;
  },
  get ApiSwitch() {
    return (require('./inputs/api-switch') as typeof import('./inputs/api-switch')).ApiSwitch;
  },
};
