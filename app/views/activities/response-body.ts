import { isApiError } from 'app/services/http-errors';

/** The body of the service's error response. */
export const responseBody = (error?: { apiError?: unknown }): object | undefined => {
  const body = isApiError(error?.apiError) ? error.apiError.response.body : undefined;
  return typeof body === 'object' && body !== null ? body : undefined;
};
