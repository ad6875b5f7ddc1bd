import type { IncomingHttpHeaders } from 'node:http';

import type { Member } from '../seed/members';
import type { ServiceState } from '../state/service-state';
import { asFields, type Fields } from './fields';

type ParameterNames<Path extends string> = Path extends `${string}:${infer Rest}`
  ? Rest extends `${infer Name}/${infer Tail}`
    ? Name | ParameterNames<Tail>
    : Rest
  : never;

export interface Call<Names extends string = string> {
  params: Readonly<Record<Names, string>>;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** The request's parsed JSON, regardless of its content type. */
  body: unknown;
  bytes: Buffer;
  /** The origin that the client used, for URLs in responses. */
  origin: string;
  state: ServiceState;
}

/** A call with a valid token. */
export interface MemberCall<Names extends string = string> extends Call<Names> {
  member: Member;
}

/** A response that isn't JSON or has a status other than 200. */
export class Answer {
  constructor(
    readonly content: string | Buffer,
    readonly type: string,
    readonly status = 200,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

export const page = (title: string, content = ''): Answer =>
  new Answer(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">` +
      `<title>${escapeHtml(title)}</title><body style="font:1rem system-ui;margin:2rem"><h1>${escapeHtml(title)}</h1>${content}</body></html>`,
    'text/html; charset=utf-8',
  );

export const escapeHtml = (text: string): string => text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export interface Route {
  method: Method;
  pattern: RegExp;
  names: readonly string[];
  /** Whether the call works without a token. */
  open: boolean;
  answer: (call: MemberCall) => unknown;
}

const compile = (path: string): Pick<Route, 'pattern' | 'names'> => ({
  names: [...path.matchAll(/:(\w+)/g)].map((match) => match[1] ?? ''),
  pattern: new RegExp(`^${path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:\w+/g, '([^/]+)')}/?$`),
});

/** A call that requires a signed-in member. ":name" in the path becomes a parameter. */
export const route = <Path extends string>(
  method: Method,
  path: Path,
  answer: (call: MemberCall<ParameterNames<Path>>) => unknown,
): Route => ({ method, ...compile(path), open: false, answer: answer as Route['answer'] });

/** A call that needs no token. */
export const openRoute = <Path extends string>(
  method: Method,
  path: Path,
  answer: (call: Call<ParameterNames<Path>>) => unknown,
): Route => ({ method, ...compile(path), open: true, answer: answer as Route['answer'] });

/** Matches every path below the given one. The remaining path is the parameter "rest". */
export const openRouteBelow = (method: Method, path: string, answer: (call: Call<'rest'>) => unknown): Route => ({
  method,
  names: ['rest'],
  pattern: new RegExp(`^${path}/(.*)$`),
  open: true,
  answer: answer as Route['answer'],
});

const decode = (part: string): string => {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
};

export const findRoute = (
  routes: readonly Route[],
  method: string,
  path: string,
): { route: Route; params: Record<string, string> } | undefined => {
  for (const candidate of routes) {
    const match = candidate.method === method ? candidate.pattern.exec(path) : null;
    if (match) {
      const params = Object.fromEntries(candidate.names.map((name, index) => [name, decode(match[index + 1] ?? '')]));
      return { route: candidate, params };
    }
  }
  return undefined;
};

export const bodyOf = (call: { body: unknown }): Fields => asFields(call.body);
