/*
 * Shows the amounts of the order and leads on to the payment, with an offer to round the total up.
 * The amounts come ready from `getOrderDetails`; only the row prices and the rounding are
 * calculated here. A press on the button goes through `checkout`, which asks about rounding if
 * there is something to round, and then through `goOn`, which stores the answer and opens the next
 * screen. The parent owns `expanded`, which decides whether the items are listed.
 */
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { TvButton, TvCaption, TvIcon, TvIconButton, TvText } from 'kit';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { set_roundup, update_product_quantity } from 'app/state/kiv/actions';
import { getActiveOrder, getOrderDetails } from 'app/state/kiv/selectors';
import type { OrderItem as Item } from 'app/state/kiv/types';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useModal } from './use-modal';
import { fonts } from 'kit/theme/fonts';

interface SummaryHeaderProps {
  title: string;
  numItems: string;
  expanded: boolean;
  onPress: () => void;
}

/**
 * Keeps no state of its own. The whole row is the button, and the arrow and `aria-expanded` both
 * follow the prop.
 */
const SummaryHeader = ({ title, numItems, expanded, onPress }: SummaryHeaderProps) => (
  <TouchableOpacity accessibilityRole="button" aria-expanded={expanded} onPress={onPress} style={styles.row}>
    <View style={styles.grow}>
      <TvText style={styles.bold}>{title}</TvText>
      <TvCaption>{numItems}</TvCaption>
    </View>
    <TvIcon name={expanded ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} />
  </TouchableOpacity>
);

/**
 * Deleting uses the same action as the quantity buttons of the product card, with a quantity of 0.
 * The price is for the whole row: 2 pieces at 4.50 show 9.00, and a product without a price counts
 * as 0.
 */
const OrderItem = ({ item: { quantity, product } }: { item: Item }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      <View style={styles.grow}>
        <TvText>{product.name}</TvText>
        <TvCaption style={styles.bold}>{translate('kiv.productCard.sku', { sku: product.sku })}</TvCaption>
      </View>
      <TvText style={styles.quantity}>{quantity}</TvText>
      <TvText style={styles.price}>{translate('kiv.money', { amount: quantity * (product.price ?? 0) })}</TvText>
      <TvIconButton
        accessibilityLabel={`${translate('global.delete')} ${product.name ?? ''}`}
        name="delete-outline"
        onPress={() => dispatch(update_product_quantity({ product, quantity: 0 }))}
      />
    </View>
  );
};

/** The total rounded up to a whole dollar, and the difference in cents. */
const toWholeDollars = (total: number): { roundedTotal: number; cents: number } => {
  const roundedTotal = Math.ceil(total);
  // The rounding removes the floating-point remainder. For a total of 23.4, `roundedTotal` is 24
  // and the difference times 100 is 60.00000000000014, which becomes 60 cents. A total of 12 stays
  // 12 with 0 cents.
  return { roundedTotal, cents: Math.round((roundedTotal - total) * 100) };
};

interface OrderSummaryProps {
  expanded: boolean;
  onExpand: () => void;
}

/** The number of items, the amounts and the button for the payment. */
export const OrderSummary = ({ expanded, onExpand }: OrderSummaryProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { showInfo, showConfirmation } = useModal();
  const { COMPONENT_SEPARATOR, FONT_FAMILY_HEADING } = useAppTheme();
  const theme = useTvThemeMode();
  // Needed only for the expanded list. The amounts below don't add up these rows but come from the
  // selector.
  const items = Object.values(useAppSelector(getActiveOrder));
  const { subtotal, feesAmount, orderTotal: total, itemsCount } = useAppSelector(getOrderDetails);
  const money = (amount: number) => translate('kiv.money', { amount });

  // Both answers and the case without a question end here, so the choice is stored on each way to
  // the payment. For 23.4, true stores a `roundedTotal` of 24 with 60 cents, and false stores 23.4
  // with 0 cents.
  const goOn = (roundUp: boolean) => {
    const { roundedTotal, cents } = toWholeDollars(total);
    // The action carries all four values even without rounding, which replaces an earlier choice
    // when the user comes back and decides differently. It is dispatched before the navigation, so
    // the next screen doesn't open ahead of it.
    dispatch(set_roundup(roundUp ? { total, roundUp, roundedTotal, cents } : { total, roundUp, roundedTotal: total, cents: 0 }));
    navigate('StoreFrontCheckoutInfo');
  };
  const checkout = () => {
    const { roundedTotal, cents } = toWholeDollars(total);
    // A whole amount has nothing to round, so the question is skipped. The strict comparison works
    // because `Math.ceil` returns a whole number unchanged.
    if (roundedTotal === total) {
      goOn(false);
      return;
    }
    // For 23.4 the message gets "24.00" and 60. Nothing is stored or opened until one of the two
    // buttons is pressed.
    showConfirmation({
      title: translate('kiv.orderSummary.roundUpModal.title'),
      message: translate('kiv.orderSummary.roundUpModal.message', { rounded: roundedTotal.toFixed(2), cents }),
      actionLabel: translate('kiv.orderSummary.roundUpModal.action'),
      onAction: () => goOn(true),
      secondaryActionLabel: translate('kiv.orderSummary.roundUpModal.cancel'),
      // Declining the rounding still continues to the payment, with the exact total. It doesn't
      // cancel the checkout.
      onSecondaryAction: () => goOn(false),
    });
  };

  // The button stays disabled without items or with a total of 0, so `checkout` starts only with a
  // positive amount. When expanded, the summary and the list inside it both take the free height,
  // which lets the items scroll while the amounts and the button stay in view.
  return (
    <View style={[contentColumn, styles.summary, expanded && styles.grow]}>
      <SummaryHeader
        expanded={expanded}
        numItems={translate('kiv.orderSummary.numItems', { numItems: itemsCount })}
        onPress={onExpand}
        title={translate('kiv.orderSummary.title')}
      />
      {expanded ? (
        <ScrollView style={styles.grow}>
          {items.map((item) => (
            <OrderItem item={item} key={item.product.id} />
          ))}
        </ScrollView>
      ) : null}
      <View style={[styles.amounts, { borderColor: COMPONENT_SEPARATOR }]}>
        <View style={styles.row}>
          <TvText style={styles.grow}>{translate('kiv.orderSummary.subtotal')}</TvText>
          <TvText>{money(subtotal)}</TvText>
        </View>
        <View style={styles.row}>
          <TvText>{translate('kiv.orderSummary.payFees')}</TvText>
          <TvIconButton
            accessibilityLabel={translate('kiv.orderSummary.feesModal.title')}
            color={theme.colors.informative}
            name="info"
            onPress={() =>
              showInfo({
                title: translate('kiv.orderSummary.feesModal.title'),
                message: translate('kiv.orderSummary.feesModal.info'),
              })
            }
            size={18}
          />
          <TvText style={[styles.grow, styles.right]}>{money(feesAmount)}</TvText>
        </View>
      </View>
      <View style={styles.row}>
        <TvText style={[styles.grow, styles.bold]}>{translate('kiv.orderSummary.totalLabel')}</TvText>
        <TvText style={[styles.bold, { fontSize: theme.fontSizes.big, color: readableText(theme, theme.colors.primary) }]}>
          {money(total)}
        </TvText>
      </View>
      <TvButton
        disabled={itemsCount <= 0 || total <= 0}
        label={translate('kiv.orderSummary.checkout').toUpperCase()}
        labelStyle={{ fontFamily: FONT_FAMILY_HEADING, fontWeight: 'bold' }}
        onPress={checkout}
        size="large"
        testID="checkout"
      />
    </View>
  );
};

/**
 * `grow` serves two directions: inside a row it widens a text and pushes the rest to the right,
 * and in the column it stretches the height. The minimum widths of `quantity` and `price` keep the
 * numbers of short rows aligned.
 */
const styles = StyleSheet.create({
  summary: { padding: 16, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40, gap: 8 },
  grow: { flex: 1 },
  right: { textAlign: 'right' },
  bold: { ...fonts.bold, fontWeight: 'bold' },
  quantity: { minWidth: 40, textAlign: 'right' },
  price: { minWidth: 80, textAlign: 'right' },
  amounts: { borderTopWidth: 1, borderBottomWidth: 1 },
});
