import { View } from 'react-native';
import { kitText } from '../texts';
import { TvH3, TvText } from '../typography';
import { toMonthTitle } from '../utils/calendar-days';
import type { CalendarStyles } from './calendar-styles';
import { TvIconButton } from './tv-icon-button';

interface MonthHeaderProps {
  month: Date;
  /** Receives the number of months to move by; negative for earlier months. */
  onTurn: (count: number) => void;
  styles: CalendarStyles;
}

/** The name of the month between two arrows, with the weekdays below. */
export const MonthHeader = ({ month, onTurn, styles }: MonthHeaderProps) => {
  const arrow = (direction: 'left' | 'right') => (
    <TvIconButton
      name={`keyboard-arrow-${direction}`}
      iconStyle={styles.arrow}
      style={styles.arrowButton}
      accessibilityLabel={kitText(direction === 'left' ? 'previousMonth' : 'nextMonth')}
      onPress={() => onTurn(direction === 'left' ? -1 : 1)}
    />
  );
  return (
    <>
      <View style={styles.monthHeader}>
        {arrow('left')}
        <TvH3 aria-live="polite" style={styles.monthTitle}>
          {toMonthTitle(month)}
        </TvH3>
        {arrow('right')}
      </View>
      {/* Hidden from screen readers, because each day's own label includes its weekday. */}
      <View aria-hidden style={styles.weekdays}>
        {kitText('weekdays').map((name) => (
          <TvText key={name} numberOfLines={1} style={styles.weekday}>
            {name}
          </TvText>
        ))}
      </View>
    </>
  );
};
