import type { StyleProp, ViewStyle } from 'react-native';

interface CommonWebViewProps {
  /** Read out by screen readers. */
  title: string;
  onLoadEnd?: () => void;
  /** Called with each message that a page posts, and the origin of that page. */
  onMessage?: (text: string, origin: string) => void;
  style?: StyleProp<ViewStyle>;
}

interface PageProps extends CommonWebViewProps {
  uri: string;
  /** Runs in the page once it has loaded. Browsers allow this only for pages with the application's own origin. */
  script?: string;
  allowsFullScreen?: boolean;
  /** The page that the service sees as the referrer. Browsers set it themselves. */
  referrer?: string;
  /** Shares the device's cookies with the page. Only iOS needs this. */
  sharesCookies?: boolean;
}

/** A drawing created by the application. It ignores touches and has a transparent background. */
interface DocumentProps extends CommonWebViewProps {
  html: string;
}

export type WebViewProps = PageProps | DocumentProps;
