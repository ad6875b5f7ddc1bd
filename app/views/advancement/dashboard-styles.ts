/*
 * Builds the style object that the advancement panels share and keeps one per combination of
 * settings. Callers go through getDashboardStyles, which looks for a stored object first and
 * builds one only if there is none. Sizes depend on the font scale and the device type, colours on
 * the app theme.
 */
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { readableColor } from 'kit/utils/colors';
import { getAppTheme } from 'app/utils/theme/get-app-theme';

/**
 * The theme is read once, when the object is built. A stored object therefore keeps its colours
 * and sizes, and anything that should lead to different styles has to be part of the key in
 * getDashboardStyles.
 */
const createStyles = (programCode: string | undefined, nightMode: boolean) => {
  const theme = getAppTheme(true);
  const { BACKGROUND, FONT_SIZE_SCALE, GRID_GUTTER_HORIZONTAL, GRID_GUTTER_VERTICAL, isTablet } = theme;
  // Pictures grow with the text, so that both stay aligned.
  const scaled = (phone: number, tablet: number) => Math.floor(FONT_SIZE_SCALE * (isTablet ? tablet : phone));
  // Rounded down to whole units: scaled(80, 100) at a font scale of 1.5 is 120 on a phone and 150
  // on a tablet.
  const headSize = { maxHeight: scaled(80, 100), maxWidth: scaled(140, 180) };
  const row: ViewStyle = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' };
  const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };
  const inset = { marginHorizontal: 16 };
  return {
    nightMode,
    panelTitleContainer: { backgroundColor: theme.PROGRAM_PRIMARY } as ViewStyle,
    panelTitle: { color: readableColor(theme.PROGRAM_TEXT_NEGATIVE ?? theme.TEXT, theme.PROGRAM_PRIMARY ?? BACKGROUND) } as TextStyle,
    panelActionsContainer: row,
    panelHeadingCard: { flex: 1, marginHorizontal: 4, paddingVertical: 8 } as ViewStyle,
    headerCardContent: centred,
    startNowIcon: { marginBottom: 4 } as ViewStyle,
    rankHeadContainer: {
      ...centred,
      padding: 12,
      backgroundColor: BACKGROUND,
      borderRadius: 12,
      boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)',
    } as ViewStyle,
    rankHeadImage: { ...headSize, width: scaled(80, 100), height: scaled(80, 100), aspectRatio: 1 } as ImageStyle,
    rankHeadBadge: { ...centred } as ViewStyle,
    rankImage: { height: scaled(80, 100), maxHeight: scaled(80, 100), aspectRatio: 0.9 } as ImageStyle,
    badge: { flex: 1, paddingHorizontal: GRID_GUTTER_HORIZONTAL / 2, paddingVertical: GRID_GUTTER_VERTICAL / 2 } as ViewStyle,
    rankColumn: { justifyContent: 'center' } as ViewStyle,
    grid: { alignSelf: 'stretch' } as ViewStyle,
    note: {} as TextStyle,
    workingBadge: inset as ViewStyle,
    pathToZenithLink: { marginHorizontal: 16, marginVertical: 12 } as ViewStyle,
    pathToZenithImage: { width: scaled(56, 72), height: scaled(56, 72) } as ImageStyle,
    pathToZenithProgress: { flexDirection: 'row', alignItems: 'flex-end' } as ViewStyle,
    pathToZenithProgressSteps: { fontWeight: 'bold' } as TextStyle,
    palmErrorContainer: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
    palmErrorBadge: { width: 80, height: 80 } as ImageStyle,
    palmErrorMessageContainer: { flex: 1 } as ViewStyle,
    sendReport: { alignSelf: 'flex-start' } as ViewStyle,
    moElectivesBadgeContainer: { flexDirection: 'row' } as ViewStyle,
    moElectivesBadgeImage: { width: scaled(70, 90), aspectRatio: 1 } as ImageStyle,
    moElectivesBadge: { flex: 1 } as ViewStyle,
  };
};

/**
 * Derived from the builder, so a style added there is known to the panels without a second
 * declaration.
 */
export type DashboardStyles = ReturnType<typeof createStyles>;

/**
 * Entries are never removed. The map stays small because its keys are made of a few settings, not
 * of data about scouts.
 */
const known = new Map<string, DashboardStyles>();

/**
 * The styles that all panels share. Returns the same object for the same settings, so that panels aren't redrawn needlessly.
 */
export const getDashboardStyles = (programCode: string | undefined, nightMode: boolean): DashboardStyles => {
  const { FONT_SIZE_SCALE, isTablet } = getAppTheme();
  // Without a program the first part is empty, as in "-false-1-true", so that case has an entry of
  // its own.
  const key = [programCode, nightMode, FONT_SIZE_SCALE, isTablet].join('-');
  // The right side of ?? runs only if nothing is stored, so the styles are built once per key.
  const styles = known.get(key) ?? createStyles(programCode, nightMode);
  known.set(key, styles);
  return styles;
};
