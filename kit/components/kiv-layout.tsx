/*
 * Fills the header of `TvLayout` with a logo button, a cart button and a title, each of which the
 * caller can replace through the layout props. The number of products decides whether the cart has
 * a badge and what its label says.
 */
import { Image, TouchableOpacity, View } from 'react-native';
import type { ImageStyle, ViewStyle } from 'react-native';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { getStatusBarHeight } from '../utils/window';
import { kivLogo } from '../assets/illustrations';
import { TvBadge } from './tv-badge';
import { TvLayout } from './tv-layout';
import type { TvLayoutProps } from './tv-layout';

interface KivLayoutProps extends TvLayoutProps {
  /**
   * Optional: without it the button is still shown, and a press does nothing.
   */
  onHomePress?: () => void;
  onShoppingCartPress?: () => void;
  /**
   * Undefined and 0 both give a cart without a badge and with the plain label. 1 selects the
   * singular text, and 3 puts "3" in place of `{count}`.
   */
  productsQuantity?: number;
}

/**
 * The header's height includes the status bar: a `singleSpace` of 8 and a status bar of 24 give
 * 88.
 */
const createStyles = ({ singleSpace }: TvTheme) => ({
  header: { height: 8 * singleSpace + getStatusBarHeight() } as ViewStyle,
  home: { marginLeft: 5, justifyContent: 'center' } as ViewStyle,
  logo: { width: 40, height: 40 } as ImageStyle,
  cart: {
    width: 36,
    height: 36,
    borderRadius: 8,
    backgroundColor: '#067eeb',
    // Leaves room for the badge, which extends beyond the button.
    marginRight: 16,
    marginTop: 10,
    alignItems: 'center',
    justifyContent: 'center',
  } as ViewStyle,
  badge: { position: 'absolute', top: -10, right: -10, margin: 0 } as ViewStyle,
});

/** The frame of the fundraising screens, with the home button on the left and the shopping cart on the right. */
export const KivLayout = ({ onHomePress, onShoppingCartPress, productsQuantity, ...layoutProps }: KivLayoutProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  const home = (
    <TouchableOpacity
      onPress={() => onHomePress?.()}
      style={styles.home}
      accessibilityRole="button"
      accessibilityLabel={kitText('fundraisersHome')}
    >
      <Image source={kivLogo} style={styles.logo} resizeMode="contain" />
    </TouchableOpacity>
  );
  const cart = (
    <TouchableOpacity
      onPress={() => onShoppingCartPress?.()}
      accessibilityRole="button"
      accessibilityLabel={
        productsQuantity
          ? kitText(productsQuantity === 1 ? 'shoppingCartWithOne' : 'shoppingCartWith').replace('{count}', String(productsQuantity))
          : kitText('shoppingCart')
      }
    >
      <View style={styles.cart}>
        <MaterialCommunityIcons name="cart" size={24} color="#fff" />
        {productsQuantity ? <TvBadge size={20} variant="error" label={String(productsQuantity)} style={styles.badge} /> : null}
      </View>
    </TouchableOpacity>
  );
  // Defaults apply only to undefined, so a caller can pass null to replace the cart or the home
  // button with nothing.
  const { leftComponent = home, rightComponent = cart, title = kitText('fundraisers') } = layoutProps;
  // `headerStyle` comes before the spread, so a caller's own one replaces it entirely, height
  // included. The other three come after it, because an explicit undefined in `layoutProps` would
  // otherwise erase the defaults.
  return (
    <TvLayout headerStyle={styles.header} {...layoutProps} leftComponent={leftComponent} rightComponent={rightComponent} title={title} />
  );
};
