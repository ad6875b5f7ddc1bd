/*
 * Turns an HTML string into native views. `HtmlBody` has `readHtml` split the string into blocks
 * and draws each as a row: an optional list marker, then either a picture or a text made of runs.
 * `Run` styles a piece of text or passes an inline icon to `Picture`, which draws nothing until it
 * knows the size of the image.
 */
import { memo, useEffect, useMemo, useState } from 'react';
import { Image, Text, View } from 'react-native';
import type { TextStyle } from 'react-native';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvText } from '../typography';
import { openLink } from '../utils/open-link';
import { readHtml } from '../utils/read-html';
import type { HtmlPicture, HtmlRun } from '../utils/read-html';

/**
 * Looked up by the tag of a block, such as 'li' or 'h2'. The style applies to the text and marker
 * of the whole block, not to single runs.
 */
export type TagStyles = Readonly<Record<string, TextStyle>>;

export interface HtmlBodyProps {
  html: string;
  bold: boolean;
  styleSheets?: TagStyles;
  onLink?: (address: string) => void;
}

const createStyles = (theme: TvTheme) => {
  const { colors, fonts, fontSizes, singleSpace } = theme;
  // Line height follows the font size: 20 gives 28, and 15 gives 21.
  const text = (fontSize: number): TextStyle => ({
    ...fonts.regular,
    fontSize,
    lineHeight: Math.round(fontSize * 1.4),
    color: colors.text,
  });
  const bold: TextStyle = { ...fonts.bold, fontWeight: 'bold' };
  return {
    text: text(fontSizes.large),
    title: { ...text(fontSizes.xLarge), ...bold } as TextStyle,
    bold,
    italic: { fontStyle: 'italic' } as TextStyle,
    underlined: { textDecorationLine: 'underline' } as TextStyle,
    link: { color: readableText(theme, colors.informative), textDecorationLine: 'underline' } as TextStyle,
    struck: { textDecorationLine: 'line-through' } as TextStyle,
    apart: { marginTop: singleSpace },
    close: { marginTop: singleSpace / 2 },
    item: { flexDirection: 'row' as const },
    marker: { minWidth: fontSizes.large * 1.8 },
    fill: { flexShrink: 1, flexGrow: 1, flexBasis: 0 },
  };
};

/**
 * Depths 0 and 1 both start at the edge, as `Math.max` prevents a negative padding; depth 3 is
 * indented by 40.
 */
const INDENT = 20;
const NO_STYLES: TagStyles = {};

type Styles = ReturnType<typeof createStyles>;

const Run = ({ run, styles, onLink }: { run: HtmlRun; styles: Styles; onLink: (address: string) => void }) => {
  const { text, bold, italic, underlined, struck, href, icon } = run;
  // An icon may be no higher than a line of ordinary text, so that it fits among the words.
  if (icon) return <Picture {...icon} maxHeight={styles.text.lineHeight} />;
  // Text without formatting is returned as a bare string, which React Native accepts only because
  // `Run` is rendered inside a text element.
  if (!bold && !italic && !underlined && !struck && !href) return text;
  return (
    <Text
      allowFontScaling={false}
      accessibilityRole={href ? 'link' : undefined}
      onPress={href ? () => onLink(href) : undefined}
      style={[
        bold && styles.bold,
        italic && styles.italic,
        underlined && styles.underlined,
        href ? styles.link : undefined,
        // Text that no longer applies must not look valid.
        struck && styles.struck,
      ]}
    >
      {text}
    </Text>
  );
};

/** With a `maxHeight` the picture is part of a line of text. */
const Picture = ({ address, description, maxHeight }: HtmlPicture & { maxHeight?: number }) => {
  const [size, setSize] = useState<{ width: number; height: number }>();
  useEffect(() => {
    // Cleared when the address changes or the picture goes away, so that a late answer can't set
    // the size of an earlier picture.
    let isShown = true;
    // A picture that fails to load takes up no space.
    Image.getSize(
      address,
      (width, height) => isShown && setSize({ width, height }),
      () => undefined,
    );
    return () => {
      isShown = false;
    };
  }, [address]);
  // Covers a size that isn't known yet as well as a zero side, which would spoil the ratio below.
  if (!size?.width || !size.height) return null;
  const aspectRatio = size.width / size.height;
  // A picture is never enlarged. One of 200 by 100 with a `maxHeight` of 28 becomes 56 by 28;
  // without a limit it fills the available width up to 200, and its height follows from the ratio.
  const height = Math.min(size.height, maxHeight ?? size.height);
  return (
    <Image
      accessibilityLabel={description}
      accessible={description !== ''}
      source={{ uri: address }}
      style={maxHeight ? { height, width: height * aspectRatio } : { width: '100%', maxWidth: size.width, aspectRatio }}
    />
  );
};

/**
 * Matches the whole tag, so 'h2' is a heading but 'hr' is not.
 */
const HEADING = /^h[1-6]$/;

/** Memoised because parsing HTML is slow: ticking a row doesn't parse its text again. */
export const HtmlBody = memo(function HtmlBody({ html, bold, styleSheets = NO_STYLES, onLink = openLink }: HtmlBodyProps) {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  // `memo` doesn't stop renders caused by a new theme; this keeps the parsed blocks through those
  // too.
  const blocks = useMemo(() => readHtml(html), [html]);
  return blocks.map((block, place) => {
    const { tag, runs, depth, marker, picture } = block;
    // Items that follow each other in a list get half the usual gap. The first block has no
    // predecessor, hence the `?.`.
    const isSameList = tag === 'li' && blocks[place - 1]?.tag === 'li';
    const isHeading = HEADING.test(tag);
    // Later entries win: a tag's own style overrides bold, which overrides the base text.
    const text = [isHeading ? styles.title : styles.text, bold && styles.bold, styleSheets[tag]];
    return (
      <View
        // The blocks have no ids, and their order never changes.
        key={place}
        style={[styles.item, place > 0 && (isSameList ? styles.close : styles.apart), { paddingLeft: Math.max(depth - 1, 0) * INDENT }]}
      >
        {depth > 0 ? <TvText style={[text, styles.marker]}>{marker ?? ''}</TvText> : null}
        {picture ? (
          <View style={styles.fill}>
            <Picture {...picture} />
          </View>
        ) : (
          <TvText accessibilityRole={isHeading ? 'header' : undefined} style={[text, styles.fill]}>
            {runs.map((run, index) => (
              <Run key={index} onLink={onLink} run={run} styles={styles} />
            ))}
          </TvText>
        )}
      </View>
    );
  });
});
