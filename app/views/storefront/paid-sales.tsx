/*
 * Shows the paid sales in two forms: a card for each sale that still has a running status, and a
 * caption for each one put aside. Both lists read the same selector and return null for the
 * other's entries, so a sale appears in just one of them. A card takes its icon, text and button
 * from the status alone, and its button only dispatches. The card therefore changes or goes away
 * when the stored list does, not when the button is pressed.
 */
import { StyleSheet, View } from 'react-native';
import { TvButton, TvCaption, TvFlatCard, TvIcon, TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { paid_sale_told, register_waiting_sales } from 'app/state/kiv/actions';
import { getPaidSales } from 'app/state/kiv/selectors';
import { putSaleAside } from 'app/state/kiv/thunks';
import type { PaidSale } from 'app/state/kiv/types';
import { ICON_NAMES_FOR_VARIANTS } from 'kit/constants/variants';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { variantColor } from 'kit/utils/variant-color';

/**
 * The keys are the statuses that a card accepts. A sale put aside has no entry, so its status has
 * to be ruled out before a card is rendered.
 */
const VARIANTS = { waiting: 'warning', sending: 'warning', registered: 'confirmation', refused: 'error' } as const;

/**
 * Cards and captions fill their translated texts from the same three values, so a placeholder
 * added to either text has to be supplied here.
 */
const describe = ({ sale }: PaidSale) => ({
  name: sale.customerFullName,
  total: sale.totalSaleAmount,
  payment: sale.paymentReference,
});

const PaidSaleCard = ({ paidSale, status }: { paidSale: PaidSale; status: keyof typeof VARIANTS }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const theme = useTvThemeMode();
  const variant = VARIANTS[status];
  // Every entry is built on each render, but a function runs only on a press. While a sale is
  // being sent there is no entry, hence no button to start it again. The retry names no sale,
  // whereas the other two actions pass on this one.
  const action = {
    waiting: { label: translate('global.tryAgain'), run: () => dispatch(register_waiting_sales()) },
    sending: undefined,
    registered: { label: translate('global.ok'), run: () => dispatch(paid_sale_told(paidSale)) },
    refused: { label: translate('kiv.paidSale.putAside'), run: () => dispatch(putSaleAside(paidSale)) },
  }[status];
  return (
    <View role="alert">
      <TvFlatCard
        left={
          <TvIcon
            color={readableColor(variantColor(theme, variant), theme.colors.surface, 3)}
            name={ICON_NAMES_FOR_VARIANTS[variant] ?? ''}
          />
        }
        style={styles.card}
      >
        <TvText>{translate(`kiv.paidSale.${status}`, describe(paidSale))}</TvText>
        {/* Below the text, because small phones have no room for both side by side. */}
        {action ? <TvButton label={action.label} mode="text" onPress={action.run} size="small" style={styles.action} /> : null}
      </TvFlatCard>
    </View>
  );
};

/** Earlier orders that are already paid. Their status is shown separately from the cart. */
export const PaidSales = () => {
  const paidSales = useAppSelector(getPaidSales);
  // The check for null also narrows the type of the status to the four that a card can show.
  return paidSales.map((paidSale) =>
    paidSale.status === 'aside' ? null : <PaidSaleCard key={paidSale.id} paidSale={paidSale} status={paidSale.status} />,
  );
};

/** Orders that a buyer paid and the service never accepted. They are kept as proof of the payment. */
export const SalesPutAside = () => {
  const translate = useTranslate();
  const paidSales = useAppSelector(getPaidSales);
  return paidSales.map((paidSale) =>
    paidSale.status === 'aside' ? <TvCaption key={paidSale.id}>{translate('kiv.paidSale.aside', describe(paidSale))}</TvCaption> : null,
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 12, paddingTop: 12, paddingBottom: 4, paddingHorizontal: 4, marginVertical: 4 },
  action: { alignSelf: 'flex-end', marginHorizontal: 0 },
});
