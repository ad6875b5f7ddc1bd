/*
 * Shows slides as full-width pages of a horizontal list, with optional dots and arrows. Arrows,
 * the caller's handle and settled scrolls all go through `goTo`, which limits the index, stores it
 * and scrolls the list. The index changes as soon as a slide starts, and a ref remembers the
 * destination until the list arrives there or the user drags. When the list comes to rest,
 * `settle` compares the page with that destination and either finishes or continues the slide.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, TouchableOpacity, View, useWindowDimensions } from 'react-native';
import type { NativeScrollEvent, StyleProp, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { useInteractionsSource } from '../utils/interactions';
import { useComponentSize } from '../utils/use-component-size';
import { useSettledScroll } from '../utils/use-settled-scroll';
import { TvBadge } from './tv-badge';
import { TvIcon } from './tv-icon';
import { TvSectionRender } from './tv-section-render';

export interface CarouselHandle {
  next: () => void;
  previous: () => void;
  end: () => void;
  goTo: (index: number) => void;
  /**
   * Gives the target page while a slide is still under way, not the page in view.
   */
  getCurrentIndex: () => number;
}

interface TvCarouselProps<T> {
  data: readonly T[];
  renderSlide: (item: T, index: number) => ReactElement | null;
  style?: StyleProp<ViewStyle>;
  slideStyle?: StyleProp<ViewStyle>;
  keyExtractor?: (item: T, index: number) => string;
  interactionsRef?: ((handle: CarouselHandle) => void) | null;
  /**
   * Also called after mounting, with 0, and again whenever the callback itself changes, so pass a
   * stable function.
   */
  onIndexChange?: (index: number) => void;
  /**
   * Each arrow appears only where `left` or `right` is null or undefined. Passing false for one of
   * them leaves that side empty.
   */
  showNavigation?: boolean;
  showIndicators?: boolean;
  indicatorSize?: number;
  /** Replaces the back button. */
  left?: ReactNode;
  /** Replaces the forward button. */
  right?: ReactNode;
  leftContainerStyle?: StyleProp<ViewStyle>;
  rightContainerStyle?: StyleProp<ViewStyle>;
  theme?: PartialTheme | null;
}

const createStyles = ({ singleSpace, roundness }: TvTheme) => ({
  container: { flex: 1, flexDirection: 'column' } as ViewStyle,
  slide: { padding: singleSpace, alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  indicators: { position: 'absolute', bottom: 0, left: 0, right: 0, padding: singleSpace } as ViewStyle,
  indicatorsContent: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2 * singleSpace,
  } as ViewStyle,
  left: { position: 'absolute', bottom: 0, left: 0 } as ViewStyle,
  right: { position: 'absolute', bottom: 0, right: 0 } as ViewStyle,
  button: { borderRadius: roundness, padding: singleSpace, margin: singleSpace, backgroundColor: '#FFFFFF60' },
  hidden: { opacity: 0 },
});

/**
 * Keys follow the position, so slides that can be reordered or removed need a `keyExtractor` to
 * keep their state with their item.
 */
const getSlideKey = (_item: unknown, index: number) => `slide-${index}`;

interface ArrowProps {
  icon: string;
  label: string;
  disabled: boolean;
  onPress: () => void;
  styles: ReturnType<typeof createStyles>;
}

/** At either end of the carousel, the arrow keeps its space but can't be seen or pressed. */
const Arrow = ({ icon, label, disabled, onPress, styles }: ArrowProps) => (
  <TouchableOpacity
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-hidden={disabled}
    style={[styles.button, disabled && styles.hidden]}
  >
    <TvIcon name={icon} />
  </TouchableOpacity>
);

export const TvCarousel = <T,>({
  data,
  renderSlide,
  style,
  slideStyle,
  keyExtractor = getSlideKey,
  interactionsRef,
  onIndexChange,
  showNavigation = false,
  showIndicators = true,
  indicatorSize = 8,
  left,
  right,
  leftContainerStyle,
  rightContainerStyle,
  theme: partialTheme,
}: TvCarouselProps<T>) => {
  const theme = useTvThemeMode(partialTheme);
  const styles = useStyleSheet(theme, createStyles);
  const list = useRef<FlatList<T>>(null);
  const [index, setIndex] = useState(0);
  const [, onLayout, size] = useComponentSize();
  const { width: windowWidth } = useWindowDimensions();
  // Before the first layout the measured width is 0, and the window's width stands in for it.
  const width = size.width || windowWidth;
  // Without a height, a page in the browser would grow past the edge with its content instead of scrolling.
  const height = size.height || '100%';
  const { length } = data;

  // Lets `goTo` and the width effect read the current index without depending on it. `goTo` thus
  // stays the same function while the index changes, and the effect doesn't run at each new page.
  const latestIndex = useRef(index);
  useEffect(() => {
    latestIndex.current = index;
  });
  // The page that the carousel is sliding to. Unset once the user starts to drag.
  const destination = useRef<number>(undefined);
  const release = useCallback(() => {
    destination.current = undefined;
  }, []);
  const goTo = useCallback(
    (wanted: number) => {
      // An empty list has no valid index; the limits below would give -1 for the last page.
      if (length === 0) return;
      // With five slides, 7 becomes 4 and -1 becomes 0, so `next` and `previous` need no checks of
      // their own.
      const target = Math.min(Math.max(0, wanted), length - 1);
      // Asking for the current page sets no new destination, and a destination that is already set
      // stays in force.
      if (target !== latestIndex.current) destination.current = target;
      setIndex(target);
      list.current?.scrollToIndex({ index: target, viewPosition: 0.5, viewOffset: 0, animated: true });
    },
    [length],
  );
  // Rebuilt whenever the index changes, because `next`, `previous` and `getCurrentIndex` use the
  // index of the render that made them.
  const handle = useMemo(
    () => ({
      next: () => goTo(index + 1),
      previous: () => goTo(index - 1),
      end: () => goTo(length - 1),
      goTo,
      getCurrentIndex: () => index,
    }),
    [goTo, index, length],
  );
  useInteractionsSource(interactionsRef, handle);
  useEffect(() => {
    if (typeof onIndexChange === 'function') onIndexChange(index);
  }, [index, onIndexChange]);

  // If the width goes from 400 to 800 on page 2, the offset has to move from 800 to 1600. The
  // first page starts at 0 for any width and needs no correction.
  useEffect(() => {
    // Rotating the device changes the width of the pages. This keeps the current slide in view.
    if (latestIndex.current > 0) list.current?.scrollToOffset({ offset: latestIndex.current * width, animated: false });
  }, [width]);

  const settle = useCallback(
    ({ contentOffset, layoutMeasurement }: NativeScrollEvent) => {
      // Rounds to the nearest page: an offset of 1180 at a width of 400 is 2.95, so page 3.
      const page = Math.round(contentOffset.x / layoutMeasurement.width);
      // A width of 0 makes the division NaN or infinite, which must not reach the index.
      if (!Number.isFinite(page)) return;
      // A browser stops the slide when a field gets the focus. The carousel then continues to its target.
      const target = destination.current ?? page;
      goTo(target);
      // Has to follow `goTo`. After a drag from page 2 to 3, `goTo` stores 3 as a destination
      // although the list is already there, and this clears it again. Otherwise it would pull back
      // a later scroll.
      if (page === target) release();
    },
    [goTo, release],
  );
  const scrollProps = useSettledScroll(settle, release);
  // Each slide gets exactly the width that `getItemLayout` reports, since the list computes its
  // offsets from that number. A `renderSlide` created inline makes a new function on each render
  // and draws the slides again.
  const renderItem = useCallback(
    ({ item, index: position }: { item: T; index: number }) => (
      <View style={[styles.slide, { width, height }, slideStyle]}>{renderSlide(item, position)}</View>
    ),
    [renderSlide, slideStyle, styles, width, height],
  );
  const renderIndicator = useCallback(
    ({ index: position }: { index: number }) => (
      <TvBadge size={indicatorSize} backgroundColor={theme.colors.text} style={{ opacity: position === index ? 1 : 0.3 }} />
    ),
    [index, indicatorSize, theme],
  );

  // The indicators lie over the slides and ignore touches, so a swipe that starts on them still
  // reaches the pages. Screen readers get them as one image, labelled with a page number that
  // counts from 1.
  return (
    <View style={[styles.container, style]} onLayout={onLayout}>
      <FlatList
        ref={list}
        data={data}
        renderItem={renderItem}
        keyExtractor={keyExtractor}
        getItemLayout={(_data, position) => ({ length: width, offset: width * position, index: position })}
        extraData={size}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        {...scrollProps}
      />
      {showIndicators ? (
        <View
          style={[styles.indicators, { pointerEvents: 'none' }]}
          accessible
          accessibilityRole="image"
          accessibilityLabel={
            length > 0
              ? kitText('page')
                  .replace('{number}', String(index + 1))
                  .replace('{count}', String(length))
              : undefined
          }
        >
          <FlatList
            data={data}
            extraData={index}
            renderItem={renderIndicator}
            keyExtractor={(_item, position) => `slide-indicator-${position}`}
            horizontal
            scrollEnabled={false}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.indicatorsContent}
          />
        </View>
      ) : null}
      <TvSectionRender
        style={[styles.left, leftContainerStyle]}
        section={
          left ??
          (showNavigation && (
            <Arrow icon="arrow-back" label={kitText('previous')} disabled={index === 0} onPress={handle.previous} styles={styles} />
          ))
        }
      />
      <TvSectionRender
        style={[styles.right, rightContainerStyle]}
        section={
          right ??
          (showNavigation && (
            <Arrow icon="arrow-forward" label={kitText('next')} disabled={index >= length - 1} onPress={handle.next} styles={styles} />
          ))
        }
      />
    </View>
  );
};
