import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  /** A file on the device, or a web URL. */
  url: string;
  /** Read out by screen readers. */
  title: string;
  onPressLink: (url: string) => void;
  onError: () => void;
  /** Label of the download link, for browsers that can't show PDF documents in a page. */
  openLabel: string;
  style?: StyleProp<ViewStyle>;
}
