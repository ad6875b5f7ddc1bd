import { API_AUTH_PREFIX } from 'app/config/environments';
import { getBoundStore, readState } from 'app/config/store-access';
import { getOwnToken } from 'app/utils/own-session';
import { SessionError, UnreachableError } from './http-errors';
import { checkSession } from './session-check';

export interface ClientState {
  app?: { online?: boolean; environment?: string };
  nativeNav?: { root?: string };
  settings?: { user?: { isOfflineModeEnabled?: boolean } };
  user?: {
    id?: string | number;
    token?: string | null;
    masquerade?: unknown;
    masqueradeToken?: string | null;
    sessionRefreshDate?: unknown;
  };
}

export const readClientState = (): ClientState => readState<ClientState>() ?? {};

export const userToken = (): string => readClientState().user?.token ?? '';

export const deviceToken = (): string => getOwnToken(readClientState().user ?? {});

export const ensureSession = async (refusedToken?: string): Promise<void> => {
  const { nativeNav, user } = readClientState();
  // The renewal was refused, and the login screen asks for the password. Later requests must not try the stored one again.
  if (nativeNav?.root === 'login' && user?.id && user.token === null) throw new SessionError();
  try {
    await checkSession(refusedToken);
  } catch (error) {
    // Users don't have to sign in again just because the network is missing.
    if (!(error instanceof UnreachableError) && readClientState().nativeNav?.root !== 'login') {
      const action = { type: 'SET_NAV_ROOT_SUB_ROUTE', root: 'login', subRoute: 'LoginBlocked' };
      getBoundStore()?.dispatch(action as never);
    }
    throw new SessionError();
  }
};

const hasHeader = (headers: Record<string, string>, name: string): boolean =>
  Object.keys(headers).some((key) => key.toLowerCase() === name);

export const without = (headers: Record<string, string>, name: string): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([key]) => key.toLowerCase() !== name));

/** Adds the token, unless the caller has set its own. Read the token last: the session check may just have renewed it. */
export const authorized = (headers: Record<string, string> = {}, token: string): Record<string, string> =>
  hasHeader(headers, 'authorization') ? headers : { Authorization: `${API_AUTH_PREFIX}${token}`, ...headers };
