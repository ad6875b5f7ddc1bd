import type { StyleProp, ViewStyle } from 'react-native';

interface CommonWebViewProps {
  /** Read out by screen readers. */
  title: string;
  onLoadEnd?: () => void;
  /** Texts that the page posts, each with the origin of the page that posted it. */
  onMessage?: (text: string, origin: string) => void;
  style?: StyleProp<ViewStyle>;
}

interface PageProps extends CommonWebViewProps {
  uri: string;
  /** Runs in the page once it has loaded. A browser allows that for pages of the application's own origin. */
  script?: string;
  allowsFullScreen?: boolean;
  /** The page that the service is told to be shown on; a browser says that by itself. */
  referrer?: string;
  /** Shares the device's cookies with the page. Only iOS keeps them apart otherwise. */
  sharesCookies?: boolean;
}

/** A drawing that the application has written itself: it takes no touches and lets the ground show through. */
interface DocumentProps extends CommonWebViewProps {
  html: string;
}

export type WebViewProps = PageProps | DocumentProps;
