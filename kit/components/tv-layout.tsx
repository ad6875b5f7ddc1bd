/*
 * Draws a screen frame: an optional header row, an optional subheader and a body that fills the
 * remaining height. The header and the frame share one background colour, while the body has its
 * own and clips its rounded top corners, so the frame colour shows behind them. Props that the
 * component doesn't use itself go to the body, which is a ScrollView or a plain View. Colours come
 * from a theme that the caller can partly replace.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StatusBar, View } from 'react-native';
import type { ScrollViewProps, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvText } from '../typography';
import { readableColor } from '../utils/colors';
import { getBottomInset, getStatusBarHeight } from '../utils/window';

export interface TvLayoutProps extends Omit<ScrollViewProps, 'style' | 'children'> {
  title?: string;
  subTitle?: string;
  leftComponent?: ReactNode;
  rightComponent?: ReactNode;
  /**
   * Without the header nothing reserves room for the translucent status bar, because that room is
   * part of the header's height and padding.
   */
  hideHeader?: boolean;
  hideStatusBar?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  subheader?: ReactNode;
  scrollable?: boolean;
  showTopFrameBorder?: boolean;
  /**
   * Goes to the outer frame, not to the body. The body accepts no style of its own.
   */
  style?: StyleProp<ViewStyle>;
  /** Changes the colours of this frame only. */
  theme?: PartialTheme | null;
  children?: ReactNode;
}

/**
 * The header grows by the status bar height because it is drawn beneath the bar. With a
 * singleSpace of 8 and a bar of 24, the height is 72 and the paddings are 32 and 8, which leaves
 * 32 for the content.
 */
const createStyles = ({ colors, singleSpace, roundness, fonts, fontSizes }: TvTheme) => {
  const statusBarHeight = getStatusBarHeight();
  // The base of both text styles. The subtitle spreads it first and then sets its smaller font
  // size, so that order matters.
  const title: TextStyle = {
    textAlign: 'center',
    color: readableColor(colors.specialAccent, colors.specialPrimary),
    fontSize: fontSizes.large,
  };
  return {
    frame: { flex: 1, backgroundColor: colors.specialPrimary } as ViewStyle,
    header: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      height: singleSpace * 6 + statusBarHeight,
      paddingTop: statusBarHeight + singleSpace,
      paddingBottom: singleSpace,
      backgroundColor: colors.specialPrimary,
    } as ViewStyle,
    titles: { flex: 1, justifyContent: 'center' } as ViewStyle,
    title: { ...title, ...fonts.bold, fontWeight: 'bold' } as TextStyle,
    subTitle: { ...title, fontSize: fontSizes.small, marginTop: singleSpace / 2 } as TextStyle,
    body: { flex: 1, overflow: 'hidden', backgroundColor: colors.background } as ViewStyle,
    roundedBody: { borderTopLeftRadius: roundness, borderTopRightRadius: roundness },
  };
};

/** The full-screen frame of the kit: a coloured header with the body below it. */
export const TvLayout = memo(function TvLayout({
  title = '',
  subTitle = '',
  leftComponent,
  rightComponent,
  hideHeader = false,
  hideStatusBar = false,
  headerStyle,
  subheader,
  scrollable = true,
  showTopFrameBorder = true,
  style,
  theme: partialTheme,
  children,
  ...bodyProps
}: TvLayoutProps) {
  // No provider passes this theme on, so the children keep the theme that surrounds the layout.
  const theme = useTvThemeMode(partialTheme);
  const styles = useStyleSheet(theme, createStyles);
  // Applied after the spread body props in both branches, so those props can't replace it. Only
  // the scrolling body ends with a spacer for the bottom inset.
  const bodyStyle = [styles.body, showTopFrameBorder && styles.roundedBody];
  return (
    <KeyboardAvoidingView behavior="padding" style={[styles.frame, style]}>
      <StatusBar backgroundColor={theme.colors.specialPrimary} barStyle="light-content" translucent hidden={hideStatusBar} />
      {hideHeader ? null : (
        <View style={[styles.header, headerStyle]}>
          {leftComponent}
          <View style={styles.titles}>
            {title ? (
              <TvText style={styles.title} accessibilityRole="header">
                {title}
              </TvText>
            ) : null}
            {subTitle ? <TvText style={styles.subTitle}>{subTitle}</TvText> : null}
          </View>
          {rightComponent}
        </View>
      )}
      {subheader}
      {scrollable ? (
        <ScrollView keyboardShouldPersistTaps="handled" {...bodyProps} style={bodyStyle}>
          {children}
          <View style={{ height: getBottomInset() }} />
        </ScrollView>
      ) : (
        <View {...bodyProps} style={bodyStyle}>
          {children}
        </View>
      )}
    </KeyboardAvoidingView>
  );
});
