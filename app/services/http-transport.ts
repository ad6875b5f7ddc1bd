import { API_TIMEOUT } from 'app/config/environments';
import { isBrowser } from 'app/platform/platform-name';
import { timeoutError, type ApiError, type FailedResponse } from './http-errors';
import { readClientState, without } from './http-session';
import { reportFailure } from './report-request';

export type RequestInitFields = Record<string, unknown> & {
  method: string;
  headers?: Record<string, string>;
  /** In ms. The default timeout applies for 0 and for anything that isn't a number. */
  timeout?: number | string;
  /** False returns the platform's response unparsed, whatever its status. */
  __parseJSON?: boolean;
  /** Accepts a success without a body; its body is then null. */
  mayBeEmpty?: boolean;
};

/** Resolves to the response itself if `parse` is false, otherwise to the parsed JSON of a success. Throws in all other cases. */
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

/** The timeout covers the whole answer, so that one that stops halfway doesn't leave the screen waiting. */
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
  // Browsers set the Origin header themselves, and don't accept it from a page.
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
