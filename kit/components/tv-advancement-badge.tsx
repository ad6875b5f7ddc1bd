/*
 * Draws a card for an advancement with its picture, name, progress, caption and a status icon in
 * the corner. One component serves two layouts: a narrow vertical tile and a horizontal row, each
 * with its own set of text and block styles. Before rendering it works out the text sizes from the
 * available width and the corner colours from the status. Extra children go below the main block
 * but inside the touchable, so a press on plain content there also counts as a press on the card.
 */
import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { HORIZONTAL, VERTICAL } from '../constants/variants';
import type { Orientation } from '../constants/variants';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvBodyText, TvCaption } from '../typography';
import { blend, readableColor } from '../utils/colors';
import { fitText } from '../utils/fit-text';
import { statusColors, statusIcon } from '../utils/status-look';
import { TvIcon } from './tv-icon';
import { TvImage } from './tv-image';
import { defaultBadge } from '../assets/illustrations';
import { TvProgressBar } from './tv-progress-bar';

interface TvAdvancementBadgeProps {
  name: string;
  /**
   * Without an image the default badge is shown; the same picture is also the fallback source for
   * a given one.
   */
  image?: ImageSourcePropType;
  status?: string;
  progress?: number;
  caption?: string;
  /**
   * Without a handler the card is disabled and loses its button role, so screen readers don't
   * announce an action that isn't there.
   */
  onPress?: () => void;
  /**
   * Applied after the base size, so it can replace the width and height.
   */
  imageStyle?: StyleProp<ImageStyle>;
  variant?: Orientation;
  displayProgressBar?: boolean;
  /** The width available for a line, if known. A longer name or caption is shown in smaller text instead of being split or cut off. */
  nameWidth?: number;
  children?: ReactNode;
}

/**
 * The paired vertical and horizontal styles are alternatives, of which the component picks one.
 * The card and block styles are shared, and the layout styles follow them in the array so that
 * they can override, for example, the horizontal padding.
 */
const createStyles = ({ colors, singleSpace, spacing, borderRadius, shadow }: TvTheme) => ({
  card: {
    backgroundColor: colors.surface,
    borderRadius: borderRadius.regular,
    margin: singleSpace,
    elevation: 5,
    ...shadow(),
  } as ViewStyle,
  verticalCard: { flex: 1, marginHorizontal: singleSpace / 2 } as ViewStyle,
  block: {
    padding: spacing(2),
    borderTopLeftRadius: borderRadius.regular,
    borderTopRightRadius: borderRadius.regular,
  } as ViewStyle,
  // Three tiles fit side by side on a phone, and a date must fit on one line.
  verticalBlock: { flexGrow: 1, flexDirection: 'column', paddingHorizontal: singleSpace } as ViewStyle,
  horizontalBlock: { flexDirection: 'row' } as ViewStyle,
  image: { width: spacing(7), height: spacing(7), alignSelf: 'center' } as ImageStyle,
  verticalTexts: { flexGrow: 1, justifyContent: 'space-between' } as ViewStyle,
  horizontalTexts: { flex: 1, paddingHorizontal: singleSpace, justifyContent: 'space-evenly' } as ViewStyle,
  verticalName: { textAlign: 'center', marginVertical: singleSpace } as TextStyle,
  horizontalName: { textAlign: 'left', marginVertical: singleSpace, marginRight: singleSpace } as TextStyle,
  verticalCaption: { textAlign: 'center', marginTop: singleSpace } as TextStyle,
  horizontalCaption: { textAlign: 'left', marginTop: singleSpace } as TextStyle,
  status: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: singleSpace / 2,
    borderTopRightRadius: borderRadius.regular,
  } as ViewStyle,
});

/**
 * Serves both ways of limiting the name: as the line count given to fitText, and as the cut-off
 * when no width is known.
 */
const NAME_LINES = 3;

export const TvAdvancementBadge = ({
  name,
  image,
  status = '',
  progress = 0,
  caption = '',
  onPress,
  imageStyle,
  variant = VERTICAL,
  displayProgressBar = true,
  nameWidth,
  children,
}: TvAdvancementBadgeProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  // Any value other than HORIZONTAL counts as vertical.
  const isVertical = variant !== HORIZONTAL;
  // An empty status skips the lookup, and an empty icon name leaves out the whole corner tag.
  const icon = status ? statusIcon(theme, status) : '';
  // With a known width the font size is fitted to three lines and `numberOfLines` is dropped, so
  // the name isn't cut. Without one the size stays undefined, the text keeps its normal size and
  // is cut after three lines. The test is for undefined, so a width of 0 still counts as known.
  const nameSize = nameWidth === undefined ? undefined : { fontSize: fitText(name, theme.fontSizes.large, nameWidth, NAME_LINES) };
  // No line count is passed here, so fitText uses its own default. The caption keeps its limit of
  // two lines in either case.
  const captionSize = nameWidth === undefined ? undefined : { fontSize: fitText(caption, theme.fontSizes.medium, nameWidth) };
  const shownColors = statusColors(theme, status);
  // The tag's background mixes the status colour with the card's surface. The icon's colour is
  // then checked against this mix, not against the pure status colour, because the mix is what
  // lies behind it. Changing the blend therefore also affects the icon.
  const corner = blend(shownColors.backgroundColor, theme.colors.surface, 0.3);
  return (
    <TouchableOpacity
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress ? 'button' : undefined}
      style={[styles.card, isVertical && styles.verticalCard]}
    >
      <View style={[styles.block, isVertical ? styles.verticalBlock : styles.horizontalBlock]}>
        <TvImage source={image ?? defaultBadge} fallbackSource={defaultBadge} resizeMode="contain" style={[styles.image, imageStyle]} />
        <View style={isVertical ? styles.verticalTexts : styles.horizontalTexts}>
          <TvBodyText
            numberOfLines={nameSize ? undefined : NAME_LINES}
            style={[isVertical ? styles.verticalName : styles.horizontalName, nameSize]}
          >
            {name}
          </TvBodyText>
          <View>
            {displayProgressBar ? (
              <TvProgressBar
                // Animating a hundred bars at once would slow down a search.
                animated={false}
                progress={progress}
                barHeight={theme.singleSpace}
                progressColor={theme.colors.progressBar}
              />
            ) : null}
            {caption ? (
              <TvCaption numberOfLines={2} style={[isVertical ? styles.verticalCaption : styles.horizontalCaption, captionSize]}>
                {caption}
              </TvCaption>
            ) : null}
          </View>
        </View>
        {icon ? (
          <View style={[styles.status, { backgroundColor: corner }]}>
            <TvIcon name={icon} size={theme.iconSize / 1.5} color={readableColor(shownColors.color, corner, 3)} />
          </View>
        ) : null}
      </View>
      {children}
    </TouchableOpacity>
  );
};
