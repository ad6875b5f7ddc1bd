/*
 * Renders a status card from its props, with a picture on top, then a title, an optional subtitle,
 * the caller's content and up to two buttons. The variant selects the background rectangle, the
 * picture, the default title and the text colours. The card keeps no state of its own: pressing a
 * button calls the caller's handler and nothing else, so the caller closes the card by changing
 * `visible`.
 */
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import type { StatusVariant } from '../constants/variants';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvH1, TvSubtitle2 } from '../typography';
import { getPictureStyles, statusPictures, statusRectangles } from './status-pictures';
import { TvButton } from './tv-button';
import { TvConditionalRender } from './tv-conditional-render';
import { TvImage } from './tv-image';

export interface TvCardAlertProps {
  /**
   * Also the key into the picture, rectangle, picture style and title tables, so a new variant
   * needs an entry in each of them.
   */
  variant: StatusVariant;
  visible: boolean;
  children?: ReactNode;
  /** Defaults to the title of the variant. */
  title?: string;
  subtitle?: string;
  /** Replaces the variant's picture, but not the rectangle behind it. */
  image?: ImageSourcePropType;
  /**
   * Without a handler, the button isn't rendered at all, and its label has no effect. The same
   * goes for the secondary action.
   */
  onAction?: (() => void) | null;
  actionLabel?: string;
  onSecondaryAction?: (() => void) | null;
  secondaryActionLabel?: string;
}

/**
 * The side padding limits the room for children. With a `singleSpace` of 8, the content has 32 on
 * either side, so a card at its minimum width of 280 leaves 216 for them. The picture area has a
 * fixed height of 268 and aligns its picture to the bottom edge.
 */
const createStyles = ({ colors, roundness, shadow, singleSpace }: TvTheme) => ({
  card: {
    backgroundColor: colors.surface,
    paddingBottom: singleSpace,
    margin: singleSpace * 2,
    minWidth: 280,
    maxWidth: 440,
    borderRadius: roundness,
    elevation: 5,
    alignItems: 'center' as const,
    ...shadow(),
  },
  rectangle: {
    height: 268,
    width: '100%' as const,
    padding: 0,
    margin: 0,
    marginBottom: singleSpace * 3,
    // Clips the picture at the card's round corners.
    borderTopLeftRadius: roundness,
    borderTopRightRadius: roundness,
    overflow: 'hidden' as const,
    alignItems: 'center' as const,
    justifyContent: 'flex-end' as const,
  },
  rectanglePicture: { width: '100%' as const, height: 268 },
  title: { textAlign: 'center' as const, paddingHorizontal: singleSpace * 3 },
  content: {
    marginTop: singleSpace * 3,
    marginBottom: singleSpace * 2,
    paddingHorizontal: singleSpace * 4,
    alignItems: 'center' as const,
    justifyContent: 'center' as const,
  },
  actions: { paddingVertical: singleSpace, alignItems: 'center' as const },
});

/** A card with a large picture that announces a status, such as success or an error. */
export const TvCardAlert = ({
  variant,
  visible,
  children,
  title = '',
  subtitle = '',
  image,
  onAction,
  actionLabel = kitText('ok'),
  onSecondaryAction,
  secondaryActionLabel = kitText('cancel'),
}: TvCardAlertProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  // Memoised so that a change of title, text or handlers doesn't build the two nested images
  // again. An `image` given as an inline object is new on each render and defeats this. Both
  // images are hidden from screen readers, since the title already states the status.
  const picture = useMemo(
    () => (
      <TvImage
        source={statusRectangles[variant]}
        fallbackSource={statusRectangles.informative}
        accessible={false}
        style={styles.rectanglePicture}
        viewStyle={styles.rectangle}
      >
        <TvImage
          source={image ?? statusPictures[variant]}
          resizeMode="contain"
          accessible={false}
          style={getPictureStyles(theme.singleSpace)[variant]}
        />
      </TvImage>
    ),
    [image, styles, theme.singleSpace, variant],
  );
  // Comes after the hooks, which must run in the same order whether or not the card is shown.
  if (!visible) return null;
  // An empty title falls back to the variant's own, just like a missing one.
  return (
    <View role="alert" accessibilityLiveRegion="polite" style={styles.card}>
      {picture}
      <TvH1 variant={variant} style={styles.title}>
        {title || kitText('alertTitles')[variant]}
      </TvH1>
      <TvConditionalRender value={subtitle}>
        <TvSubtitle2 variant={variant} style={styles.title}>
          {subtitle}
        </TvSubtitle2>
      </TvConditionalRender>
      <View style={styles.content}>{children}</View>
      <View style={styles.actions}>
        {onAction ? <TvButton label={actionLabel} onPress={onAction} /> : null}
        {onSecondaryAction ? <TvButton mode="text" label={secondaryActionLabel} onPress={onSecondaryAction} /> : null}
      </View>
    </View>
  );
};
