import { useMemo } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import RenderHTML, { defaultSystemFonts } from 'react-native-render-html';
import type { MixedStyleDeclaration, RenderHTMLProps } from 'react-native-render-html';
import { getStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { openLink } from '../utils/open-link';

export type TagStyles = Record<string, MixedStyleDeclaration>;

export interface TvHtmlViewProps extends Omit<Partial<RenderHTMLProps>, 'source' | 'baseStyle' | 'tagsStyles'> {
  content: string;
  transform?: (html: string) => string;
  bold?: boolean;
  /** Laid over the default style of each tag, key by key. */
  styleSheets?: TagStyles;
  style?: StyleProp<ViewStyle>;
}

const createTagStyles = (theme: TvTheme, bold: boolean): TagStyles => {
  const text: MixedStyleDeclaration = {
    backgroundColor: 'transparent',
    fontFamily: theme.fonts.regular.fontFamily,
    fontSize: theme.fontSizes.medium,
    color: theme.colors.text,
    fontWeight: bold ? 'bold' : 'normal',
  };
  return { p: text, li: text, ul: text, ol: text, img: { width: '100%' } };
};

export const mergeTagStyles = (defaults: TagStyles, overrides: TagStyles = {}): TagStyles => {
  const merged = { ...defaults };
  for (const [tag, style] of Object.entries(overrides)) {
    merged[tag] = { ...defaults[tag], ...style };
  }
  return merged;
};

const IGNORED_TAGS = ['script', 'style', 'iframe', 'object', 'embed', 'form', 'input', 'button'];
const RENDERERS_PROPS = { a: { onPress: (_event: unknown, href: string) => openLink(href) } };

/** Draws a text given as HTML with native text views; nothing of it ever reaches a page as markup. */
export const TvHtmlView = ({
  content,
  transform,
  bold = false,
  styleSheets,
  style,
  ...rendererProps
}: TvHtmlViewProps) => {
  const theme = useTvThemeMode();
  const { width } = useWindowDimensions();
  const html = transform ? transform(content) : content;
  const source = useMemo(() => ({ html }), [html]);
  const styles = getStyleSheet(theme, `html-view-bold-${bold}`, ({ colors }) => ({
    container: { backgroundColor: colors.surface, margin: 0, padding: 0 },
  }));
  const tagsStyles = useMemo(
    () => mergeTagStyles(createTagStyles(theme, bold), styleSheets),
    [theme, bold, styleSheets]
  );
  const systemFonts = useMemo(
    () => [...defaultSystemFonts, ...Object.values(theme.fonts).map(({ fontFamily }) => fontFamily)],
    [theme.fonts]
  );
  return (
    <View style={[styles.container, style]}>
      <RenderHTML
        contentWidth={width}
        baseStyle={tagsStyles.p}
        tagsStyles={tagsStyles}
        systemFonts={systemFonts}
        ignoredDomTags={IGNORED_TAGS}
        renderersProps={RENDERERS_PROPS}
        {...rendererProps}
        source={source}
      />
    </View>
  );
};
