/*
 * Describes error reporting without depending on a library, so that the clients for phones and
 * browsers can take each other's place. A caller passes `ErrorReportSettings` to `start`, and then
 * gives each message or error a `ReportContext`.
 */
import type { ReactNode } from 'react';

export type ReportLevel = 'error' | 'warning' | 'info' | 'debug';

export interface ReportContext {
  logger?: string;
  level?: ReportLevel;
  tags?: Record<string, string | number | boolean | undefined>;
  extra?: Record<string, unknown>;
}

export interface ReportUser {
  id?: string | number;
  username?: string;
}

export interface ErrorReportSettings {
  dsn: string;
  environment: string;
  autoSessionTracking: boolean;
  tracesSampleRate: number;
  normalizeDepth: number;
  extraErrorDepth: number;
  tracingOrigins: (string | RegExp)[];
  /**
   * Must return an event of the same type. Returning null to drop an event isn't allowed.
   */
  beforeSend: <Event extends object>(event: Event) => Event;
  /**
   * The phone client puts this id on events without a user.
   */
  getDeviceId?: () => Promise<string>;
}

export interface Breadcrumb {
  category?: string;
  type?: string;
  message: string;
  level: ReportLevel;
  data?: Record<string, unknown>;
}

export interface ErrorReportClient {
  start: (settings: ErrorReportSettings) => void;
  setTag: (name: string, value: string) => void;
  /**
   * Null removes the current user from later reports.
   */
  setUser: (user: ReportUser | null) => void;
  addBreadcrumb: (breadcrumb: Breadcrumb) => void;
  captureMessage: (message: string, context: ReportContext) => void;
  captureException: (error: Error, context: ReportContext) => void;
  /** Takes the navigation container's ref, to trace the moves between screens. */
  registerNavigationContainer: (container: unknown) => void;
}

export interface TouchBoundaryProps {
  children: ReactNode;
}
