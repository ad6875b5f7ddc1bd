/*
 * Shows the products in the cart above a sheet with the costs, and lets the sheet take over the
 * screen. The only local state is `expanded`, which this component owns and `OrderSummary` toggles
 * through a callback. Products come from the active order in the store, so a quantity changed in a
 * card or in the summary reaches both parts without passing through here.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getActiveOrder } from 'app/state/kiv/selectors';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { ConnectedProductCard } from './connected-product-card';
import { EmptyProductsList } from './empty-state';
import { KIVLayout } from './kiv-layout';
import { useOwnStorefront } from './use-own-storefront';
import { OrderSummary } from './order-summary';

/** The cart, with the costs below. */
export const StoreFrontCheckout = () => {
  useOwnStorefront();
  const translate = useTranslate();
  const { COMPONENT_SEPARATOR } = useAppTheme();
  const { colors, shadow } = useTvThemeMode();
  // The order is an object keyed by product ID, so the rows follow its key order: ascending for
  // integer-like keys, then insertion order for the others. An empty order gives an empty array,
  // which brings up the placeholder.
  const products = Object.values(useAppSelector(getActiveOrder)).map(({ product }) => product);
  const [expanded, setExpanded] = useState(false);
  // Expanding unmounts the list instead of covering it, and `fill` then gives the sheet the free
  // height. The list therefore starts at the top again after collapsing. Its separator is a top
  // border from the second row on, so three products get two lines.
  return (
    <KIVLayout title={translate('kiv.orderSummary.title')}>
      {expanded ? null : (
        <ScrollView contentContainerStyle={[contentColumn, styles.list]} keyboardShouldPersistTaps="handled" style={styles.fill}>
          {products.length === 0 ? <EmptyProductsList /> : null}
          {products.map((product, place) => (
            <View key={product.id} style={[styles.row, place > 0 && { borderTopWidth: 1, borderTopColor: COMPONENT_SEPARATOR }]}>
              <ConnectedProductCard product={product} transparent />
            </View>
          ))}
        </ScrollView>
      )}
      <View style={[styles.sheet, shadow(), { backgroundColor: colors.surface }, expanded && styles.fill]}>
        <OrderSummary expanded={expanded} onExpand={() => setExpanded((isOpen) => !isOpen)} />
      </View>
    </KIVLayout>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { flexGrow: 1, paddingHorizontal: 16 },
  row: { paddingVertical: 12 },
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16, elevation: 8 },
});
