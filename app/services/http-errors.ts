export const ErrorTypes = {
  VALIDATION_ERROR: 'VALIDATION',
  API_ERROR: 'API_ERROR',
  GENERIC_ERROR: 'GENERIC_ERROR',
  UNKNOWN_ERROR: 'UNKNOWN',
} as const;

export type ErrorType = (typeof ErrorTypes)[keyof typeof ErrorTypes];

/** What a failed request says about itself; its Authorization header is left out. */
export interface RequestDescription {
  method: string;
  url: string;
  headers: Record<string, string>;
}

/** The server's refusal, an answer that is no JSON, a time-out, or the platform's own error. */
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
  /** Set on a late write when its service would treat any other the same. */
  isForAll?: boolean;
}

export interface ActionError {
  /** The screen shows the text of its feature's key, ".error." and this code. */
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

/** The request was not sent, since the session could not be used. */
export class SessionError extends Error {
  constructor() {
    super('Unable to refresh session');
  }
}

/** The service answered with success, and without what the call promises. */
export class UnusableAnswerError extends Error {
  constructor() {
    super('The answer is not what the call promises');
  }
}

/** Whether the session may be renewed is open: the service could not be reached. */
export class UnreachableError extends Error {}

/** 0 without an answer. An answer that is no JSON has its status too. */
export const statusOf = ({ response, status = response?.status ?? 0 }: FailedResponse): number => status;

export const isUnauthorized = (response: FailedResponse): boolean => statusOf(response) === 401;

/** These are about the session, the number of requests, or a service that a gateway finds down, busy or silent. */
const NOT_ABOUT_THE_REQUEST = [401, 429, 502, 503, 504];

/** Nobody has said yes or no: there was no valid session, no network, or one that led nowhere. */
export const isUnanswered = (error: unknown): boolean => {
  if (!isApiError(error)) return error instanceof SessionError;
  const { code, parseError, status } = error.response;
  if (NOT_ABOUT_THE_REQUEST.includes(statusOf(error.response))) return true;
  return code === timeoutError.code || (status === undefined && parseError === undefined);
};

export const isGone = ({ status = 0 }: FailedResponse): boolean => [404, 410].includes(status);

/** What isn't there any more counts as deleted: an earlier attempt or another device has done it. */
export const ensureGone = async (deletion: Promise<unknown>): Promise<void> => {
  try {
    await deletion;
  } catch (error) {
    if (!isApiError(error) || !isGone(error.response)) throw error;
  }
};

/** A time-out has a text of its own in every feature; any other failure shows the given code. */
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

/** The code of a failure, or the failure itself when it has none. */
export const errorCode = (error: unknown): unknown => (error as Partial<ActionError> | null | undefined)?.message || error;
