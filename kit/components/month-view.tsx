import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { Calendar } from 'react-native-calendars';
import type { DateData } from 'react-native-calendars';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { fromDayKey, moveToMonth, toDayKey } from '../utils/calendar-days';
import { createMonthLook } from './calendar-styles';
import type { CalendarStyles } from './calendar-styles';
import { TvIcon } from './tv-icon';

/** Whatever the month calendar can draw for a day, a dot for example. */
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
  // The month calendar turns its pages itself and reports them; told the month again, it would turn twice.
  const [firstDate] = useState(() => toDayKey(visibleDate));
  const look = useMemo(() => ({ ...createMonthLook(theme), ...calendarStyle }), [calendarStyle, theme]);
  const marked = useMemo(() => markSelection(markedDates, selectedDay), [markedDates, selectedDay]);
  return (
    <Calendar
      // The calendar keeps the look it was first given.
      key={`${theme.key}-${theme.dark}`}
      testID="calendar"
      initialDate={firstDate}
      hideExtraDays
      disableMonthChange
      enableSwipeMonths
      monthFormat="MMM yyyy"
      markedDates={marked}
      theme={look as never}
      onMonthChange={({ year, month }: DateData) => onChangeVisibleDate(moveToMonth(visibleDate, year, month - 1))}
      onDayPress={({ dateString }: DateData) => onSelectDay(fromDayKey(dateString))}
      renderArrow={(direction: string) => (
        // Pressed by the calendar's own area around it, which has no name.
        <View role="button" tabIndex={-1} aria-label={kitText(direction === 'left' ? 'previousMonth' : 'nextMonth')}>
          <TvIcon
            name={`keyboard-arrow-${direction}`}
            iconStyle={[styles.arrow, { position: 'relative', textAlign: 'center' }]}
          />
        </View>
      )}
    />
  );
};
