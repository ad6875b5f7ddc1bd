import { useEffect, useState } from 'react';
import type { FunctionComponent } from 'react';
import { firstScreenShown } from 'app/platform/first-screen';
import { Spinner } from 'app/components/library/spinner';
import { ScreenBoundary, ScreenFailure } from './screen-failure';

type Screen = FunctionComponent<object>;

interface LazyScreenType extends Screen {
  /** Loads the code ahead of time. A failure appears only when the screen is opened. */
  preload: () => Promise<void>;
}

const SPINNER_DELAY = 300;

/** Most screens load at once, so the spinner waits. A brief flash would only distract. */
const LateSpinner = () => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);
  return isLate ? <Spinner /> : null;
};

/**
 * A screen whose code loads when it is first shown. In the browser that may fail without a connection, so the user can try
 * again.
 */
export const lazyScreen = (load: () => Promise<FunctionComponent<never>>): LazyScreenType => {
  let loaded: Screen | undefined;
  const fetchCode = async () => {
    loaded = (await load()) as unknown as Screen;
  };
  const LazyScreen = (props: object) => {
    const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(loaded ? 'loaded' : 'loading');
    useEffect(() => {
      if (state !== 'loading') {
        firstScreenShown();
        return undefined;
      }
      let isShown = true;
      fetchCode().then(
        () => {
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
    return state === 'failed' ? <ScreenFailure onRetry={() => setState('loading')} /> : <LateSpinner />;
  };
  LazyScreen.preload = () => fetchCode().catch(() => undefined);
  return LazyScreen;
};
