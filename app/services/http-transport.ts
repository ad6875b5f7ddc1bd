import { API_TIMEOUT } from 'app/config/environments';
import { isBrowser } from 'app/platform/platform-name';
import { timeoutError, type ApiError, type FailedResponse } from './http-errors';
import { readClientState, without } from './http-session';
import { reportFailure } from './report-request';

export type RequestInitFields = Record<string, unknown> & {
  method: string;
  headers?: Record<string, string>;
  /** In ms; anything that is no number, and 0, means the common time-out. */
  timeout?: number | string;
  /** False hands over the platform's response unparsed, whatever its status. */
  __parseJSON?: boolean;
  /** Accepts a success without a body; its body is then null. */
  mayBeEmpty?: boolean;
};

/** Resolves with the answer as it is, or parsed when it is a success in JSON; anything else is thrown. */
const readAnswer = async (response: Response, parse = true, mayBeEmpty = false): Promise<unknown> => {
  if (!parse) return response;
  const { headers, status, statusText, url } = response;
  const isSuccess = status >= 200 && status <= 299;
  let body: unknown;
  try {
    const text = await response.text();
    body = mayBeEmpty && isSuccess && text === '' ? null : JSON.parse(text);
  } catch (parseError) {
    throw { parseError, response } satisfies FailedResponse;
  }
  if (isSuccess) return { headers, body };
  const { message } = response as { message?: string };
  throw { statusText, headers, message, status, url, body } satisfies FailedResponse;
};

/** The timer covers the whole answer: one that stops in the middle must not leave the screen waiting. */
export const withTimeout = <Result>(work: Promise<Result>, threshold: number): Promise<Result> => {
  const timeoutStart = new Date();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      const timeoutEnd = new Date();
      const timeElapsed = timeoutEnd.getTime() - timeoutStart.getTime();
      reject({ ...timeoutError, __timeoutInfo: { threshold, timeElapsed, timeoutStart, timeoutEnd } });
    }, threshold);
  });
  return Promise.race([work, expiry]).finally(() => clearTimeout(timer));
};

export const send = async (
  url: string,
  { __parseJSON, mayBeEmpty, timeout, ...init }: RequestInitFields,
  requestBody: unknown,
): Promise<unknown> => {
  // Browsers name the origin themselves and refuse a page that tries.
  const headers = isBrowser ? without(init.headers ?? {}, 'origin') : (init.headers ?? {});
  const request = async (): Promise<unknown> =>
    readAnswer(await fetch(url, { ...init, headers, credentials: 'omit' }), __parseJSON, mayBeEmpty);
  try {
    return await withTimeout(request(), Number(timeout) || API_TIMEOUT);
  } catch (response) {
    const error: ApiError = {
      request: { method: init.method, url, headers: without(headers, 'authorization') },
      requestBody,
      response: response as FailedResponse,
    };
    const { app, user } = readClientState();
    reportFailure(error, { environment: app?.environment, sessionRefreshDate: user?.sessionRefreshDate });
    throw error;
  }
};
