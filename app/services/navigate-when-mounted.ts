import { bindContext } from 'app/config/async-context';
import { getRootNavRef, navigate } from './navigation-ref';
import type { Navigate } from './navigation-ref';

/** Opens a screen as soon as its navigation root is mounted. That may happen a moment after the root was requested. */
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
