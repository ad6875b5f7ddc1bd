import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewProps {
  /** A file on the device, or a web address. */
  url: string;
  /** Read out by screen readers. */
  title: string;
  onPressLink: (url: string) => void;
  onError: () => void;
  /** Where a page cannot show documents, this button hands the file to the browser instead. */
  openLabel: string;
  style?: StyleProp<ViewStyle>;
}
