/*
 * Shows either an HTML document or a page by its address in the native web view, depending on
 * whether the props contain `html`. Both kinds share the title, the load callback and the message
 * handling.
 */
import { View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './web-view.types';

const transparent = { backgroundColor: 'transparent' } as const;
const originOf = (address: string): string => /^[a-z]+:\/\/[^/?#]+/i.exec(address)?.[0] ?? '';

/** Shows a web page or an HTML document inside a screen. */
export const WebView = (props: WebViewProps) => {
  const { title, onLoadEnd, onMessage, style } = props;
  const common = {
    accessibilityLabel: title,
    domStorageEnabled: true,
    javaScriptEnabled: true,
    onLoadEnd,
    onMessage:
      onMessage &&
      (({ nativeEvent }: { nativeEvent: { data: string; url: string } }) => onMessage(nativeEvent.data, originOf(nativeEvent.url))),
  };
  if ('html' in props) {
    // The wrapper is what keeps touches away from the drawing, so `style` goes to it while the web
    // view itself only becomes transparent.
    return (
      <View pointerEvents="none" style={style}>
        <NativeWebView {...common} originWhitelist={['*']} scrollEnabled={false} source={{ html: props.html }} style={transparent} />
      </View>
    );
  }
  return (
    <NativeWebView
      {...common}
      allowsFullscreenVideo={props.allowsFullScreen ?? false}
      injectedJavaScript={props.script}
      sharedCookiesEnabled={props.sharesCookies ?? false}
      source={{ uri: props.uri, headers: props.referrer ? { Referer: props.referrer } : undefined }}
      style={style}
    />
  );
};
