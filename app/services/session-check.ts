type SessionCheck = (refusedToken?: string) => Promise<unknown>;

let check: SessionCheck = () => Promise.resolve();

/** Sessions belong to `app/state/`, which services can't import. So it passes its check down once at start. */
export const setSessionCheck = (sessionCheck: SessionCheck): void => {
  check = sessionCheck;
};

/**
 * Resolves once the session can be used, after renewing it if necessary. `refusedToken` is a token that a service has
 * refused.
 */
export const checkSession = (refusedToken?: string): Promise<unknown> => check(refusedToken);
