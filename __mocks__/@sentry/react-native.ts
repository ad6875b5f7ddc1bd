/** The real client starts timers when it loads, and would keep every test run open. */
export const reactNavigationIntegration = () => ({ registerNavigationContainer: () => undefined });
export const TouchEventBoundary = ({ children }: { children?: unknown }) => children;
export const init = () => undefined;
export const addBreadcrumb = () => undefined;
export const captureException = () => undefined;
export const captureMessage = () => undefined;
export const setTag = () => undefined;
export const setUser = () => undefined;
export const withScope = () => undefined;
