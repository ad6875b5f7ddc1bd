import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TvHtmlView } from 'kit';
import { extractLineBreak, extractTextFromName, removeActiveContent } from 'app/utils/html';
import { openAddress } from 'app/utils/open-address';

export interface HtmlTextProps {
  text: string;
  /** Keeps the markup of the text instead of cleaning it. */
  skipCleanHtml?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  /** These four change nothing: the text always wears the styles of the kit's HTML view. */
  size?: string;
  bold?: boolean;
  textColor?: string;
  textStyle?: StyleProp<TextStyle>;
}

const lowerHeadings = (html: string): string =>
  [1, 2, 3].reduce(
    (lowered, level) =>
      lowered.replaceAll(`<h${level}>`, `<h${level + 1}>`).replaceAll(`</h${level}>`, `</h${level + 1}>`),
    html,
  );

export const toHtmlContent = (text: string, skipCleanHtml: boolean): string => {
  const safe = removeActiveContent(text ?? '');
  const content = skipCleanHtml ? extractLineBreak(safe) : extractTextFromName(safe);
  return lowerHeadings(`<p>${content}</p>`).replaceAll('</br>', '');
};

const RENDERERS = { a: { onPress: (_event: unknown, href: string) => void openAddress(href) } };

/** A fragment of HTML from the services or the catalogue. */
export const HtmlText = ({ text, skipCleanHtml = false, viewStyle }: HtmlTextProps) => (
  <View style={[styles.view, viewStyle]}>
    <TvHtmlView content={toHtmlContent(text, skipCleanHtml)} renderersProps={RENDERERS} style={styles.html} />
  </View>
);

const styles = StyleSheet.create({
  view: { flexDirection: 'row', paddingHorizontal: 10 },
  html: { flexShrink: 1, backgroundColor: 'transparent' },
});
