/*
 * Calculates the sizes that the screens share, from the window, the system's insets, the font
 * scale and the kind of device. Insets are read once when the module loads, but the window is
 * measured on each call. Phone values are the base, and tablets replace most of them.
 */
import { Dimensions, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/**
 * The library has no metrics on some platforms, hence the fallbacks to 0 below.
 */
const startInsets = initialWindowMetrics?.insets;

/**
 * Takes the largest value because StatusBar.currentHeight exists only on Android. With an inset of
 * 47 the result is 47, and without any information it is 20.
 */
export const _getStatusBarHeight = (): number => Math.round(Math.max(startInsets?.top ?? 0, StatusBar.currentHeight ?? 0, 20));

const TAB_HEIGHT = 58;
/** Both iOS and Android draw the application behind the system's bar at the bottom. */
const TAB_BAR_BOTTOM_MARGIN = startInsets?.bottom ?? 0;

/** The same on every device. Font sizes aren't scaled yet: multiply them by FONT_SIZE_SCALE. */
export const common = (fontScale = 1) => ({
  TAB_HEIGHT,
  TAB_BAR_BOTTOM_MARGIN,
  TAB_BAR_BORDER: 4,
  TAB_ICON_OPACITY: 0.7,
  TAB_ICON_OPACITY_FOCUSED: 1,
  STATUSBAR_HEIGHT: _getStatusBarHeight(),
  FONT_TINY_SIZE: 8,
  FONT_SMALL_SIZE: 10,
  FONT_MEDIUM_SIZE: 12,
  FONT_LARGE_SIZE: 14,
  FONT_BIG_SIZE: 16,
  FONT_HUGE_SIZE: 24,
  FONT_EXTRA_HUGE_SIZE: 32,
  FONT_SIZE_SCALE: fontScale,
  FONT_FAMILY: 'roboto',
  FONT_FAMILY_HEADING: 'Roboto Slab',
  FONT_FAMILY_HEADING_LIGHT: 'Roboto Slab Light',
  COMPONENT_SEPARATOR_WIDTH: 8,
});

/**
 * These keys also define the DeviceStyles type. HEADER_PADDING_HORIZONTAL and
 * PANEL_WHITE_MARGIN_TOP have no tablet value, so tablets use the ones here.
 */
const phoneStyles = {
  HEADER_PADDING_HORIZONTAL: 22,
  PADDING_HORIZONTAL: 24,
  PADDING_VERTICAL: 12,
  PANEL_CHILDREN_PADDING_HORIZONTAL: 24,
  PANEL_CHILDREN_PADDING_VERTICAL: 4,
  PANEL_WHITE_ACTION_TITLE_FONT_SIZE: 12,
  PANEL_WHITE_TITLE_FONT_SIZE: 14,
  PANEL_WHITE_PADDING_VERTICAL: 16,
  PANEL_WHITE_MARGIN_TOP: 8,
  ADVANCEMENT_PANEL_CHILDREN_PADDING_HORIZONTAL: 12,
  ADVANCEMENT_PANEL_CHILDREN_PADDING_VERTICAL: 4,
  ADVANCEMENT_PANEL_MARGIN_TOP: 24,
  PANEL_GRAY_TITLE_FONT_SIZE: 11,
  CARD_MARGIN_HORIZONTAL: 24,
  CARD_MARGIN_VERTICAL: 24,
  CARD_PADDING_HORIZONTAL: 44,
  CARD_PADDING_VERTICAL: 34,
  GRID_GUTTER_HORIZONTAL: 10,
  GRID_GUTTER_VERTICAL: 24,
  GRID_PADDING_HORIZONTAL: 24,
  MODAL_MARGIN_HORIZONTAL: 14,
  CONTENT_PADDING_HORIZONTAL: 25,
};

/**
 * Card margins and padding grow with the window and are rounded down to whole units: a width of
 * 800 gives 150 and 104.
 */
const tabletStyles = (width: number) => ({
  PADDING_HORIZONTAL: 62,
  PADDING_VERTICAL: 24,
  PANEL_CHILDREN_PADDING_HORIZONTAL: 32,
  PANEL_CHILDREN_PADDING_VERTICAL: 12,
  PANEL_WHITE_ACTION_TITLE_FONT_SIZE: 14,
  PANEL_WHITE_TITLE_FONT_SIZE: 16,
  PANEL_WHITE_PADDING_VERTICAL: 12,
  ADVANCEMENT_PANEL_CHILDREN_PADDING_HORIZONTAL: 32,
  ADVANCEMENT_PANEL_CHILDREN_PADDING_VERTICAL: 12,
  ADVANCEMENT_PANEL_MARGIN_TOP: 24,
  PANEL_GRAY_TITLE_FONT_SIZE: 12,
  CARD_MARGIN_HORIZONTAL: Math.floor(width * 0.1875),
  CARD_MARGIN_VERTICAL: 62,
  CARD_PADDING_HORIZONTAL: Math.floor(width * 0.13),
  CARD_PADDING_VERTICAL: 44,
  GRID_GUTTER_HORIZONTAL: 14,
  GRID_GUTTER_VERTICAL: 24,
  GRID_PADDING_HORIZONTAL: 64,
  MODAL_MARGIN_HORIZONTAL: 64,
  MODAL_MARGIN_VERTICAL: 64,
  CONTENT_PADDING_HORIZONTAL: 64,
});

/**
 * The result is a snapshot. After a rotation or resize the caller has to ask again to get the new
 * width and height.
 */
const commonStyles = (fontScale: number) => {
  const { width, height } = Dimensions.get('window');
  // The bar's height includes the system's area below it: with a bottom inset of 34 it is 58 + 34
  // = 92.
  return { SCREEN_WIDTH: width, SCREEN_HEIGHT: height, TAB_BAR_HEIGHT: TAB_HEIGHT + TAB_BAR_BOTTOM_MARGIN, ...common(fontScale) };
};

/**
 * A new phone style becomes part of this type by itself, but a style that only tablets have must
 * be declared here for callers to see it.
 */
export interface DeviceStyles extends ReturnType<typeof commonStyles>, Readonly<typeof phoneStyles> {
  /** Only on tablets. Dialogs on phones may use the full height. */
  MODAL_MARGIN_VERTICAL?: number;
}

export const deviceStyles = (fontScale = 1, isTablet = false): DeviceStyles => {
  const styles = commonStyles(fontScale);
  // The order matters: later spreads win, so the tablet values must come after the phone values.
  // Spreading undefined adds nothing.
  return { ...styles, ...phoneStyles, ...(isTablet ? tabletStyles(styles.SCREEN_WIDTH) : undefined) };
};
