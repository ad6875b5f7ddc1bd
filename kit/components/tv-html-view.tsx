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
  /** Merged into the default style of each tag. */
  styleSheets?: TagStyles;
  /** Handles all links in the text. By default, only web, mail and telephone links open. */
  onLink?: (address: string) => void;
  style?: StyleProp<ViewStyle>;
}

const createStyles = ({ colors }: TvTheme) => ({ container: { backgroundColor: colors.surface, margin: 0, padding: 0 } });

const PlainText = ({ html }: { html: string }) => <TvBodyText>{readPlainText(html)}</TvBodyText>;

// The first screen has no HTML, so the renderer is downloaded only when a text needs it. Without a network, the plain text
// is shown.
const HtmlBody = lazy(() =>
  import('./html-body').then(
    (module) => ({ default: module.HtmlBody }),
    () => ({ default: PlainText as unknown as typeof import('./html-body').HtmlBody }),
  ),
);

/** Draws HTML with native text components. The HTML is never inserted into a web page. */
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
