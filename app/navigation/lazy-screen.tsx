import { useEffect, useState } from 'react';
import type { FunctionComponent } from 'react';
import { Spinner } from 'app/components/library/spinner';
import { ScreenBoundary, ScreenFailure } from './screen-failure';

type Screen = FunctionComponent<object>;

/**
 * A screen whose code loads when it first shows. Without a connection the browser may fail to get it, so the user
 * can try again.
 */
export const lazyScreen = (load: () => Promise<FunctionComponent<never>>): Screen => {
  let loaded: Screen | undefined;
  const LazyScreen = (props: object) => {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(loaded ? 'loaded' : 'loading');
    useEffect(() => {
      if (state !== 'loading') return undefined;
      let isShown = true;
      load().then(
        (component) => {
          loaded = component as unknown as Screen;
          if (isShown) setState('loaded');
        },
        () => {
          if (isShown) setState('failed');
        },
      );
      return () => {
        isShown = false;
      };
    }, [state]);
    if (loaded) {
      const Loaded = loaded;
      return (
        <ScreenBoundary>
          <Loaded {...props} />
        </ScreenBoundary>
      );
    }
    return state === 'failed' ? <ScreenFailure onRetry={() => setState('loading')} /> : <Spinner />;
  };
  return LazyScreen;
};
