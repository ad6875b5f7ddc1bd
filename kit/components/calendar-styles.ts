/*
 * Builds the styles of the calendar from a theme: one set for the header, week view and buttons,
 * and another for the month calendar. Both are plain functions of the theme, so they have to be
 * called again when it changes. They share the palette's blue for the selected day and one helper
 * for the colour of the marks, which keeps the two views alike.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import { colors as palette } from '../theme/colors';
import type { TvTheme } from '../theme/types';
import { readableColor, readablePair } from '../utils/colors';

/**
 * Taken from the palette and not from the theme, so light and dark themes start from the same
 * blue.
 */
const { informativeBlue } = palette.trafficLight;
/** The dark blue of the marks is invisible on dark surfaces. */
const getMarkColor = ({ dark, colors }: TvTheme) => (dark ? colors.text : palette.secondary.trevanaDarkBlue);

export const createCalendarStyles = (theme: TvTheme) => {
  // The week view's sizes depend on each other. A day takes 32 plus margins of 12 on both sides,
  // 56 in all, while its name reaches 10 beyond each edge and is 52 wide. That leaves 4 between
  // neighbouring names, so a smaller margin or a wider name can make them touch.
  const { colors, singleSpace, fonts, fontSizes } = theme;
  // The casts keep values such as 'row' from widening to string, which the style types would
  // refuse.
  return {
    calendarContainer: {
      backgroundColor: colors.surface,
      paddingTop: singleSpace,
      paddingHorizontal: singleSpace,
    } as ViewStyle,
    headerContainer: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 } as ViewStyle,
    monthSelectorContainer: { flexDirection: 'row', marginTop: 12 } as ViewStyle,
    monthName: { marginTop: 10, marginHorizontal: 12 } as TextStyle,
    monthHeader: {
      flexDirection: 'row',
      justifyContent: 'space-between',
      alignItems: 'center',
      marginTop: 6,
      paddingHorizontal: 15,
    } as ViewStyle,
    monthTitle: { margin: 10 } as TextStyle,
    arrowButton: { padding: 10 } as ViewStyle,
    arrow: { fontSize: fontSizes.xBig, width: 50, textAlign: 'center', color: colors.text } as TextStyle,
    weekdays: { flexDirection: 'row', justifyContent: 'space-around', marginTop: 7, paddingHorizontal: 5 } as ViewStyle,
    weekday: {
      width: 36,
      marginTop: 2,
      marginBottom: 7,
      textAlign: 'center',
      fontSize: fontSizes.medium + 1,
      letterSpacing: 0,
    } as TextStyle,
    weekviewContainer: { flexDirection: 'row', paddingVertical: 12 } as ViewStyle,
    weekDay: { width: 32, marginHorizontal: 12, paddingVertical: 4 } as ViewStyle,
    // Wider than the day below it, so that the name stays on one line in large text.
    weekDayName: { ...fonts.medium, fontWeight: '500', marginHorizontal: -10 } as TextStyle,
    weekDayNumber: { textAlign: 'center', marginBottom: 3 } as TextStyle,
    selected: { borderBottomWidth: 3, borderBottomColor: informativeBlue } as ViewStyle,
    selectedDayText: { ...fonts.bold, fontWeight: 'bold', color: readableColor(colors.primary, colors.surface) } as TextStyle,
    expandButtonContainer: { flexDirection: 'row', justifyContent: 'center', marginTop: -5 } as ViewStyle,
    expandButton: {
      backgroundColor: colors.surface,
      borderRadius: 8,
      borderTopLeftRadius: 0,
      borderTopRightRadius: 0,
    } as ViewStyle,
    // Aligns the button with the month's name.
    todayButton: { backgroundColor: colors.surface, marginTop: 12 } as ViewStyle,
    todayLabel: { color: readableColor(colors.informative, colors.surface) } as TextStyle,
    mark: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: getMarkColor(theme), alignSelf: 'center' } as ViewStyle,
  };
};

/**
 * Derived from the function, so a style added or renamed there changes this type without a second
 * edit.
 */
export type CalendarStyles = ReturnType<typeof createCalendarStyles>;

/** The styles of the month calendar, under the names that its library uses. */
export const createMonthLook = (theme: TvTheme) => {
  const { colors, fontSizes } = theme;
  // Background and label are worked out as a pair, so use both: a label from elsewhere might not
  // be readable on this background.
  const selected = readablePair({ background: informativeBlue, label: palette.primary.trevanaWhite });
  // Shared by the hidden and the visible state. A day without a mark keeps its dot at opacity 0,
  // so the space stays taken and the numbers line up; visibleDot then only adds opacity and
  // colour.
  const dot = { width: 4, height: 4, borderRadius: 2, marginTop: 1, alignSelf: 'center' };
  return {
    calendarBackground: 'transparent',
    backgroundColor: 'transparent',
    dotColor: getMarkColor(theme),
    todayDotColor: getMarkColor(theme),
    selectedDotColor: colors.surface,
    todayTextColor: colors.text,
    dayTextColor: colors.text,
    'stylesheet.day.basic': {
      base: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
      text: { fontSize: fontSizes.medium, fontWeight: '300', color: colors.text, backgroundColor: 'transparent' },
      dot: { ...dot, opacity: 0 },
      visibleDot: { opacity: 1, backgroundColor: getMarkColor(theme) },
      selected: { backgroundColor: selected.background, borderRadius: 3 },
      selectedText: { color: selected.label, fontWeight: 'bold' },
      selectedDot: { backgroundColor: palette.grayScale.gray1, position: 'absolute', bottom: 1 },
    },
    'stylesheet.calendar.main': {
      container: { backgroundColor: colors.surface, paddingLeft: 5, paddingRight: 5, flex: 1 },
    },
  };
};
