/*
 * Draws the document with the native PDF component, which fills a labelled view that takes the
 * caller's style. Link presses and errors go straight to the caller's handlers.
 */
import { StyleSheet, View } from 'react-native';
import Pdf from 'react-native-pdf';
import type { PdfViewProps } from './pdf-view.types';

/** Shows the pages of a PDF document. */
export const PdfView = ({ url, title, onPressLink, onError, style }: PdfViewProps) => (
  <View accessibilityLabel={title} style={style}>
    <Pdf fitPolicy={0} onError={onError} onPressLink={onPressLink} source={{ uri: url }} style={styles.pages} trustAllCerts={false} />
  </View>
);

const styles = StyleSheet.create({ pages: { flex: 1, backgroundColor: 'transparent' } });
