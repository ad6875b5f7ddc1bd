/*
 * Draws the small coloured tag on a payment card. getEntryStatus makes the decision and returns
 * colour, icon, label and amount, and this component only turns them into a view.
 */
import { StyleSheet, View } from 'react-native';
import { TvIcon, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import type { PaymentLogRow } from 'app/state/payments/types';
import { getEntryStatus } from './payment-rules';

/**
 * The keys are the values of status.color, so a new status colour needs an entry here and in
 * TEXT_COLORS. Balance takes its green and red from here too.
 */
export const TAG_COLORS = { green: '#028002', orange: '#ffb225', red: '#dd0000' } as const;
/** White text isn't readable on orange. */
const TEXT_COLORS = { green: '#FFFFFF', orange: '#332200', red: '#FFFFFF' } as const;

/** Shows whether an entry is settled, due or late. */
export const EntryLabel = ({ entry }: { entry: PaymentLogRow }) => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  const status = getEntryStatus(entry);
  // An entry without a status gets no tag at all, so callers can render this for every row.
  if (!status) return null;
  const color = TEXT_COLORS[status.color];
  return (
    <View style={[styles.tag, { backgroundColor: TAG_COLORS[status.color] }]} testID={`qa-${status.color}-label`}>
      <TvIcon color={color} name={status.icon} size={16} />
      <TvText style={[fonts.bold, { color, fontSize: fontSizes.medium }]}>
        {translate(`logs.payment.labels.${status.label}`, { amount: status.amount })}
      </TvText>
    </View>
  );
};

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 4, paddingHorizontal: 6, paddingVertical: 3 },
});
