import type { Translate } from 'app/i18n/formatter';

export const NO_SSO_USER_ACCOUNT_LINKED_KEY = 'noSSOUserAccountLinked';
export const GET_PROFILE_FAILED = 'getProfileFailed';

export interface ErrorBody {
  message?: string | null;
  errors?: ({ message?: string | null } | null)[] | null;
}

/** Returns `null` if the service lists no errors. */
export const extractErrorMessages = (body?: ErrorBody | null): (string | null | undefined)[] | null => {
  const errors = body?.errors ?? [];
  return errors.length > 0 ? errors.map((error) => error?.message) : null;
};

/** True if the identity provider knows the person, but the organisation doesn't. */
export const isSSONoUserAccountLinkedError = (body?: ErrorBody | null): boolean => {
  const text = extractErrorMessages(body)?.join(',').toLowerCase() ?? '';
  return (
    text.includes('unsuccessful response code from sso/link') &&
    text.includes('responsecode: -8') &&
    (text.includes('google') || text.includes('apple'))
  );
};

export interface SignInFailure {
  message: unknown;
  skipSentry: boolean;
}

export const DEFAULT_ERROR = { errorCode: 'defaultError' };

/** Returns the message for a refused sign-in, and whether to leave it out of the error reports. */
export const explainRefusal = (failure: { noUserId?: boolean; body?: ErrorBody | null } | undefined): SignInFailure => {
  if (failure?.noUserId) return { message: { errorCode: 'noUserId' }, skipSentry: true };
  const body = failure?.body;
  if (isSSONoUserAccountLinkedError(body)) return { message: NO_SSO_USER_ACCOUNT_LINKED_KEY, skipSentry: true };
  const message = body?.message === 'Invalid request' ? body.errors?.find((error) => error?.message)?.message : body?.message;
  return { message: message || DEFAULT_ERROR, skipSentry: false };
};

/** Failures that only consist of a code. */
const CODES = new Set<unknown>([NO_SSO_USER_ACCOUNT_LINKED_KEY, GET_PROFILE_FAILED, 'refreshSessionFailed']);

/** There is nothing to tell. */
export const UNABLE_TO_LOGIN = 'unableToLogin';

interface LoginError {
  message?: unknown;
  errorCode?: string;
  apiError?: { errorDesc?: string };
}

/** Without `translate`, known codes are returned unchanged, for callers that look up the text themselves. */
export const getLoginErrorMessage = (error: unknown, translate?: Translate): string => {
  const textOf = (code: string) => (translate ? translate(`login.error.${code}`) : code);
  if (typeof error === 'string') return CODES.has(error) ? textOf(error) : error;
  const { message, errorCode, apiError } = (error ?? {}) as LoginError;
  // The message can be an object that contains the code.
  if (message) return getLoginErrorMessage(message, translate);
  if (errorCode) return textOf(errorCode);
  return apiError?.errorDesc ?? UNABLE_TO_LOGIN;
};
