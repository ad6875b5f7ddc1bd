import { useState } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { WebView } from 'app/platform/web-view';
import { Spinner } from './spinner';

/** An external page that fills the screen, with a spinner while it loads. */
export const WebPage = (props: ComponentProps<typeof WebView>) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <>
      {isLoaded ? null : <Spinner size="small" style={styles.spinner} />}
      <WebView {...props} onLoadEnd={() => setIsLoaded(true)} />
    </>
  );
};

const styles = StyleSheet.create({ spinner: { flex: 0, paddingVertical: 16 } });
