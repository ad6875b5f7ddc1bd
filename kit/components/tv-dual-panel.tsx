/*
 * Lays out a card with a title band, a header row, a body and a footer, and leaves out the parts
 * without content. To place the header row across the band's lower edge, its height is measured
 * after layout and kept in state. Half of it is added to the band's bottom padding, and the row
 * moves up by the same half. The first render therefore has no overlap; the one after the
 * measurement does.
 */
import { memo, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvH2 } from '../typography';
import { capitalize } from '../utils/text';
import { TvCard } from './tv-card';

interface DualPanelStyles {
  panel?: StyleProp<ViewStyle>;
  title?: StyleProp<TextStyle>;
  titleContainer?: StyleProp<ViewStyle>;
  actionContainer?: StyleProp<ViewStyle>;
  headerContainer?: StyleProp<ViewStyle>;
  childrenContainer?: StyleProp<ViewStyle>;
  footerContainer?: StyleProp<ViewStyle>;
}

interface TvDualPanelProps {
  title?: string;
  isLoading?: boolean;
  /**
   * Hidden while loading. The band itself stays, even if there is no title.
   */
  actionElements?: ReactNode;
  headerElements?: ReactNode;
  children?: ReactNode;
  footerElement?: ReactNode;
  styles?: DualPanelStyles;
}

/**
 * The panel has no padding, so the band reaches the card's edges and needs rounded top corners of
 * its own. With a `singleSpace` of 8, the band's side padding is 16 and the actions' margin of -8
 * brings them to 8 from the edge. Their automatic left margin keeps them on the right even without
 * a title.
 */
const createStyles = ({ colors, singleSpace, roundness }: TvTheme) => ({
  panel: { margin: singleSpace * 2, padding: 0, backgroundColor: colors.surface } as ViewStyle,
  titleContainer: {
    borderTopLeftRadius: roundness,
    borderTopRightRadius: roundness,
    backgroundColor: colors.accentSurface,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: singleSpace * 8,
    paddingTop: singleSpace,
    paddingHorizontal: singleSpace * 2,
  } as ViewStyle,
  title: { flexShrink: 1, marginVertical: singleSpace, marginRight: singleSpace } as TextStyle,
  actions: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto', marginRight: -singleSpace } as ViewStyle,
  header: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    backgroundColor: 'transparent',
    marginHorizontal: singleSpace * 2,
  } as ViewStyle,
  children: { margin: singleSpace * 2 } as ViewStyle,
});

const NO_STYLES: DualPanelStyles = {};

/** A dashboard card. Its header row overlaps the lower edge of the title band. */
export const TvDualPanel = memo(function TvDualPanel({
  title = '',
  isLoading = false,
  actionElements,
  headerElements,
  children,
  footerElement,
  styles: own = NO_STYLES,
}: TvDualPanelProps) {
  const theme = useTvThemeMode();
  const { singleSpace } = theme;
  const styles = useStyleSheet(theme, createStyles);
  // At a height of 40, the band gets 20 more padding and the row moves up by 20. Neither changes
  // the height of the row itself, so storing it doesn't set off a loop of layouts.
  const [headerHeight, setHeaderHeight] = useState(0);
  return (
    <TvCard style={[styles.panel, own.panel]}>
      {title || actionElements ? (
        <View style={[styles.titleContainer, { paddingBottom: singleSpace + headerHeight / 2 }, own.titleContainer]}>
          {title ? (
            <TvH2 style={[styles.title, own.title]} accessibilityRole="header">
              {capitalize(title)}
            </TvH2>
          ) : null}
          {actionElements && !isLoading ? <View style={[styles.actions, own.actionContainer]}>{actionElements}</View> : null}
        </View>
      ) : null}
      {headerElements ? (
        <View
          style={[styles.header, { marginTop: -headerHeight / 2 }, own.headerContainer]}
          onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        >
          {headerElements}
        </View>
      ) : null}
      {children ? <View style={[styles.children, own.childrenContainer]}>{children}</View> : null}
      {footerElement ? <View style={own.footerContainer}>{footerElement}</View> : null}
    </TvCard>
  );
});
