import { View } from 'react-native';
import { kitText } from '../texts';
import { TvH3, TvText } from '../typography';
import { toMonthTitle } from '../utils/calendar-days';
import type { CalendarStyles } from './calendar-styles';
import { TvIconButton } from './tv-icon-button';

interface MonthHeaderProps {
  month: Date;
  /** Told how many months to go on, or back. */
  onTurn: (count: number) => void;
  styles: CalendarStyles;
}

/** The month's name between its arrows, and the weekdays over its columns. */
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
      {/* Each day says its weekday itself. */}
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
