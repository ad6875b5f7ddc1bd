import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './web-view.types';

/** Shows one web page or document inside a screen. */
export const WebView = ({ uri, title, onLoadEnd, allowsFullScreen = false, style }: WebViewProps) => (
  <NativeWebView
    accessibilityLabel={title}
    allowsFullscreenVideo={allowsFullScreen}
    domStorageEnabled
    javaScriptEnabled
    onLoadEnd={onLoadEnd}
    source={{ uri }}
    style={style}
  />
);
