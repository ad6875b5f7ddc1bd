/*
 * Draws a month title with arrows and a today button above a sideways scrolling row of days. It
 * keeps no state: the visible date, the selection and the day width come from the owner, and
 * presses and measurements go back through callbacks. The width makes a round trip: the layout
 * event reports it to `onDayWidth`, and it returns as `dayWidth` to set the space around the days.
 */
import { memo } from 'react';
import type { RefObject } from 'react';
import { ScrollView, TouchableOpacity, View } from 'react-native';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { TvH3, TvText } from '../typography';
import {
  addMonths,
  fromDayKey,
  getDateAndDayArray,
  getDayWidth,
  getStripStart,
  isSameDay,
  toDayKey,
  toMonthTitle,
  toWeekdayName,
} from '../utils/calendar-days';
import { useStableCallback } from '../utils/use-stable-callback';
import type { CalendarStyles } from './calendar-styles';
import type { MarkedDates } from './month-view';
import { TvButton } from './tv-button';
import { TvIconButton } from './tv-icon-button';

interface DayStripProps {
  /**
   * Decides which days are listed and what the title says. The arrows ask for a date one month
   * away and leave the selection alone.
   */
  visibleDate: Date;
  onChangeVisibleDate: (date: Date) => void;
  /**
   * Null means that no day is shown as selected.
   */
  selectedDay: Date | null;
  onSelectDay: (day: Date) => void;
  onToday: () => void;
  /**
   * Used for the margins of each day and for the starting offset of the strip. That offset is
   * computed from today's date, not from `visibleDate`.
   */
  dayWidth: number;
  /** Receives the width of a day once the strip has been measured. */
  onDayWidth: (width: number) => void;
  /**
   * The keys must have the form that `toDayKey` gives, or the lookup misses. Here only truthiness
   * counts: true and a marking object draw the same mark, while false, null and a missing key draw
   * none.
   */
  markedDates: MarkedDates;
  /**
   * The owner holds this ref, so it can scroll the strip itself.
   */
  scroll: RefObject<ScrollView | null>;
  styles: CalendarStyles;
  theme?: PartialTheme | null;
}

/** The date as text without the name of the time zone, such as "Wed Mar 20 2024 00:00:00 GMT+0100". */
const toPlainText = (date: Date) => date.toString().replace(/ \(.*\)$/, '');

/**
 * The part of a day's width that isn't margin. A width of 48 leaves (48 - 32) / 2 = 8 on each
 * side; a width below 32 makes the margins negative.
 */
const TEXT_WIDTH = 32;

interface DayProps {
  /**
   * A string, because `memo` compares props by identity: a `Date` created anew would count as a
   * change even for the same day.
   */
  dayKey: string;
  isSelected: boolean;
  isMarked: boolean;
  width: number;
  onSelect: (day: Date) => void;
  styles: CalendarStyles;
}

/** Memoised because a month has many days: a day renders again only when its own props change. */
const Day = memo(function Day({ dayKey, isSelected, isMarked, width, onSelect, styles }: DayProps) {
  const day = fromDayKey(dayKey);
  const textStyle = [styles.weekDayNumber, isSelected && styles.selectedDayText];
  return (
    <TouchableOpacity
      onPress={() => onSelect(day)}
      testID={`${toPlainText(day)}-${isSelected ? 'selected' : ''}`}
      accessibilityRole="button"
      accessibilityLabel={`${toWeekdayName(day)} ${day.getDate()} ${toMonthTitle(day)}`}
      accessibilityState={{ selected: isSelected }}
      aria-pressed={isSelected}
      style={[styles.weekDay, { marginHorizontal: (width - TEXT_WIDTH) / 2 }, isSelected && styles.selected]}
    >
      <TvText style={[styles.weekDayName, textStyle]}>{toWeekdayName(day)}</TvText>
      <TvText style={textStyle}>{day.getDate()}</TvText>
      {isMarked ? <View style={styles.mark} /> : null}
    </TouchableOpacity>
  );
});

export const DayStrip = ({
  visibleDate,
  onChangeVisibleDate,
  selectedDay,
  onSelectDay,
  onToday,
  dayWidth,
  onDayWidth,
  markedDates,
  scroll,
  styles,
  theme: partialTheme,
}: DayStripProps) => {
  const { colors } = useTvThemeMode(partialTheme);
  // Each `Day` gets this function instead of `onSelectDay`. A function that is new at every render
  // would defeat the memoisation of the days.
  const selectDay = useStableCallback(onSelectDay);
  return (
    <>
      <View style={styles.headerContainer}>
        <View style={styles.monthSelectorContainer}>
          <TvIconButton
            name="chevron-left"
            color={colors.text}
            accessibilityLabel={kitText('previousMonth')}
            onPress={() => onChangeVisibleDate(addMonths(visibleDate, -1))}
          />
          <TvH3 style={styles.monthName}>{toMonthTitle(visibleDate)}</TvH3>
          <TvIconButton
            name="chevron-right"
            color={colors.text}
            accessibilityLabel={kitText('nextMonth')}
            onPress={() => onChangeVisibleDate(addMonths(visibleDate, 1))}
          />
        </View>
        <TvButton
          label={kitText('today')}
          mode="outlined"
          size="small"
          style={styles.todayButton}
          labelStyle={styles.todayLabel}
          onPress={onToday}
        />
      </View>
      <ScrollView
        ref={scroll}
        horizontal
        onLayout={({ nativeEvent: { layout } }) => {
          // The strip has no width while its tab is hidden.
          if (layout.width > 0) onDayWidth(getDayWidth(layout.width));
        }}
        showsHorizontalScrollIndicator={false}
        contentOffset={{ x: getStripStart(new Date(), dayWidth), y: 0 }}
        contentContainerStyle={styles.weekviewContainer}
      >
        {getDateAndDayArray(visibleDate).map((day) => {
          // One key serves three purposes: React's identity for the day, the lookup in
          // `markedDates` and the prop from which `Day` rebuilds its date.
          const key = toDayKey(day);
          return (
            <Day
              key={key}
              dayKey={key}
              isMarked={Boolean(markedDates[key])}
              isSelected={selectedDay !== null && isSameDay(day, selectedDay)}
              onSelect={selectDay}
              width={dayWidth}
              styles={styles}
            />
          );
        })}
      </ScrollView>
    </>
  );
};
