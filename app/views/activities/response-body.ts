import { isApiError } from 'app/services/http-errors';

/** What the service said of a failure. */
export const responseBody = (error?: { apiError?: unknown }): object | undefined => {
  const body = isApiError(error?.apiError) ? error.apiError.response.body : undefined;
  return typeof body === 'object' && body !== null ? body : undefined;
};
