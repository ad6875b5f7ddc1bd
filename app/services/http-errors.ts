export const ErrorTypes = {
  VALIDATION_ERROR: 'VALIDATION',
  API_ERROR: 'API_ERROR',
  GENERIC_ERROR: 'GENERIC_ERROR',
  UNKNOWN_ERROR: 'UNKNOWN',
} as const;

export type ErrorType = (typeof ErrorTypes)[keyof typeof ErrorTypes];

/** Describes a failed request, without its Authorization header. */
export interface RequestDescription {
  method: string;
  url: string;
  headers: Record<string, string>;
}

/** An error status from the service, an answer that isn't JSON, a timeout, or an error of the platform. */
export interface FailedResponse {
  status?: number;
  statusText?: string;
  message?: string;
  name?: string;
  code?: string;
  url?: string;
  headers?: Headers;
  body?: unknown;
  parseError?: unknown;
  response?: Response;
  app?: boolean;
  __timeoutInfo?: { threshold: number; timeElapsed: number; timeoutStart: Date; timeoutEnd: Date };
}

export interface ApiError {
  request: RequestDescription;
  requestBody: unknown;
  response: FailedResponse;
  /** Set on a late write if its service would treat every other write the same way. */
  isForAll?: boolean;
}

export interface ActionError {
  /** An error code. The screen shows the text with this key: the feature's key, ".error." and this code. */
  message: string;
  apiError?: unknown;
}

export const timeoutError = {
  message: 'Request Expired',
  name: 'requestExpired',
  code: 'timeOut',
  status: 110,
  app: true,
} as const;

export const isApiError = (error: unknown): error is ApiError =>
  typeof error === 'object' && error !== null && 'response' in error && 'request' in error;

/** The request was not sent, because there was no valid session. */
export class SessionError extends Error {
  constructor() {
    super('Unable to refresh session');
  }
}

/** The service reported success, but its answer lacks what the call promises. */
export class UnusableAnswerError extends Error {
  constructor() {
    super('The answer is not what the call promises');
  }
}

/** The service could not be reached, so it is unknown whether the session can be renewed. */
export class UnreachableError extends Error {}

/** The status, also of an answer that isn't JSON. 0 if there was no answer. */
export const statusOf = ({ response, status = response?.status ?? 0 }: FailedResponse): number => status;

export const isUnauthorized = (response: FailedResponse): boolean => statusOf(response) === 401;

/**
 * These say nothing about the request itself. They are about the session (401), the number of requests (429), or a service
 * that a gateway finds down, busy or silent (502 to 504).
 */
const NOT_ABOUT_THE_REQUEST = [401, 429, 502, 503, 504];

/** True if the service neither accepted nor refused the request: there was no valid session, no network, or no answer. */
export const isUnanswered = (error: unknown): boolean => {
  if (!isApiError(error)) return error instanceof SessionError;
  const { code, parseError, status } = error.response;
  if (NOT_ABOUT_THE_REQUEST.includes(statusOf(error.response))) return true;
  return code === timeoutError.code || (status === undefined && parseError === undefined);
};

/** The service has refused the request itself. Also false if nothing was sent because the device's storage failed. */
export const isRefusal = (error: unknown): error is ApiError => isApiError(error) && !isUnanswered(error);

export const isGone = ({ status = 0 }: FailedResponse): boolean => [404, 410].includes(status);

/** Treats a record that no longer exists as deleted: an earlier attempt or another device has deleted it. */
export const ensureGone = async (deletion: Promise<unknown>): Promise<void> => {
  try {
    await deletion;
  } catch (error) {
    if (!isApiError(error) || !isGone(error.response)) throw error;
  }
};

/** Every feature has its own text for a timeout. Any other failure shows the text of the given code. */
export const generateAPIError = (error: unknown, code: string): ActionError => {
  const response = (error as Partial<ApiError> | null | undefined)?.response;
  return { message: response?.code === timeoutError.code ? timeoutError.code : code, apiError: error };
};

/** The name of the field that carries the original error beside the code. Failures with an `apiError` aren't reported twice. */
type CauseField = 'apiError' | 'storageError' | 'loadError' | 'error';

/** Rejects with the given code when the work fails, so that the screen finds the text of its own feature. */
export const withErrorCode = async <Result>(
  message: string,
  work: () => Result | Promise<Result>,
  causeField: CauseField = 'apiError',
): Promise<Result> => {
  try {
    return await work();
  } catch (cause) {
    throw { message, [causeField]: cause };
  }
};

/** The same for requests whose screens have a text of their own for timeouts. */
export const withApiErrorCode = async <Result>(code: string, work: () => Result | Promise<Result>): Promise<Result> => {
  try {
    return await work();
  } catch (error) {
    throw generateAPIError(error, code);
  }
};

/** The code of a failure, or the failure itself when it has none. */
export const errorCode = (error: unknown): unknown => (error as Partial<ActionError> | null | undefined)?.message || error;
