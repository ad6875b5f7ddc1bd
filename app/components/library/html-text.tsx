import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TvHtmlView } from 'kit';
import { extractLineBreak } from 'app/utils/html';
import { openAddress } from 'app/utils/open-address';

export interface HtmlTextProps {
  text: string;
  viewStyle?: StyleProp<ViewStyle>;
  /** These five properties have no effect: the kit's HTML view decides on the content and its styles. */
  skipCleanHtml?: boolean;
  size?: string;
  bold?: boolean;
  textColor?: string;
  textStyle?: StyleProp<TextStyle>;
}

const open = (address: string) => void openAddress(address);

/** Removes "</br>". Editors leave it next to a real line break, where it would add an empty line. */
const withoutStrayBreaks = (html: string) => html.replace(/<\/br\s*>/gi, ' ');

/** A fragment of HTML from the services or the catalogue. */
export const HtmlText = ({ text, viewStyle }: HtmlTextProps) => (
  <View style={[styles.view, viewStyle]}>
    <TvHtmlView content={withoutStrayBreaks(extractLineBreak(text))} onLink={open} style={styles.html} />
  </View>
);

const styles = StyleSheet.create({
  view: { flexDirection: 'row', paddingHorizontal: 10 },
  html: { flexShrink: 1, backgroundColor: 'transparent' },
});
