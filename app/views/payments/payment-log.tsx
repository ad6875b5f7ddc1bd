/*
 * Draws the card for one payment entry: amount, status tag, description, date line, notes and,
 * where allowed, a pay button. BaseCard supplies the frame with the coin at the side, and the
 * payments made for a charge are listed below it as PaymentEntry blocks. The rules for dates and
 * for paying come from payment-rules, so the card only displays their results. Amounts appear
 * without a sign, so an entry of -40 reads as 40.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCaption, TvCard, TvImage, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { Flag } from 'app/components/flags';
import { trvCoin } from 'app/components/library/log-images';
import { paymentLogPictures } from 'app/components/pictures/payment-logs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import type { AppliedRow, Charge, PaymentLogRow } from 'app/state/payments/types';
import { formatDate } from 'app/utils/dates';
import { EntryLabel } from './entry-label';
import { getDateLabel, getDateLine, shouldShowPayBtn } from './payment-rules';

/**
 * The pay button needs this flag as well as a positive answer from shouldShowPayBtn.
 */
const PAY_FLAG = ['payments', 'payButton'] as const;

interface BaseCardProps {
  color: string;
  /**
   * Goes below the coin and the content, across the full width of the card.
   */
  cardDetails?: ReactNode;
  children: ReactNode;
}

export const BaseCard = ({ color, cardDetails, children }: BaseCardProps) => (
  <TvCard style={styles.card}>
    <View style={styles.row}>
      <View style={[styles.side, { backgroundColor: color }]}>
        <TvImage resizeMode="contain" source={paymentLogPictures.coinBg} style={styles.coinBackground} />
        <TvImage resizeMode="contain" source={paymentLogPictures.coin} style={styles.coin} />
      </View>
      <View style={styles.content}>{children}</View>
    </View>
    {cardDetails}
  </TvCard>
);

/**
 * Notes that are missing or consist of spaces render nothing, so no empty line is left.
 */
const Notes = ({ notes }: { notes?: string }) => (notes?.trim() ? <TvBodyText style={styles.notes}>{notes.trim()}</TvBodyText> : null);

/** A payment for a charge, shown inside the charge's card. */
export const PaymentEntry = ({ entry }: { entry: AppliedRow }) => {
  // The date text falls back to an empty string, because a payment may have no logDate.
  const translate = useTranslate();
  return (
    <View style={styles.applied}>
      <View style={styles.line}>
        <TvText style={[styles.bold, styles.shrink]}>{entry.description}</TvText>
        <TvText>{translate('logs.payment.amount', { amount: Math.abs(entry.amount) })}</TvText>
      </View>
      <TvCaption style={styles.date}>{translate(getDateLabel(entry), { date: entry.logDate ? formatDate(entry.logDate) : '' })}</TvCaption>
      <Notes notes={entry.notes} />
    </View>
  );
};

export interface PaymentLogProps {
  entry: PaymentLogRow;
  /** True for the adult's own account, and false for a scout's. */
  isParent: boolean;
}

/**
 * With memo, a card is drawn again only when its entry object or isParent changes, or a hook it
 * uses reports a change. Entries must therefore be replaced and not mutated, or the card keeps
 * showing old data.
 */
export const PaymentLog = memo(function PaymentLog({ entry, isParent }: PaymentLogProps) {
  const translate = useTranslate();
  // isParent has no effect on the card's look. It is only passed on to PaypalView with the entry.
  const { navigate } = useNavigate();
  const { colors } = useTvThemeMode();
  // Only charges have these fields. For other entries the list is empty and total is undefined.
  const { payments = [], total } = entry as Partial<Charge>;
  const { label, date } = getDateLine(entry);
  const canPay = shouldShowPayBtn({ entryTotal: total, paypalClientId: entry.clientId, paymentType: entry.paymentType });
  // The key is the payout batch id, or the log id for a payment without one. The dividing line is
  // drawn before each payment but the first, so three payments get two lines.
  const details = payments.map((payment, place) => (
    <View key={payment.payoutBatchId ?? (payment as PaymentLogRow).paymentLogId}>
      {place > 0 ? <View style={styles.rule} /> : null}
      <PaymentEntry entry={payment} />
    </View>
  ));
  // cardDetails is left undefined when there are no payments, because an empty box would still add
  // its padding.
  return (
    <BaseCard cardDetails={details.length > 0 ? <View style={styles.details}>{details}</View> : undefined} color={colors.specialPrimary}>
      <View style={[styles.line, styles.amounts]}>
        <View style={styles.amount}>
          <TvImage height={24} resizeMode="contain" source={trvCoin} width={24} />
          <TvText style={styles.bold}>{translate('logs.payment.amount', { amount: Math.abs(entry.amount) })}</TvText>
        </View>
        <EntryLabel entry={entry} />
      </View>
      <View style={styles.line}>
        <TvText style={[styles.bold, styles.shrink]}>{entry.description}</TvText>
        {canPay ? (
          <Flag name={PAY_FLAG}>
            <TvButton
              label={translate('logs.payment.paypal.payBtn').toUpperCase()}
              labelStyle={styles.bold}
              mode="outlined"
              onPress={() => navigate('PaypalView', { entry, isParent })}
              size="small"
              style={styles.pay}
            />
          </Flag>
        ) : null}
      </View>
      <TvCaption style={styles.date}>{translate(label, { date })}</TvCaption>
      <Notes notes={entry.notes} />
    </BaseCard>
  );
});

/**
 * The coin is positioned absolutely, so it doesn't take up space and lies centred on its 64-point
 * background. The card's hidden overflow clips the coloured side to the card's shape.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  row: { flexDirection: 'row' },
  side: { width: 80, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  coinBackground: { width: 64, height: 64 },
  coin: { position: 'absolute', width: 48, height: 48 },
  content: { flex: 1, gap: 6, padding: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  // On narrow phones and with large text, the tag moves below the amount, so that both are fully visible.
  amounts: { flexWrap: 'wrap', rowGap: 6 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  bold: fonts.bold,
  shrink: { flexShrink: 1 },
  pay: { marginVertical: 0, marginRight: 0 },
  date: { textTransform: 'uppercase' },
  notes: { marginTop: 2 },
  details: { paddingVertical: 4 },
  applied: { paddingHorizontal: 16, paddingVertical: 10, gap: 2 },
  rule: { alignSelf: 'center', width: '95%', height: 1, backgroundColor: '#e6e6e6' },
});
