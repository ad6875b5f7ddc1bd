import { Suspense, lazy } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvBodyText } from '../typography';
import { readPlainText } from '../utils/plain-text';
import type { TagStyles } from './html-body';

export interface TvHtmlViewProps {
  content: string;
  transform?: (html: string) => string;
  bold?: boolean;
  /** Laid over the default style of each tag, key by key. */
  styleSheets?: TagStyles;
  /** Opens the links of the text; without it only pages, mails and calls open. */
  onLink?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

const createStyles = ({ colors }: TvTheme) => ({ container: { backgroundColor: colors.surface, margin: 0, padding: 0 } });

const PlainText = ({ html }: { html: string }) => <TvBodyText>{readPlainText(html)}</TvBodyText>;

// The first screen has no such text: the renderer is fetched with the first one. Without a network the bare text still can be read.
const HtmlBody = lazy(() =>
  import('./html-body').then(
    (module) => ({ default: module.HtmlBody }),
    () => ({ default: PlainText as unknown as typeof import('./html-body').HtmlBody }),
  ),
);

/** Draws a text given as HTML with native text views; nothing of it ever reaches a page as markup. */
export const TvHtmlView = ({ content, transform, bold = false, styleSheets, style, onLink }: TvHtmlViewProps) => {
  const html = transform ? transform(content) : content;
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  return (
    <View style={[styles.container, style]}>
      <Suspense fallback={<PlainText html={html} />}>
        <HtmlBody html={html} bold={bold} styleSheets={styleSheets} onLink={onLink} />
      </Suspense>
    </View>
  );
};
