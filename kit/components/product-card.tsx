/*
 * Lays out a picture on the left and, beside it, a title above a wrapping row with the details and
 * the quantity control. The card keeps no quantity of its own: it hands the prop to
 * QuantityActions, which holds the current number and reports it straight to onQuantityChange. The
 * base styles depend on the theme, and the caller's styles come after them in each list, so they
 * win.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvText } from '../typography';
import { QuantityActions } from './quantity-actions';
import { TvImage } from './tv-image';

export interface ProductCardProps {
  /** URL of the picture. */
  image?: string;
  title?: string;
  /**
   * The starting number for the control. With 0, the default, the card shows the "Add" button
   * instead of a number field. A later change of this prop replaces the number that the user has
   * chosen.
   */
  quantity?: number;
  /**
   * Removes the card's background. The picture then gets its own rounded corners on all sides,
   * because the card's outline no longer shows.
   */
  transparent?: boolean;
  /**
   * Placed before the quantity control in the same row, for example the prices.
   */
  details?: ReactNode;
  /** Called with every quantity, including the first. */
  onQuantityChange?: (quantity: number) => void;
  /**
   * Overrides for single parts of the card. The whole object also goes to QuantityActions, which
   * reads actionsQuantityInput from it, so renaming that key here would disconnect it there.
   */
  styles?: {
    cardWrapper?: StyleProp<ViewStyle>;
    imageWrapper?: StyleProp<ViewStyle>;
    contentWrapper?: StyleProp<ViewStyle>;
    headerRow?: StyleProp<ViewStyle>;
    contentRow?: StyleProp<ViewStyle>;
    actionsWrapper?: StyleProp<ViewStyle>;
    actionsQuantityInput?: StyleProp<TextStyle>;
  };
}

/**
 * The picture is 104 wide and the card at least 104 high, so the picture is square in a low card
 * and stretches with a taller one. The automatic margins of the actions push them to the bottom
 * right of the free space.
 */
const createStyles = (theme: TvTheme) => ({
  card: {
    width: '100%',
    minHeight: 104,
    overflow: 'hidden',
    borderRadius: 12,
    backgroundColor: theme.colors.surface,
    flexDirection: 'row',
    flexWrap: 'nowrap',
  } as ViewStyle,
  transparent: { backgroundColor: 'transparent' },
  image: { alignSelf: 'stretch', width: 104, overflow: 'hidden', backgroundColor: theme.colors.accentSurface } as ViewStyle,
  roundedImage: { borderRadius: 12 },
  content: { flexGrow: 1, flexShrink: 1, flexBasis: 0, padding: 8 } as ViewStyle,
  header: { flexDirection: 'row', flexWrap: 'nowrap', alignItems: 'center', marginBottom: 4 } as ViewStyle,
  title: {
    ...theme.fonts.bold,
    flexShrink: 1,
    fontSize: theme.fontSizes.xLarge,
    fontWeight: 'bold',
    fontStyle: 'normal',
    letterSpacing: 0.4,
    color: readableText(theme, theme.dark ? theme.colors.primary : theme.colors.informative),
  } as TextStyle,
  // On a small phone with large text, the quantity moves below the prices, so that a price never wraps.
  row: { flexDirection: 'row', flexWrap: 'wrap', flexGrow: 1, gap: 4, marginTop: 4 } as ViewStyle,
  actions: { marginLeft: 'auto', marginTop: 'auto' } as ViewStyle,
});

/** A product of a fundraiser, with the quantity to order. */
export const ProductCard = ({
  image,
  title,
  quantity = 0,
  transparent = false,
  details,
  onQuantityChange,
  styles: own,
}: ProductCardProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  return (
    <View style={[styles.card, transparent && styles.transparent, own?.cardWrapper]}>
      <View style={[styles.image, transparent && styles.roundedImage, own?.imageWrapper]}>
        {image ? <TvImage source={{ uri: image }} width="100%" height="100%" resizeMode="cover" /> : null}
      </View>
      <View style={[styles.content, own?.contentWrapper]}>
        <View style={[styles.header, own?.headerRow]}>
          <TvText style={styles.title} numberOfLines={2}>
            {title}
          </TvText>
        </View>
        <View style={[styles.row, own?.contentRow]}>
          {details}
          <View style={[styles.actions, own?.actionsWrapper]}>
            <QuantityActions styles={own} initialQuantity={quantity} onChange={onQuantityChange} />
          </View>
        </View>
      </View>
    </View>
  );
};
