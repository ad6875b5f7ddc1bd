/*
 * Shows a card whose header opens and closes its body. TvAccordion owns the open state and passes
 * it to AccordionHeader, which keeps none and can therefore also serve a parent with a state of
 * its own. A press on the header prepares a layout animation and then flips the state, which
 * mounts or unmounts the body.
 */
import { memo, useCallback, useState } from 'react';
import type { ReactNode } from 'react';
import { LayoutAnimation, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvSubheading, TvSurface, TvTouchableRipple } from './material';
import { TvRotateIcon } from './tv-rotate-icon';

const createStyles = (theme: TvTheme) => ({
  container: { borderRadius: theme.roundness, backgroundColor: theme.colors.surface },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: theme.spacing(2),
  } as ViewStyle,
  headerTouchable: { borderRadius: theme.roundness },
  left: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 } as ViewStyle,
  right: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  title: { color: theme.colors.text, flexShrink: 1 },
  body: {
    backgroundColor: theme.colors.surface,
    padding: theme.spacing(2),
    // No shadow, because header and body form one card.
    elevation: 0,
    borderBottomLeftRadius: theme.roundness,
    borderBottomRightRadius: theme.roundness,
  },
});

/**
 * Views that appear fade in over 500 ms, while views that move or resize spring for 700 ms. There
 * is no entry for deletion, so a body that goes away gets no fade of its own.
 */
const animateNextLayout = () =>
  LayoutAnimation.configureNext({
    duration: 500,
    create: { type: 'easeIn', property: 'opacity', duration: 500 },
    update: { type: 'spring', springDamping: 0.7, duration: 700 },
  });

interface AccordionHeaderProps {
  isCollapsed: boolean;
  left?: ReactNode;
  right?: ReactNode;
  openRight?: ReactNode;
  summary?: ReactNode;
  title?: string;
  /**
   * TvAccordion doesn't pass this on, so it matters only to those who use the header directly.
   */
  arrowRotationRange?: readonly [number, number];
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * The summary sits at the left and shows only while collapsed; `openRight` sits between `right`
 * and the arrow and shows only while open.
 */
export const AccordionHeader = memo(function AccordionHeader({
  isCollapsed,
  left,
  right,
  openRight,
  summary,
  title,
  arrowRotationRange,
  onPress,
  style,
}: AccordionHeaderProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  return (
    <TvTouchableRipple
      // Fainter than the default, so that the text stays readable while the mouse is over it.
      rippleColor={theme.alpha(theme.colors.text, 0.1)}
      onPress={onPress}
      accessibilityRole="button"
      aria-expanded={!isCollapsed}
      style={styles.headerTouchable}
      borderless
    >
      <View style={[styles.header, style]}>
        <View style={styles.left}>
          {left}
          {title ? <TvSubheading style={styles.title}>{title}</TvSubheading> : null}
          {isCollapsed ? summary : null}
        </View>
        <View style={styles.right}>
          {right}
          {isCollapsed ? null : openRight}
          <TvRotateIcon rotationRange={arrowRotationRange} isRotated={!isCollapsed} />
        </View>
      </View>
    </TvTouchableRipple>
  );
});

interface TvAccordionProps {
  children: ReactNode;
  /**
   * Whether the card starts collapsed. The card follows later changes of this prop; until then, it keeps what the user chose.
   */
  shouldCollapse?: boolean;
  title?: string;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  /** Shown on the right while the card is open, in place of the summary. */
  openHeaderRight?: ReactNode;
  /** Shown in the header while the card is closed, to sum up the hidden content. */
  summary?: ReactNode;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/**
 * A closed card unmounts its children instead of hiding them. Their local state is lost on
 * closing, so anything that must survive belongs in a parent.
 */
export const TvAccordion = memo(function TvAccordion({
  children,
  shouldCollapse = true,
  title = '',
  headerLeft,
  headerRight,
  openHeaderRight,
  summary,
  style,
  headerStyle,
  bodyStyle,
}: TvAccordionProps) {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  const [isCollapsed, setIsCollapsed] = useState(shouldCollapse);
  // The last value seen of the prop, kept apart from `isCollapsed` so that a change by the parent
  // can be told from a press by the user.
  const [previous, setPrevious] = useState(shouldCollapse);
  // Setting state during the render makes React render again at once, before the outdated state
  // reaches the screen. `previous` must be updated too, or the condition would stay true and loop.
  // Example: the prop is true and the user opens the card; another render with true changes
  // nothing, but a change to false and back to true closes it.
  if (shouldCollapse !== previous) {
    setPrevious(shouldCollapse);
    setIsCollapsed(shouldCollapse);
  }
  // The updater form needs no dependencies, so the memoized header gets the same function at each
  // render.
  const toggle = useCallback(() => {
    // Must come before the state change, because it applies to the next layout only.
    animateNextLayout();
    setIsCollapsed((collapsed) => !collapsed);
  }, []);

  return (
    <View style={[styles.container, style]}>
      <AccordionHeader
        isCollapsed={isCollapsed}
        left={headerLeft}
        right={headerRight}
        openRight={openHeaderRight}
        summary={summary}
        title={title}
        onPress={toggle}
        style={headerStyle}
      />
      {isCollapsed ? null : <TvSurface style={[styles.body, bodyStyle]}>{children}</TvSurface>}
    </View>
  );
});
