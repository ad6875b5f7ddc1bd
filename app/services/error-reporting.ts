import { appConfig } from 'app/config/app-config';
import { API_URLS, ERROR_REPORT_DSN, ORGANIZATION_DOMAIN } from 'app/config/environments';
import { hasIdentityChanged } from 'app/config/async-context';
import { featureFlags } from 'app/config/feature-flags';
import { getUniqueId } from 'app/platform/device-facts';
import { errorReportClient, TouchBoundary } from 'app/platform/error-report-client';
import type { ReportContext, ReportUser } from 'app/platform/error-report-client.types';
import { platformName } from 'app/platform/platform-name';
import { testDevice } from 'app/platform/test-hook';
import { beforeSend } from './mask-event';
import { includeAction, type ReportedAction } from './report-filters';

export { TouchBoundary };
export { beforeSend } from './mask-event';
export { getUrlPart, includeAction, includeHttpClientError } from './report-filters';
export type { ReportContext } from 'app/platform/error-report-client.types';

/** Always on in tests: they check the reports, even in builds that send none. */
const isOn = featureFlags.sentry === true || testDevice !== undefined;

export const config = {
  dsn: ERROR_REPORT_DSN,
  environment: appConfig.environment,
  autoSessionTracking: true,
  tracesSampleRate: 0.25,
};

/** Only requests to the organisation's own services get the headers that connect their traces with ours. */
const TRACING_ORIGINS: (string | RegExp)[] = [
  'localhost',
  ORGANIZATION_DOMAIN,
  ...Object.values(API_URLS.prod),
  ...Object.values(API_URLS.qa),
  /^\//,
];

/** Whether reports name the signed-in user. */
const USER_TRACING = { android: true, ios: false };

const PREFIXES: Readonly<Record<string, string>> = { development: '[DEV]', qa: '[QA]' };

const withPrefix = (message: string, context?: ReportContext): string => {
  const app = context?.extra?.app as { environment?: string } | undefined;
  return `${PREFIXES[(app?.environment ?? '').toLowerCase()] ?? ''}${message}`;
};

/** Reporting must never be the reason why something fails. */
const quietly = (work: () => void): void => {
  if (!isOn) return;
  try {
    work();
  } catch {
    // There is nowhere left to report this.
  }
};

export const captureException = (message: string, context: ReportContext = {}): void =>
  quietly(() => errorReportClient.captureException(new Error(withPrefix(message, context)), context));

/** For failed requests. `report-request.ts` decides beforehand which ones are worth a report. */
export const captureApiError = (message: string, context: ReportContext = {}): void =>
  quietly(() => errorReportClient.captureMessage(withPrefix(message, context), context));

/** A message about an action is sent only if the action is a failure worth a report. */
export const captureMessage = (message: string, context: ReportContext = {}): void =>
  quietly(() => {
    const action = context.extra?.action as ReportedAction | undefined;
    if (!action || includeAction(action)) errorReportClient.captureMessage(withPrefix(message, context), context);
  });

/** Callers never put a password or a token into the message. */
export const addBreadcrumb = (category: string, message: string, context?: ReportContext): void =>
  quietly(() => errorReportClient.addBreadcrumb({ category, message: withPrefix(message, context), level: 'info' }));

/** Records one step of a longer flow. `data` holds plain values, never the store or the navigation container. */
export const addStep = (message: string, data?: Record<string, unknown>): void =>
  quietly(() => errorReportClient.addBreadcrumb({ type: 'debug', message, level: 'debug', data }));

export const setUserContext = (user: ReportUser): void =>
  quietly(() => {
    if (USER_TRACING[platformName] && !hasIdentityChanged()) errorReportClient.setUser(Object.keys(user).length > 0 ? user : null);
  });

/** Called once at start, before the root is shown. */
export const initialize = (navigationContainer?: unknown): void =>
  quietly(() => {
    errorReportClient.start({
      ...config,
      normalizeDepth: 7,
      extraErrorDepth: 6,
      tracingOrigins: TRACING_ORIGINS,
      beforeSend,
      ...(platformName === 'android' ? { getDeviceId: getUniqueId } : {}),
    });
    errorReportClient.setTag('environment', appConfig.environment);
    if (navigationContainer) errorReportClient.registerNavigationContainer(navigationContainer);
  });

export const registerNavigationContainer = (container: unknown): void =>
  quietly(() => errorReportClient.registerNavigationContainer(container));

/** Release notes are long and say nothing about a failure. */
export const clearDeviceData = <Device extends object>(device: Device): Omit<Device, 'releaseNotes'> => {
  const copy: Device & { releaseNotes?: unknown } = { ...device };
  delete copy.releaseNotes;
  return copy;
};

export const errorReporting = {
  addBreadcrumb,
  captureException,
  captureApiError,
  captureMessage,
  setUserContext,
  initialize,
};
