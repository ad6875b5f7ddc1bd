/*
 * Turns a failed request into one error report, unless the filters exclude it. The group from
 * `getUrlPart` decides whether a report is made and also appears in its message.
 */
import { captureApiError, getUrlPart, includeHttpClientError } from './error-reporting';
import type { ApiError } from './http-errors';
import { headerRecord } from './mask-event';

/** Reports a failed request, without its query, which may contain a session token. */
export const reportFailure = (
  { request, requestBody, response }: ApiError,
  { environment, sessionRefreshDate }: { environment?: string; sessionRefreshDate?: unknown },
): void => {
  const url = request.url.split('?')[0] ?? '';
  const urlPart = getUrlPart(url);
  // Without a status the failure counts as 110, the status under which `URL_TO_SKIP` lists
  // `notifications/history`.
  const status = String(response.status ?? 110);
  if (!includeHttpClientError(urlPart, status, request.method)) return;
  // The body may be `null` or lack a code. Then the message leaves the code out and the tag says
  // `nocode`.
  const code = (response.body as { code?: string } | null | undefined)?.code;
  const message = [
    `[API] ${request.method} ${status}: ${urlPart} `,
    code ? ` Code: ${code}` : '',
    response.message ? `, ${response.message}` : '',
  ].join('');
  captureApiError(message, {
    logger: 'http-client',
    level: 'error',
    tags: { status, errorCode: code ?? 'nocode' },
    extra: {
      timeoutInfo: response.__timeoutInfo,
      app: { environment },
      url,
      method: request.method,
      sessionRefreshDate,
      requestHeader: request.headers,
      requestBody,
      responseHeader: headerRecord(response.headers),
      responseBody: response.body ?? {},
      statusText: response.statusText,
      status,
    },
  });
};
