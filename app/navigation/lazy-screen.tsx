import { useEffect, useState } from 'react';
import type { FunctionComponent } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { Spinner } from 'app/components/library/spinner';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';

type Screen = FunctionComponent<object>;

const NotLoaded = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  const { BACKGROUND } = useAppTheme();
  return (
    <View style={[styles.fill, { backgroundColor: BACKGROUND }]}>
      <AppText size="large">{translate('app.error.timeOut')}</AppText>
      <Button label={translate('global.tryAgain')} onPress={onRetry} />
    </View>
  );
};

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
      return <Loaded {...props} />;
    }
    return state === 'failed' ? <NotLoaded onRetry={() => setState('loading')} /> : <Spinner />;
  };
  return LazyScreen;
};

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 24 },
});
