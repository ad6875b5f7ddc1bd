import { bindContext } from 'app/config/async-context';
import { getRootNavRef, navigate } from './navigation-ref';
import type { Navigate } from './navigation-ref';

/** Opens a route of a root that was only just asked for and is drawn a moment later. */
export const navigateWhenMounted: Navigate = (name, ...params) => {
  const container = getRootNavRef();
  const isMounted = (): boolean => container?.getRootState()?.routeNames?.includes(name) ?? false;
  if (!container || isMounted()) {
    navigate(name, ...params);
    return;
  }
  const stopListening = container.addListener(
    'state',
    bindContext(() => {
      if (!isMounted()) return;
      stopListening();
      navigate(name, ...params);
    }),
  );
};
