import { memo, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import RenderHTML, { defaultSystemFonts } from 'react-native-render-html';
import type { MixedStyleDeclaration, RenderHTMLProps } from 'react-native-render-html';
import { readableText } from '../theme/readable-text';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { openLink } from '../utils/open-link';

export type TagStyles = Record<string, MixedStyleDeclaration>;
export type HtmlRendererProps = Omit<Partial<RenderHTMLProps>, 'source' | 'baseStyle' | 'tagsStyles'>;

export interface HtmlBodyProps extends HtmlRendererProps {
  html: string;
  bold: boolean;
  styleSheets?: TagStyles;
}

const createTextStyle = (theme: TvTheme, bold: boolean): MixedStyleDeclaration => {
  const { regular, bold: strong } = theme.fonts;
  return {
    backgroundColor: 'transparent',
    fontFamily: (bold ? strong : regular).fontFamily,
    fontSize: theme.fontSizes.medium,
    color: theme.colors.text,
    fontWeight: bold ? 'bold' : 'normal',
  };
};

const createTagStyles = (theme: TvTheme, bold: boolean): TagStyles => {
  const text = createTextStyle(theme, bold);
  const marked: MixedStyleDeclaration = { fontFamily: theme.fonts.bold.fontFamily, fontWeight: 'bold' };
  return {
    p: text,
    li: text,
    ul: text,
    ol: text,
    img: { width: '100%' },
    b: marked,
    strong: marked,
    a: { color: readableText(theme, theme.colors.informative) },
  };
};

const mergeTagStyles = (defaults: TagStyles, overrides: TagStyles = {}): TagStyles => {
  const merged = { ...defaults };
  for (const [tag, style] of Object.entries(overrides)) {
    merged[tag] = { ...defaults[tag], ...style };
  }
  return merged;
};

const IGNORED_TAGS = ['script', 'style', 'iframe', 'object', 'embed', 'form', 'input', 'button'];
const RENDERERS_PROPS = { a: { onPress: (_event: unknown, href: string) => openLink(href) } };

/** Parsing is the costly part: a row that is only ticked keeps its text as it is. */
export const HtmlBody = memo(function HtmlBody({ html, bold, styleSheets, ...rendererProps }: HtmlBodyProps) {
  const theme = useTvThemeMode();
  const { width } = useWindowDimensions();
  const source = useMemo(() => ({ html }), [html]);
  const baseStyle = useMemo(() => createTextStyle(theme, bold), [theme, bold]);
  const tagsStyles = useMemo(
    () => mergeTagStyles(createTagStyles(theme, bold), styleSheets),
    [theme, bold, styleSheets]
  );
  const systemFonts = useMemo(
    () => [...defaultSystemFonts, ...Object.values(theme.fonts).map(({ fontFamily }) => fontFamily)],
    [theme.fonts]
  );
  return (
    <RenderHTML
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tagsStyles}
      systemFonts={systemFonts}
      ignoredDomTags={IGNORED_TAGS}
      renderersProps={RENDERERS_PROPS}
      {...rendererProps}
      source={source}
    />
  );
});
