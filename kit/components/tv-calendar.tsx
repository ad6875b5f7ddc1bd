import { Suspense, lazy, memo, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import type { ScrollView } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { DAY_WIDTH, getStripStart, isSameMonth } from '../utils/calendar-days';
import { TvCaption } from '../typography';
import { useEffectWhen } from '../utils/use-effect-when';
import { createCalendarStyles } from './calendar-styles';
import type { CalendarStyles } from './calendar-styles';
import { DayStrip } from './day-strip';
import type { MarkedDates } from './month-view';
import { TvIconButton } from './tv-icon-button';

interface TvCalendarProps {
  /** Shows the month as a grid; otherwise as a strip of days. */
  showMonthView: boolean;
  /** Called when the user switches the view. The caller then changes `showMonthView`. */
  handleToggleView: (visibleDate: Date) => void;
  markedDates?: MarkedDates | null;
  onSelectedDate?: (date: Date) => void;
  theme?: PartialTheme | null;
  calendarStyle?: Record<string, unknown>;
  weekStyle?: Partial<CalendarStyles>;
}

const NO_MARKS: MarkedDates = {};
/** Reserves the height of a month, so that nothing moves when it has loaded. */
const MONTH_HEIGHT = { minHeight: 280 };

const MissingMonth = () => <TvCaption>{kitText('monthNeedsConnection')}</TvCaption>;

// The month calendar is large, so it is downloaded when the user first opens a month.
const MonthView = lazy(() =>
  import('./month-view').then(
    (module) => ({ default: module.MonthView }),
    () => ({ default: MissingMonth as unknown as typeof import('./month-view').MonthView }),
  ),
);

export const TvCalendar = memo(function TvCalendar({
  showMonthView,
  handleToggleView,
  markedDates,
  onSelectedDate,
  theme: partialTheme,
  calendarStyle,
  weekStyle,
}: TvCalendarProps) {
  const theme = useTvThemeMode(partialTheme);
  const ownStyles = useStyleSheet(theme, createCalendarStyles);
  const styles = useMemo(() => ({ ...ownStyles, ...weekStyle }), [ownStyles, weekStyle]);
  const [visibleDate, setVisibleDate] = useState(() => new Date());
  const [selectedDay, setSelectedDay] = useState<Date | null>(visibleDate);
  const [dayWidth, setDayWidth] = useState(DAY_WIDTH);
  /** The day that was last reported to the caller, whose content for that day is still shown. */
  const reportedDay = useRef(visibleDate);
  const strip = useRef<ScrollView>(null);

  const scrollTo = (day: Date, animated: boolean) => strip.current?.scrollTo({ x: getStripStart(day, dayWidth), y: 0, animated });
  const select = (day: Date) => {
    reportedDay.current = day;
    setSelectedDay(day);
    onSelectedDate?.(day);
  };
  const goToToday = () => {
    const now = new Date();
    scrollTo(now, true);
    setVisibleDate(now);
    select(now);
  };
  const toggleView = () => {
    if (!showMonthView) setSelectedDay(null);
    handleToggleView(visibleDate);
  };
  useEffectWhen(() => {
    if (showMonthView) return;
    const day = selectedDay ?? reportedDay.current;
    setSelectedDay(day);
    // Not animated: leaving the screen at once would stop the strip halfway.
    if (isSameMonth(visibleDate, day)) scrollTo(day, false);
  }, [showMonthView, dayWidth]);

  const viewProps = {
    visibleDate,
    onChangeVisibleDate: setVisibleDate,
    selectedDay,
    onSelectDay: select,
    markedDates: markedDates ?? NO_MARKS,
    styles,
    theme: partialTheme,
  };
  return (
    <>
      <View style={styles.calendarContainer}>
        {showMonthView ? (
          <Suspense fallback={<View style={MONTH_HEIGHT} />}>
            <MonthView {...viewProps} calendarStyle={calendarStyle} />
          </Suspense>
        ) : (
          <DayStrip {...viewProps} dayWidth={dayWidth} onDayWidth={setDayWidth} scroll={strip} onToday={goToToday} />
        )}
      </View>
      <View style={styles.expandButtonContainer}>
        <TvIconButton
          name={showMonthView ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
          size={32}
          color={theme.colors.text}
          style={styles.expandButton}
          accessibilityLabel={showMonthView ? kitText('showDays') : kitText('showMonth')}
          testID={`${showMonthView ? 'close' : 'open'}calendarMonth_view`}
          onPress={toggleView}
        />
      </View>
    </>
  );
});
