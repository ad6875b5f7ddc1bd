/*
 * Connects the product card of the kit to the cart. The quantity is read from the active order by
 * product ID, and a change goes back as an action with the new absolute quantity, not as a
 * difference. The card keeps no copy, so the store alone decides which number and which total
 * appear.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { update_product_quantity } from 'app/state/kiv/actions';
import { DEFAULT_PRODUCT_IMAGE } from 'app/config/environments';
import { getActiveOrder } from 'app/state/kiv/selectors';
import type { Product } from 'app/state/kiv/types';
import { ProductCard } from 'kit/components/product-card';
import { useTvThemeMode } from 'kit/theme/theme-provider';

/**
 * Shows the unit price above the total for the quantity. The caller calculates `totalPrice`; a
 * product without a price shows 0 here, in line with the 0 used there.
 */
export const ProductCardDetails = ({ product, totalPrice }: { product: Product; totalPrice: number }) => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  return (
    <View style={styles.details}>
      <TvText style={{ fontSize: fontSizes.medium }}>{translate('kiv.productCard.sku', { sku: product.sku })}</TvText>
      <TvText style={{ fontSize: fontSizes.large }}>{translate('kiv.money', { amount: product.price ?? 0 })}</TvText>
      <TvText style={{ fontSize: fontSizes.big, fontWeight: '500' }}>{translate('kiv.money', { amount: totalPrice })}</TvText>
    </View>
  );
};

interface ConnectedProductCardProps {
  product: Product;
  transparent?: boolean;
}

/** A product with its quantity in the cart, which changes with each press. */
export const ConnectedProductCard = memo(function ConnectedProductCard({ product, transparent }: ConnectedProductCardProps) {
  const dispatch = useAppDispatch();
  // Selects a plain number, so a change to another product gives the same result and no new render
  // through this selector. A product that isn't in the order counts as 0.
  const quantity = useAppSelector((state) => getActiveOrder(state)[product.id]?.quantity ?? 0);
  // With 3 pieces at 4.50 the total is 13.50. `||` also replaces an empty thumbnail address with
  // the default picture, which `??` would let through.
  return (
    <ProductCard
      details={<ProductCardDetails product={product} totalPrice={quantity * (product.price ?? 0)} />}
      image={product.thumbnail || DEFAULT_PRODUCT_IMAGE}
      onQuantityChange={(next) => {
        // Skips the action when the card reports the quantity that is already in the cart.
        if (next !== quantity) dispatch(update_product_quantity({ product, quantity: next }));
      }}
      quantity={quantity}
      title={product.name}
      transparent={transparent}
    />
  );
});

const styles = StyleSheet.create({ details: { gap: 2, flexShrink: 1 } });
