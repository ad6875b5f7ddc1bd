/*
 * Shows one row with a label and a coloured tag for the account balance. The sign picks the
 * translation and the tag colour, while the amount itself is printed without a sign. It keeps no
 * state, so both payment screens can use it as their list header.
 */
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import { TAG_COLORS } from './entry-label';

/**
 * Takes the place of the amount when the balance is missing or 0.
 */
const NOTHING = '- - - -.- -';

/** The member's credit with the unit, or their debt. */
export const Balance = ({ balance }: { balance?: number }) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  // A balance of 25 uses balanceAmount with 25, and -25 uses balanceAmountNegative, also with 25.
  const key = balance && balance > 0 ? 'logs.payment.balanceAmount' : 'logs.payment.balanceAmountNegative';
  return (
    <View style={[styles.row, { backgroundColor: colors.surface }]} testID="payment-balance">
      <TvText style={styles.label}>{translate('logs.payment.balanceLabel')}</TvText>
      <View style={[styles.tag, { backgroundColor: balance && balance > 0 ? TAG_COLORS.green : TAG_COLORS.red }]}>
        <TvText style={styles.amount}>{balance ? translate(key, { amount: Math.abs(balance) }) : NOTHING}</TvText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  label: { ...fonts.bold, flexShrink: 1 },
  tag: { borderRadius: 4, paddingHorizontal: 10, paddingVertical: 5 },
  amount: { ...fonts.bold, color: '#FFFFFF' },
});
