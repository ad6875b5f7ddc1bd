import { Suspense, lazy } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvCaption } from '../typography';
import { removeHTMLTags } from '../utils/text';
import type { HtmlRendererProps, TagStyles } from './html-body';

export interface TvHtmlViewProps extends HtmlRendererProps {
  content: string;
  transform?: (html: string) => string;
  bold?: boolean;
  /** Laid over the default style of each tag, key by key. */
  styleSheets?: TagStyles;
  style?: StyleProp<ViewStyle>;
}

const createStyles = ({ colors }: TvTheme) => ({ container: { backgroundColor: colors.surface, margin: 0, padding: 0 } });

const PlainText = ({ html }: { html: string }) => <TvCaption>{removeHTMLTags(html).trim()}</TvCaption>;

// The renderer is heavy: it is fetched with the first text. Without a network the bare text still can be read.
const HtmlBody = lazy(() =>
  import('./html-body').then(
    (module) => ({ default: module.HtmlBody }),
    () => ({ default: PlainText as unknown as typeof import('./html-body').HtmlBody })
  )
);

/** Draws a text given as HTML with native text views; nothing of it ever reaches a page as markup. */
export const TvHtmlView = ({
  content,
  transform,
  bold = false,
  styleSheets,
  style,
  ...rendererProps
}: TvHtmlViewProps) => {
  const html = transform ? transform(content) : content;
  const styles = useStyleSheet(useTvThemeMode(), `html-view-bold-${bold}`, createStyles);
  return (
    <View style={[styles.container, style]}>
      <Suspense fallback={<PlainText html={html} />}>
        <HtmlBody html={html} bold={bold} styleSheets={styleSheets} {...rendererProps} />
      </Suspense>
    </View>
  );
};
