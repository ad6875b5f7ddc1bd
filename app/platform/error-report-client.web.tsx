/*
 * Sends error reports from the browser with plain `fetch` calls. Tags, breadcrumbs and the user
 * are kept in module variables, and `capture` merges them with the report's own context. The event
 * then goes through `beforeSend` and on to `send`. Until `start` has stored the settings,
 * `capture` drops what it gets.
 */
import type { ErrorReportClient, ErrorReportSettings, ReportContext, ReportUser, TouchBoundaryProps } from './error-report-client.types';
import { testDevice } from './test-hook';

const MAX_BREADCRUMBS = 100;
const breadcrumbs: object[] = [];
const tags: Record<string, string> = {};
let user: ReportUser | null = null;
let settings: ErrorReportSettings | undefined;

/** The DSN is a URL that contains the project's public key, host and number. */
const send = (dsn: string, event: { event_id: string }): void => {
  const { protocol, host, username, pathname } = new URL(dsn);
  // Three lines of JSON: the envelope's header, the item's header and the event.
  const body = [{ event_id: event.event_id, dsn }, { type: 'event' }, event].map((part) => JSON.stringify(part)).join('\n');
  // `keepalive` lets a request outlive its page, but browsers limit the size of such bodies, so
  // long ones go without it. A failed request must be caught, or the listener for unhandled
  // rejections would report it and cause another request.
  fetch(`${protocol}//${host}/api${pathname}/envelope/?sentry_key=${username}&sentry_version=7`, {
    method: 'POST',
    body,
    credentials: 'omit',
    keepalive: body.length < 60000,
  }).catch(() => undefined);
};

const capture = (content: object, context: ReportContext): void => {
  if (!settings) return;
  // Later entries win: the context's tags replace stored tags with the same name. The breadcrumbs
  // are copied, because the stored list keeps changing.
  const event = settings.beforeSend({
    ...content,
    event_id: crypto.getRandomValues(new Uint8Array(16)).reduce((text, byte) => text + byte.toString(16).padStart(2, '0'), ''),
    timestamp: Date.now() / 1000,
    platform: 'javascript',
    environment: settings.environment,
    ...context,
    tags: { ...tags, ...context.tags },
    ...(user ? { user } : {}),
    breadcrumbs: [...breadcrumbs],
  });
  testDevice?.reports.push(event);
  if (settings.dsn) send(settings.dsn, event);
};

/** The official client would double the size of the page's first script. This one sends the same format. */
export const errorReportClient: ErrorReportClient = {
  start: (given) => {
    settings = given;
    window.addEventListener('error', ({ error }) => {
      if (error instanceof Error) errorReportClient.captureException(error, {});
    });
    window.addEventListener('unhandledrejection', ({ reason }) => {
      if (reason instanceof Error) errorReportClient.captureException(reason, {});
    });
  },
  setTag: (name, value) => {
    tags[name] = value;
  },
  setUser: (given) => {
    user = given;
  },
  addBreadcrumb: (breadcrumb) => {
    breadcrumbs.push({ ...breadcrumb, timestamp: Date.now() / 1000 });
    // Breadcrumb 101 pushes out the oldest, so the list holds the latest 100.
    if (breadcrumbs.length > MAX_BREADCRUMBS) breadcrumbs.shift();
  },
  // The level is a default, which a `level` in the context replaces.
  captureMessage: (message, context) => capture({ message }, { level: 'error', ...context }),
  captureException: (error, context) =>
    capture({ exception: { values: [{ type: error.name, value: error.message }] }, stack: error.stack }, { level: 'error', ...context }),
  registerNavigationContainer: () => undefined,
};

export const TouchBoundary = ({ children }: TouchBoundaryProps) => <>{children}</>;
