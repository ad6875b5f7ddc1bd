import { View } from 'react-native';
import type { WebViewProps } from './web-view.types';

const frameStyle = { border: 0, width: '100%', height: '100%' } as const;

export const WebView = ({ uri, title, onLoadEnd, allowsFullScreen = false, style }: WebViewProps) => (
  <View style={[{ flex: 1 }, style]}>
    <iframe
      allow={allowsFullScreen ? 'fullscreen' : undefined}
      onLoad={onLoadEnd}
      referrerPolicy="strict-origin-when-cross-origin"
      src={/^(https?|blob|data):/i.test(uri) ? uri : undefined}
      style={frameStyle}
      title={title}
    />
  </View>
);
