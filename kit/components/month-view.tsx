import { useMemo } from 'react';
import { PanResponder, View } from 'react-native';
import { Calendar } from 'react-native-calendars';
import type { DateData } from 'react-native-calendars';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { addMonths, fromDayKey, toDayKey } from '../utils/calendar-days';
import { useStableCallback } from '../utils/use-stable-callback';
import { createMonthLook } from './calendar-styles';
import type { CalendarStyles } from './calendar-styles';
import { MonthHeader } from './month-header';

/** Anything that the calendar library can draw for a day, such as a dot. */
export type DayMarking = Record<string, unknown>;
export type MarkedDates = Readonly<Record<string, DayMarking | boolean | null | undefined>>;

interface MonthViewProps {
  visibleDate: Date;
  onChangeVisibleDate: (date: Date) => void;
  selectedDay: Date | null;
  onSelectDay: (day: Date) => void;
  markedDates: MarkedDates;
  calendarStyle?: Record<string, unknown>;
  styles: CalendarStyles;
  theme?: PartialTheme | null;
}

const markSelection = (markedDates: MarkedDates, selectedDay: Date | null): Record<string, DayMarking> => {
  const marked: Record<string, DayMarking> = {};
  for (const [key, marking] of Object.entries(markedDates)) {
    if (marking) marked[key] = marking === true ? { marked: true } : marking;
  }
  if (selectedDay) {
    const key = toDayKey(selectedDay);
    marked[key] = { ...marked[key], selected: true };
  }
  return marked;
};

/** How far the finger must move sideways to change the month. */
const SWIPE = 50;

/**
 * Replaces the library's header, a slider without a name that hides its arrows from screen readers. `MonthHeader` is shown
 * above instead.
 */
const NoHeader = () => null;

export const MonthView = ({
  visibleDate,
  onChangeVisibleDate,
  selectedDay,
  onSelectDay,
  markedDates,
  calendarStyle,
  styles,
  theme: partialTheme,
}: MonthViewProps) => {
  const theme = useTvThemeMode(partialTheme);
  const turnBy = useStableCallback((count: number) => onChangeVisibleDate(addMonths(visibleDate, count)));
  const swipe = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 10 && Math.abs(dx) > Math.abs(dy),
        onPanResponderRelease: (_event, { dx }) => {
          if (Math.abs(dx) > SWIPE) turnBy(dx > 0 ? -1 : 1);
        },
      }),
    [turnBy],
  );
  const look = useMemo(() => ({ ...createMonthLook(theme), ...calendarStyle }), [calendarStyle, theme]);
  const marked = useMemo(() => markSelection(markedDates, selectedDay), [markedDates, selectedDay]);
  return (
    <View {...swipe.panHandlers}>
      <MonthHeader month={visibleDate} onTurn={turnBy} styles={styles} />
      <Calendar
        // The library keeps its first theme, so a new theme needs a new calendar.
        key={`${theme.key}-${theme.dark}-${theme.fontSizes.medium}`}
        testID="calendar"
        initialDate={toDayKey(visibleDate)}
        customHeader={NoHeader}
        hideExtraDays
        disableMonthChange
        markedDates={marked}
        theme={look as never}
        onDayPress={({ dateString }: DateData) => onSelectDay(fromDayKey(dateString))}
      />
    </View>
  );
};
