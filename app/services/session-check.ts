type SessionCheck = (refusedToken?: string) => Promise<unknown>;

let check: SessionCheck = () => Promise.resolve();

/** The state tree owns sessions and stands above the services, so it hands its check down once at start. */
export const setSessionCheck = (sessionCheck: SessionCheck): void => {
  check = sessionCheck;
};

/** Settles when the session may be used for a request, after a renewal where one is due. A service may have refused its token. */
export const checkSession = (refusedToken?: string): Promise<unknown> => check(refusedToken);
