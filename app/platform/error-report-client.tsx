/*
 * Passes the application's reports to the Sentry library. `start` translates the settings into the
 * library's options, and both capture methods send their context through `toCapture` first. The
 * navigation integration is created once for the module, because `start` installs it and
 * `registerNavigationContainer` must hand the container to the same one.
 */
import * as Sentry from '@sentry/react-native';
import type { ErrorReportClient, ReportContext, TouchBoundaryProps } from './error-report-client.types';

const navigation = Sentry.reactNavigationIntegration();

const toCapture = ({ logger, ...context }: ReportContext) => ({
  ...context,
  // The client expects the logger in a tag with this name.
  tags: { ...context.tags, ...(logger ? { logger } : {}) },
});

export const errorReportClient: ErrorReportClient = {
  start: ({ getDeviceId, autoSessionTracking, extraErrorDepth, tracingOrigins, beforeSend, ...settings }) => {
    // `beforeSend` sees events, transactions and breadcrumbs alike, so it must cope with the shape
    // of each.
    Sentry.init({
      ...settings,
      enableAutoSessionTracking: autoSessionTracking,
      tracePropagationTargets: tracingOrigins,
      sendDefaultPii: false,
      integrations: [Sentry.extraErrorDataIntegration({ depth: extraErrorDepth }), navigation],
      beforeSend,
      beforeSendTransaction: beforeSend,
      beforeBreadcrumb: beforeSend,
    });
    if (getDeviceId) {
      let id: string | undefined;
      getDeviceId().then(
        (deviceId) => {
          id = deviceId;
        },
        () => undefined,
      );
      // Events may occur before the device's id is known. Until then, or if reading it fails, they
      // pass unchanged. Later the id fills in only where an event has no user.
      Sentry.addEventProcessor((event) => (event.user || !id ? event : { ...event, user: { id } }));
    }
  },
  setTag: (name, value) => Sentry.setTag(name, value),
  setUser: (user) => Sentry.setUser(user && { ...user }),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  captureMessage: (message, context) => void Sentry.captureMessage(message, toCapture(context)),
  captureException: (error, context) => void Sentry.captureException(error, toCapture(context)),
  registerNavigationContainer: (container) => navigation.registerNavigationContainer(container),
};

/** Records which parts of the screen the user touched before an error. */
export const TouchBoundary = ({ children }: TouchBoundaryProps) => <Sentry.TouchEventBoundary>{children}</Sentry.TouchEventBoundary>;
