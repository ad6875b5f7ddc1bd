/*
 * Runs a local HTTP server that answers service calls from state in memory, and can also serve a
 * web build, push streams and control calls for tests. Each request goes through handle, which
 * tries preflights, control calls, push streams and static files before the service routes. One
 * state variable is shared by all requests and replaced on a reset, so code must read it when
 * needed and not keep a copy. Errors become answers in refusal, and queued pushes are handed to
 * the gateway after each service or control answer.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';

import { Control, type LoggedCall } from './http/control';
import { asFields } from './http/fields';
import { PushGateway } from './http/push-gateway';
import { Answer, findRoute, type MemberCall } from './http/router';
import { ServiceError } from './http/service-error';
import { staticFiles } from './http/static-files';
import { routes, servicePrefixes } from './routes';
import { sendPush } from './state/push';
import { memberOfToken } from './state/sessions';
import { createState, type ServiceState } from './state/service-state';

export interface ServerOptions {
  /** Uses a free port if unset. */
  port?: number;
  /** Enables the calls under /__control for tests. */
  control?: boolean;
  /** The folder of a web build to serve from the same origin. */
  staticFolder?: string;
  /** How many sessions a member may have at once. A new sign-in ends the oldest. */
  sessionsPerMember?: number;
  /** Called for requests to unknown service URLs. */
  report?: (line: string) => void;
}

export interface RunningServer {
  port: number;
  origin: string;
  close: () => Promise<void>;
}

/**
 * Browsers check these before sending a call from another origin. A custom header that isn't
 * listed here makes the browser block the call.
 */
const CORS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE, OPTIONS',
  'Access-Control-Allow-Headers': 'authorization, content-type, accept, devicetoken, sessiontoken, x-amz-tagging',
  'Access-Control-Max-Age': '600',
};
const LARGEST_BODY = 25_000_000;

/**
 * Counts while reading, so a body over the limit is refused before the rest is held in memory.
 * Exactly 25,000,000 bytes still pass.
 */
const readBytes = async (request: IncomingMessage): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size > LARGEST_BODY) throw new ServiceError(413, 'The request is too large');
    chunks.push(chunk);
  }
  return Buffer.concat(chunks);
};

/**
 * A symbol can't result from JSON.parse, so it differs from every real body, including null. An
 * empty body is not an error and gives undefined.
 */
const NOT_JSON = Symbol('not JSON');
const parse = (bytes: Buffer): unknown => {
  if (bytes.length === 0) return undefined;
  try {
    return JSON.parse(bytes.toString('utf8')) as unknown;
  } catch {
    return NOT_JSON;
  }
};

/**
 * An Answer brings its own status, type and headers, and the status argument is then ignored.
 * Other values are sent as JSON, with {} for null or undefined.
 */
const send = (response: ServerResponse, status: number, body: unknown): number => {
  const answer = body instanceof Answer ? body : new Answer(JSON.stringify(body ?? {}), 'application/json; charset=utf-8', status);
  response.writeHead(answer.status, {
    ...CORS,
    'Content-Type': answer.type,
    'Cache-Control': 'no-store',
    ...answer.headers,
  });
  response.end(answer.content);
  return answer.status;
};

export const startServer = async (options: ServerOptions = {}): Promise<RunningServer> => {
  const { control: withControl = false, staticFolder, sessionsPerMember = 1, report = console.warn } = options;
  const control = new Control();
  const gateway = new PushGateway();
  const newState = (overlay?: unknown): ServiceState => createState({ sessionsPerMember, overlay });
  let state = newState();
  const serveFile = staticFolder ? staticFiles(staticFolder) : undefined;
  // Holds the delays still running, so that close can cancel them and they don't keep the process
  // alive.
  const timers = new Set<NodeJS.Timeout>();
  const wait = (milliseconds: number) =>
    new Promise<void>((resolve) => {
      const timer = setTimeout(() => {
        timers.delete(timer);
        resolve();
      }, milliseconds);
      timers.add(timer);
    });

  const answerControl = (method: string, path: string, body: unknown): unknown => {
    switch (`${method} ${path.slice('/__control/'.length)}`) {
      case 'POST reset':
        // The given seed is merged into a new state, and the old state is dropped as a whole.
        state = newState(asFields(body).seed);
        control.reset();
        return {};
      case 'POST faults':
        control.addFaults(body);
        return {};
      case 'POST approve-connections':
        // Here, only tests approve parents' requests, through this call.
        for (const connection of state.connections) connection.isApproved = true;
        return {};
      case 'POST push':
        return sendPush(state, asFields(body));
      case 'GET log':
        return control.log;
      case 'GET state':
        return state;
      default:
        throw new ServiceError(404, `No control call ${method} ${path}`);
    }
  };

  // The order of checks decides the error: an unknown address gives 404 even without a session,
  // and an invalid session gives 401 even if the body isn't JSON.
  const answerService = (request: IncomingMessage, url: URL, bytes: Buffer, body: unknown): unknown => {
    const method = request.method ?? 'GET';
    const found = findRoute(routes, method, url.pathname);
    if (!found) {
      report(`404 ${method} ${url.pathname}: no service has this address`);
      throw new ServiceError(404, `No service answers ${method} ${url.pathname}`, 'C404');
    }
    const call = {
      params: found.params,
      query: url.searchParams,
      headers: request.headers,
      body: body === NOT_JSON ? undefined : body,
      bytes,
      origin: url.origin,
      state,
    };
    // Open routes run without a member despite the cast, so they must not read it. They also
    // accept bodies that aren't JSON, through bytes.
    if (found.route.open) return found.route.answer(call as MemberCall);
    const member = memberOfToken(state, request.headers.authorization);
    if (!member) throw new ServiceError(401, 'Your session is not valid');
    if (body === NOT_JSON) throw new ServiceError(400, 'The request is not valid JSON');
    return found.route.answer({ ...call, member });
  };

  const handle = async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const method = request.method ?? 'GET';
    const url = new URL(request.url ?? '/', `http://${request.headers.host ?? '127.0.0.1'}`);
    const path = url.pathname;

    // Answered before faults are taken, so a browser's preflight doesn't use up a fault meant for
    // the real call.
    if (method === 'OPTIONS') {
      response.writeHead(204, CORS).end();
      return;
    }
    if (withControl && path.startsWith('/__control/')) {
      send(response, 200, answerControl(method, path, parse(await readBytes(request))));
      gateway.deliver(state.pushes);
      return;
    }
    if (path.startsWith('/push/')) {
      gateway.listen(decodeURIComponent(path.slice('/push/'.length)), response);
      gateway.deliver(state.pushes);
      return;
    }

    // The added slash keeps similar names apart: with the prefix /esb, /esb/persons is a service
    // but /esbx isn't.
    const isService = servicePrefixes.some((prefix) => path === prefix || path.startsWith(`${prefix}/`));
    const fault = control.takeFault(method, path);
    if (!isService && !fault && (await serveFile?.(request, response, path))) return;

    const query = Object.fromEntries(url.searchParams);
    // Logged before the body is read, so the log follows the order of arrival. The body and status
    // are filled in later on the same object.
    const entry: LoggedCall = { at: Date.now(), method, path, query, headers: request.headers, body: null, status: 0 };
    if (withControl) control.log.push(entry);
    const bytes = await readBytes(request);
    const parsed = parse(bytes);
    entry.body = parsed === NOT_JSON ? { bytes: bytes.length } : (parsed ?? null);

    let status = 200;
    let answer: unknown;
    // A drop or a set status replaces the service call, so the state doesn't change. A fault with
    // only a delay still runs the service.
    if (fault?.drop || fault?.status !== undefined) {
      status = fault.status ?? 0;
      const isPage = typeof fault.body === 'string';
      const content = isPage ? (fault.body as string) : JSON.stringify(fault.body);
      answer = new Answer(content, `${isPage ? 'text/html' : 'application/json'}; charset=utf-8`, status, fault.headers);
      await wait(fault.delayMs);
    } else {
      // A delayed file waits before it is served, since serveFile writes the response itself. A
      // service call waits after its answer is ready, so its change to the state is already
      // visible to other requests.
      const isLateFile = !isService && fault !== undefined;
      if (isLateFile) await wait(fault.delayMs);
      if (isLateFile && (await serveFile?.(request, response, path))) return;
      try {
        answer = await answerService(request, url, bytes, parsed);
      } catch (error) {
        ({ status, answer } = refusal(error, report));
      }
      if (fault && !isLateFile) await wait(fault.delayMs);
    }
    // Leaves before the status is set, so the logged call keeps status 0.
    if (fault?.drop) {
      request.socket.destroy();
      return;
    }
    entry.status = answer instanceof Answer ? answer.status : status;
    send(response, status, answer);
    gateway.deliver(state.pushes);
  };

  const server = createServer((request, response) => {
    handle(request, response).catch((error: unknown) => {
      const { status, answer } = refusal(error, report);
      // Once headers are out, a second answer can't be sent, so the connection is cut instead.
      if (response.headersSent) response.destroy();
      else send(response, status, answer);
    });
  });
  // When a reused connection is cut, browsers silently repeat the request, so a test wouldn't notice the dropped call.
  if (withControl) server.maxRequestsPerSocket = 1;
  // Rejects if the server can't listen, for example because the port is taken. Port 0 lets the
  // system choose, so the real port is read afterwards.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port ?? 0, '127.0.0.1', resolve);
  });
  const { port } = server.address() as AddressInfo;

  return {
    port,
    origin: `http://127.0.0.1:${port}`,
    close: () =>
      new Promise((resolve) => {
        // A cancelled wait never resolves, so its request stays unanswered until its connection is
        // closed below.
        timers.forEach(clearTimeout);
        server.close(() => resolve());
        // Without this, close would wait for connections that stay open, such as push streams.
        server.closeAllConnections();
      }),
  };
};

/**
 * A ServiceError is an expected refusal and keeps its status and body. Anything else is reported
 * with its stack, while the client gets only a general 500.
 */
const refusal = (error: unknown, report: (line: string) => void): { status: number; answer: unknown } => {
  if (error instanceof ServiceError) return { status: error.status, answer: error.body };
  report(`500: ${error instanceof Error ? (error.stack ?? error.message) : String(error)}`);
  return { status: 500, answer: new ServiceError(500, 'Internal error').body };
};
