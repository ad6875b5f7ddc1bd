/*
 * Builds text components from a theme. `createStyles` returns two sorts of entries: full text
 * styles such as `h1`, and styles with only a colour, such as `warning`. A component layers its
 * entry, the variant's colour, the `color` prop and the caller's `style`, with later ones winning,
 * and passes the list to `TvText`, which puts its own defaults beneath.
 */
import { useMemo } from 'react';
import type { TextStyle } from 'react-native';
import type { Variant } from '../constants/variants';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvText } from './tv-text';
import type { TvTextProps } from './tv-text';

const createStyles = ({ colors, fonts, fontSizes, singleSpace }: TvTheme) => {
  // `more` is spread last, so it can replace the values before it: `h1` and `h3` get their bold
  // weight this way, while `h2` keeps `normal`.
  const text = (font: { fontFamily: string }, fontSize: number, letterSpacing: number, more: TextStyle = {}): TextStyle => ({
    ...font,
    fontSize,
    letterSpacing,
    fontWeight: 'normal',
    color: colors.text,
    ...more,
  });
  const below = { marginBottom: singleSpace };
  const status = (color: string): TextStyle => ({ color });
  return {
    h1: text(fonts.bold, fontSizes.jumbo, 0.25, { fontWeight: 'bold', ...below }),
    h2: text(fonts.slabBold, fontSizes.big, 0.15, below),
    h3: text(fonts.bold, fontSizes.xLarge, 0.15, { fontWeight: 'bold', ...below }),
    h4: text(fonts.medium, fontSizes.large, 0.8, below),
    subtitle: text(fonts.regular, fontSizes.large, 0.8),
    subtitle2: text(fonts.regular, fontSizes.medium, 2, { textTransform: 'uppercase', ...below }),
    bodyText: text(fonts.regular, fontSizes.large, 0.25),
    caption: text(fonts.regular, fontSizes.medium, 0.4),
    informative: status(colors.informative),
    warning: status(colors.warning),
    error: status(colors.error),
    confirmation: status(colors.confirmation),
    loading: status(colors.informative),
  };
};

/**
 * Leaves out the entries that only have a colour, because the component needs the entry's
 * `fontSize` for `readableText`.
 */
type Entry = 'h1' | 'h2' | 'h3' | 'h4' | 'subtitle' | 'subtitle2' | 'bodyText' | 'caption';

export interface TypographyProps extends TvTextProps {
  /** Takes precedence over the variant's colour. An empty string has no effect. */
  color?: string | null;
  variant?: Variant;
}

/** Creates the text component for an entry of the typography styles. */
export const TypographyFactory = (name: string, entry: Entry) => {
  const Typography = ({ color, variant = 'text', style, theme, ...props }: TypographyProps) => {
    const current = useTvThemeMode(theme);
    const styles = useStyleSheet(current, createStyles);
    // Keeps the same list until an input changes. A `style` object written inline is new on each
    // render, so the list is then built again.
    const merged = useMemo(() => {
      const own = styles[entry];
      // The default variant `text` has no entry in these styles, so the result is `undefined` and
      // the entry keeps its own colour.
      const ofVariant = (styles as Partial<Record<string, TextStyle>>)[variant]?.color;
      // Only the variant's colour is adjusted for readability. The `color` prop is used as given.
      const status = typeof ofVariant === 'string' && { color: readableText(current, ofVariant, own.fontSize) };
      return [own, status, color ? { color } : undefined, style];
    }, [color, current, style, styles, variant]);
    // `h2` becomes a heading of level 2. `subtitle2` also ends in a digit but doesn't match.
    // Callers can override both attributes, because their props are spread later.
    const heading = /^h\d$/.test(entry) ? ({ role: 'heading', 'aria-level': Number(entry[1]) } as object) : undefined;
    return <TvText {...heading} {...props} theme={current} style={merged} />;
  };
  Typography.displayName = name;
  return Typography;
};
