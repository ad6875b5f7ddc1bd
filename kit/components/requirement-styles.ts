/*
 * Builds one plain object of styles from the theme, for the cards, the rows, the comments sheet,
 * the action bar and the photos. Most colours and sizes come from the theme, so the object has to
 * be built again when the theme changes. The avatar colour comes from the fixed palette instead,
 * and the initials are made readable against that same colour. The action bar wraps by its minimum
 * widths: with an xLarge size of 20, the date needs 210 and the button 120, so they stand side by
 * side from 330 up.
 */
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { colors as palette } from '../theme/colors';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';

/**
 * The side of a touch area. The checkbox column, the comments button and the padding of a text
 * line all build on it, so they stay aligned only while they share this value.
 */
const TOUCH = 44;

/**
 * The vertical padding that makes one line of large text as high as a touch area. It is split
 * evenly above and below, so the first line of a longer text still lines up with the checkbox, and
 * further lines grow downwards.
 */
const lineInTouch = ({ fontSizes }: TvTheme) => {
  // With a large size of 16, a line is 22 high and gets 11 on both sides: 11 + 22 + 11 = 44. With
  // a size of 30, the line is 42 high and only 1 would remain, so the minimum of 4 applies and the
  // row grows to 50. The factor 1.4 and the rounding must match the lineHeight of the number style
  // below, or the number no longer fills the touch area exactly.
  const padding = Math.max((TOUCH - Math.round(fontSizes.large * 1.4)) / 2, 4);
  return { paddingTop: padding, paddingBottom: padding };
};

/**
 * Returns the same object and changes only its type. Without it, TypeScript would widen a value
 * such as 'row' to string, and the style would no longer fit a View.
 */
const view = <T extends ViewStyle>(style: T) => style as ViewStyle;

/** All requirement components share these styles, so that cards, rows and comments look alike. */
export const createRequirementStyles = (theme: TvTheme) => ({
  card: view({
    backgroundColor: theme.colors.surface,
    borderRadius: theme.borderRadius.regular,
    elevation: 3,
    ...theme.shadow(),
  }),
  cardBody: view({
    borderTopWidth: 1,
    borderTopColor: theme.dark ? theme.alpha('#FFFFFF', 0.2) : theme.alpha('#000000', 0.1),
    borderBottomLeftRadius: theme.borderRadius.regular,
    borderBottomRightRadius: theme.borderRadius.regular,
  }),
  cardLeft: view({ flexDirection: 'row', alignItems: 'center' }),
  cardRight: view({ flexDirection: 'row', alignItems: 'center' }),
  suffix: { paddingHorizontal: theme.singleSpace / 2 } as TextStyle,
  status: view({ alignItems: 'flex-end', marginRight: theme.singleSpace }),
  statusBelow: view({ alignItems: 'flex-start', marginTop: theme.singleSpace / 2 }),
  summary: view({ flexShrink: 1, marginHorizontal: theme.singleSpace }),
  statusRow: view({ flexDirection: 'row', alignItems: 'center', gap: theme.singleSpace / 2 }),

  row: view({ flexDirection: 'row', alignItems: 'flex-start', borderRadius: theme.borderRadius.small }),
  pressedRow: view({ backgroundColor: theme.colors.selectedElementBackground }),
  // Centres a single line of text in its touch area, aligned with the checkbox before it and the comments button after it.
  tick: view({ width: 32, height: TOUCH, alignItems: 'center', justifyContent: 'center' }),
  number: {
    ...lineInTouch(theme),
    lineHeight: Math.round(theme.fontSizes.large * 1.4),
    minWidth: theme.fontSizes.large * 2,
    paddingHorizontal: theme.singleSpace / 2,
  } as TextStyle,
  bold: { ...theme.fonts.bold, fontWeight: 'bold' } as TextStyle,
  rowHtml: view({ ...lineInTouch(theme), flex: 1, backgroundColor: 'transparent' }),
  commentsButton: view({
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: theme.singleSpace / 2,
    minWidth: TOUCH,
    minHeight: TOUCH,
  }),

  sheet: view({ flex: 1, backgroundColor: theme.alpha('#000000', 0.5) }),
  sheetTop: view({ minHeight: 120, flexGrow: 1, justifyContent: 'flex-end', alignItems: 'center' }),
  sheetContainer: view({
    backgroundColor: theme.colors.surface,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    flexGrow: 0,
    flexShrink: 1,
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
  }),
  sheetContent: view({ padding: theme.spacing(2) }),

  actionBar: view({
    flexDirection: 'row',
    alignItems: 'center',
    // The button moves below the date when the date needs the full width.
    flexWrap: 'wrap',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 500,
    paddingVertical: theme.singleSpace,
  }),
  actionDate: view({
    flex: 1.4,
    minWidth: theme.fontSizes.xLarge * 10.5,
    borderWidth: 1,
    borderColor: theme.colors.informative,
    borderRadius: theme.borderRadius.regular,
    overflow: 'hidden',
  }),
  actionButton: view({ flex: 1, minWidth: theme.fontSizes.xLarge * 6 }),

  comments: view({ backgroundColor: theme.colors.surface }),
  hidden: view({ display: 'none' }),
  loader: view({ alignItems: 'center', justifyContent: 'center', paddingVertical: theme.spacing(2) }),
  requirementName: view({ maxHeight: 50, overflow: 'hidden', marginBottom: theme.singleSpace }),
  comment: view({ flexDirection: 'row', paddingVertical: theme.singleSpace, gap: theme.singleSpace * 1.5 }),
  initials: view({ alignItems: 'center', justifyContent: 'center' }),
  initialsText: {
    ...theme.fonts.bold,
    fontWeight: 'bold',
    color: readableColor(theme.colors.informative, palette.components.avatarBackground),
  } as TextStyle,
  avatar: {
    width: 32,
    height: 32,
    borderRadius: 8,
    backgroundColor: palette.components.avatarBackground,
  } as ImageStyle,
  commentBody: view({ flex: 1 }),
  commentHeader: view({ flexDirection: 'row', alignItems: 'baseline', gap: theme.singleSpace }),
  commentAuthor: { flex: 1, marginBottom: theme.singleSpace / 2 } as TextStyle,
  commentDate: { fontSize: theme.fontSizes.small } as TextStyle,
  commentActions: view({
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
  }),
  commentButtons: view({ flexDirection: 'row', marginLeft: 'auto' }),
  commentInput: view({
    borderWidth: 1,
    borderColor: theme.dark ? theme.alpha('#FFFFFF', 0.4) : palette.grayScale.gray4,
    marginTop: theme.singleSpace,
  }),
  formActions: view({ flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', flexWrap: 'wrap' }),
  media: view({ flexGrow: 1, alignItems: 'flex-start' }),
  addPhoto: view({ marginHorizontal: 0 }),

  thumbnail: view({ width: 48, height: 48, marginVertical: theme.singleSpace }),
  thumbnailImage: { width: 48, height: 48, borderRadius: theme.borderRadius.small } as ImageStyle,
  thumbnailPending: view({
    width: 48,
    height: 48,
    borderRadius: theme.borderRadius.small,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: palette.components.avatarBackground,
  }),
  thumbnailLoader: view({ maxWidth: 32, maxHeight: 32, marginTop: 0 }),
  deleteBadge: view({
    position: 'absolute',
    top: -7,
    right: -7,
    width: 14,
    height: 14,
    borderRadius: 7,
    backgroundColor: theme.colors.informative,
    alignItems: 'center',
    justifyContent: 'center',
  }),
  viewer: view({ width: '100%', alignItems: 'center' }),
  viewerImage: { width: '100%', aspectRatio: 1, maxHeight: '100%' } as ImageStyle,
});

/**
 * Derived from the function, so a style added there is known at once to each component that
 * receives the styles as a prop, and a removed one shows up as a type error where it is still
 * used.
 */
export type RequirementStyles = ReturnType<typeof createRequirementStyles>;
