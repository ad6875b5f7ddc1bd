/*
 * Shows the totals of a log in one row: the number of entries at the left, the number of places at
 * the right, and a larger column for each unit in between. Colours come from the same function as
 * in the entry cards, so that a unit looks alike in both.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ActivityLog, LogSummary } from 'app/state/scout-logs/types';
import { unitColor } from './log-entry';

interface ColumnProps {
  title: string;
  /**
   * Without an amount, the column keeps its title and shows no number. An amount of 0 is printed.
   */
  amount?: number;
  /**
   * If it is missing, the text keeps its default colour.
   */
  color?: string;
  isMain?: boolean;
}

const Column = ({ title, amount, color, isMain = false }: ColumnProps) => (
  <View style={styles.column}>
    <AppText size={isMain ? 'medium' : 'small'} style={styles.centred} textTransform="upperCase">
      {title}
    </AppText>
    <AppText bold style={[styles.centred, { fontSize: isMain ? 32 : 22 }, color ? { color } : undefined]}>
      {amount}
    </AppText>
  </View>
);

/** The totals of a log, shown above its entries. */
export const Summary = ({ type, summary }: { type: ActivityLog; summary: LogSummary }) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // A summary without totals leaves just the two outer columns.
  const { entriesAmount, locationsCount, total = [] } = summary;
  // The fixed amount of 2 gives the same wording whatever the real number is.
  const unitText = (unit: string): string => translate(`global.${unit}`, { amount: 2 });
  return (
    <View style={styles.row}>
      <Column amount={entriesAmount} title={unitText('entries')} />
      {total.map(({ unit, amount }) => (
        <Column
          amount={amount}
          color={unitColor(theme, type, unit, theme.PRIMARY)}
          isMain
          key={unit}
          title={translate('global.totalWithUnit', { unit: unitText(unit) })}
        />
      ))}
      <Column amount={locationsCount} title={unitText('locations')} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: 8, padding: 16 },
  column: { alignItems: 'center', flexShrink: 1 },
  centred: { textAlign: 'center' },
});
