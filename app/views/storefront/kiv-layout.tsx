import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { useHeaderColors } from 'app/components/frame/use-header-colors';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getNumItems } from 'app/state/kiv/selectors';
import { KivLayout } from 'kit/components/kiv-layout';

/** The layout of all storefront screens, with a back button and the cart. */
export const KIVLayout = (props: ComponentProps<typeof KivLayout>) => {
  const { navigate } = useNavigate();
  const theme = useHeaderColors();
  const units = useAppSelector(getNumItems);
  return (
    <KivLayout
      leftComponent={
        <View style={styles.back}>
          <GoBackBtn />
        </View>
      }
      // If the cart is already open, this returns to it, so that "back" never leads to an outdated total.
      onShoppingCartPress={() => navigate('StoreFrontCheckout')}
      productsQuantity={units || undefined}
      scrollable={false}
      theme={theme}
      {...props}
    />
  );
};

const styles = StyleSheet.create({ back: { marginLeft: 12, marginTop: 14, alignItems: 'center' } });
