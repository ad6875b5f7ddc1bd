/*
 * Opens a popup next to an anchor element and renders it through a portal. The popup's place
 * depends on three measurements: the container's position in the window, the anchor's layout
 * inside it and the popup's own size. These go through the placement calculation and are then
 * shifted by the portal's origin. Presses on the anchor toggle the popup, while the backdrop, the
 * content and the handle close it through one shared dismiss function. The anchor and the content
 * are cloned so that they receive the props that control the popup.
 */
import { cloneElement, memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { ReactElement } from 'react';
import { Pressable, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { ThemeContext, useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { useInteractionsSource } from '../utils/interactions';
import { placePopup } from '../utils/placement';
import type { Rectangle, Size } from '../utils/placement';
import { useComponentMeasure } from '../utils/use-component-measure';
import { useComponentSize } from '../utils/use-component-size';
import { usePopupFocus } from '../utils/use-popup-focus';
import { usePressShield } from './press-shield';
import { TvButton } from './tv-button';
import { TvFadeView } from './tv-fade-view';
import { TvIconButton } from './tv-icon-button';
import { TvPortal } from './material';

export interface OverlayHandle {
  open: () => void;
  close: () => void;
  /**
   * Answers for the render that created this handle. A handle kept from before the last opening or
   * closing gives the old answer.
   */
  isOpen: () => boolean;
}

/**
 * By default only a direct TvButton or TvIconButton counts as an anchor that handles its own
 * presses. The check compares element types, so a component that wraps one of them needs
 * `anchorHandlesPress` set explicitly.
 */
export interface TvOverlayProps {
  /** Receives `open`, and an `onPress` that opens and closes the popup. */
  anchor: ReactElement;
  /** Receives `dismissOverlay`. */
  children: ReactElement;
  separation?: number;
  /** `closedByHandle` is true if code closed the popup through its handle, and false if the user did. */
  onDismiss?: (closedByHandle: boolean) => void;
  /**
   * Stops presses from toggling the popup, but the handle's `open` doesn't check it.
   */
  disabled?: boolean;
  animated?: boolean;
  overlayStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the container around the anchor, whereas `overlayStyle` styles the visible surface of
   * the popup.
   */
  style?: StyleProp<ViewStyle>;
  theme?: PartialTheme | null;
  interactionsRef?: ((handle: OverlayHandle) => void) | null;
  /** The anchor handles presses or focus itself, so the wrapper around it must not. */
  anchorHandlesPress?: boolean;
  /** Names an anchor without text for screen readers. */
  anchorLabel?: string;
}

/**
 * The popup style carries the position and the shadow, and the surface inside it does the
 * clipping. They are separate views because clipping on the same view would cut off its shadow on
 * iOS.
 */
const createStyles = ({ colors, borderRadius, zIndex, shadow, dark, alpha }: TvTheme) => ({
  container: { alignItems: 'stretch', minWidth: 80 } as ViewStyle,
  disabled: { opacity: 0.6, backgroundColor: 'transparent' } as ViewStyle,
  layer: { ...StyleSheet.absoluteFill, zIndex: zIndex.overlay } as ViewStyle,
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent', cursor: 'auto' } as ViewStyle,
  popup: { position: 'absolute', backgroundColor: 'transparent', borderRadius: borderRadius.regular, ...shadow() } as ViewStyle,
  surface: {
    flexShrink: 1,
    backgroundColor: colors.surface,
    borderRadius: borderRadius.regular,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: alpha(dark ? '#FFFFFF' : '#000000', 0.15),
    overflow: 'hidden',
    elevation: 8,
    outlineStyle: 'solid',
    outlineWidth: 0,
  } as ViewStyle,
});

/** The portal may cover only a part of the window. Its origin converts window positions into positions inside the portal. */
const usePortalOrigin = () => {
  const layer = useRef<View>(null);
  // Stays null until the layer has been laid out and measured. Until then the placement treats the
  // portal as covering the whole window.
  const [origin, setOrigin] = useState<Rectangle | null>(null);
  const onLayout = useCallback(() => {
    layer.current?.measureInWindow((x, y, width, height) => setOrigin({ x, y, width, height }));
  }, []);
  return { layer, origin, onLayout };
};

/**
 * The result is memoised by the identity of the arguments, so callers should pass objects that
 * change only when their content does.
 */
export const usePositionAndSize = (
  container: { x: number; y: number },
  anchor: Rectangle,
  popup: Size,
  separation: number,
  screen: Size,
  portal: Rectangle | null,
): ViewStyle =>
  useMemo(() => {
    // Either `x` or `x2` may be undefined. Only a defined one becomes `left` or `right`, and the
    // remaining fields go into the style unchanged.
    const { x, x2, y, ...limits } = placePopup(container, anchor, popup, separation, screen);
    // Take a window 800 wide and a portal 600 wide at x 100, which leaves a gap of 100 on its
    // right. An `x` of 150 becomes a left of 50, and an `x2` of 120 becomes a right of 20.
    const [left, top, portalWidth] = portal ? [portal.x, portal.y, portal.width] : [0, 0, screen.width];
    return {
      ...limits,
      top: y - top,
      ...(x === undefined ? {} : { left: x - left }),
      ...(x2 === undefined ? {} : { right: x2 - (screen.width - left - portalWidth) }),
    };
  }, [anchor, container, popup, portal, screen, separation]);

/** A popup attached to its anchor, above the whole screen. Tapping outside closes it. */
export const TvOverlay = memo(function TvOverlay({
  anchor,
  children,
  separation = 8,
  onDismiss,
  disabled = false,
  animated = true,
  overlayStyle,
  style,
  theme: partialTheme,
  interactionsRef,
  anchorHandlesPress = anchor.type === TvButton || anchor.type === TvIconButton,
  anchorLabel,
}: TvOverlayProps) {
  // The provider inside the portal hands this theme to the popup's content. The anchor is rendered
  // outside that provider and keeps the surrounding theme.
  const theme = useTvThemeMode(partialTheme);
  const [isOpen, setIsOpen] = useState(false);
  const styles = useStyleSheet(theme, createStyles);
  const container = useRef<View>(null);
  const popup = useRef<View>(null);
  const [position, measure] = useComponentMeasure();
  const [anchorRectangle, onAnchorLayout] = useComponentSize();
  // The size is known only after the popup has been mounted and laid out, so the placement is
  // calculated again when it arrives.
  const [, onPopupLayout, popupSize] = useComponentSize();
  const { width, height } = useWindowDimensions();
  // Memoised because the measuring effect below depends on it. A new object in each render would
  // schedule another measurement after every render while the popup is open.
  const screen = useMemo(() => ({ width, height }), [width, height]);
  const { layer, origin, onLayout: onLayerLayout } = usePortalOrigin();
  // Layout sizes are rounded. One extra unit keeps the last letter of a line from wrapping.
  const popupRoom = useMemo(() => ({ ...popupSize, width: popupSize.width + 1 }), [popupSize]);
  const placement = usePositionAndSize(position, anchorRectangle, popupRoom, separation, screen, origin);

  // Passes the coming state to `measure`, so an opening popup starts from the container's present
  // position.
  const toggle = useCallback(() => {
    measure(container, !isOpen);
    setIsOpen(!isOpen);
  }, [isOpen, measure]);
  // A new callback must not create a new handle: owners keep the handle in their state and would render in an endless
  // loop.
  const latestOnDismiss = useRef(onDismiss);
  // Has no dependency list on purpose: it runs after every render, so `dismiss` calls the newest
  // callback although its own identity never changes.
  useEffect(() => {
    latestOnDismiss.current = onDismiss;
  });
  // Doesn't look at the current state, so closing through the handle reports a dismissal even when
  // the popup is already closed.
  const dismiss = useCallback((closedByHandle: boolean) => {
    setIsOpen(false);
    latestOnDismiss.current?.(closedByHandle);
  }, []);
  const dismissByUser = useCallback(() => dismiss(false), [dismiss]);
  // `open` only sets the state. The measurement follows from the effect below, which runs when
  // `isOpen` changes.
  const handle = useMemo(() => ({ open: () => setIsOpen(true), close: () => dismiss(true), isOpen: () => isOpen }), [dismiss, isOpen]);
  useInteractionsSource(interactionsRef, handle);
  usePopupFocus(isOpen, popup, dismissByUser);
  usePressShield(isOpen);
  useEffect(() => {
    // Rotating the device or resizing the window moves the anchor.
    const frame = isOpen ? requestAnimationFrame(() => measure(container, true)) : 0;
    // Drops a measurement that is still waiting when the popup closes or the window changes again.
    // For a closed popup the frame is 0, and cancelling that does nothing.
    return () => cancelAnimationFrame(frame);
  }, [isOpen, measure, screen]);

  const { onPress } = anchor.props as { onPress?: (...parameters: unknown[]) => void };
  // The anchor's own handler runs first and also runs when the overlay is disabled; only the
  // toggling is skipped then.
  const pressAnchor = useCallback(
    (...parameters: unknown[]) => {
      onPress?.(...parameters);
      if (!disabled) toggle();
    },
    [disabled, onPress, toggle],
  );
  // The first parameter is ignored so that the content can use this function directly as an
  // `onPress`. Such a press counts as the user's; code that wants the other meaning passes true as
  // the second argument.
  const dismissOverlay = useCallback((_event?: unknown, closedByHandle = false) => dismiss(closedByHandle), [dismiss]);
  // Both elements receive functions that read refs only when called, never during rendering.
  /* eslint-disable react-hooks/refs */
  const shownAnchor = cloneElement(anchor as ReactElement<Record<string, unknown>>, { open: isOpen, onPress: pressAnchor });
  const shownContent = cloneElement(children as ReactElement<Record<string, unknown>>, { dismissOverlay });
  /* eslint-enable react-hooks/refs */

  return (
    <View ref={container} style={[styles.container, style, disabled && styles.disabled]} collapsable={false}>
      {anchorHandlesPress ? (
        <View onLayout={onAnchorLayout}>{shownAnchor}</View>
      ) : (
        <Pressable
          onPress={toggle}
          disabled={disabled}
          onLayout={onAnchorLayout}
          accessibilityRole="button"
          accessibilityLabel={anchorLabel}
          aria-expanded={isOpen}
          style={({ pressed }) => ({ opacity: pressed ? 0.8 : 1, borderRadius: theme.roundness })}
        >
          {shownAnchor}
        </Pressable>
      )}
      {isOpen ? (
        <TvPortal>
          <ThemeContext.Provider value={theme}>
            <View
              ref={layer}
              onLayout={onLayerLayout}
              accessibilityViewIsModal={!anchorHandlesPress}
              onAccessibilityEscape={dismissByUser}
              style={styles.layer}
              collapsable={false}
            >
              <Pressable style={styles.backdrop} onPress={dismissByUser} accessible={false} tabIndex={-1} />
              <TvFadeView fadeIn={animated} fadeOut={animated} onLayout={onPopupLayout} style={[styles.popup, placement]}>
                <View ref={popup} tabIndex={-1} style={[styles.surface, overlayStyle]}>
                  {shownContent}
                </View>
              </TvFadeView>
            </View>
          </ThemeContext.Provider>
        </TvPortal>
      ) : null}
    </View>
  );
});
