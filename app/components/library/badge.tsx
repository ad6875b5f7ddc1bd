/*
 * Draws a picture with an optional decoration and, unless the details are switched off, a name and
 * a footer below it. Badge passes its complete props on to the footer, which shows one thing at
 * most: a date, a progress bar or a "not started" text. Nothing here keeps state, so the result
 * follows from the props, the theme and the translation helpers.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useUtils } from 'app/i18n/utils-provider';
import { AppText } from './app-text';
import { BadgeName } from './badge-name';
import { ImageLoad } from './image-load';
import { ProgressBar } from './progress-bar';
import { onGround } from './on-ground';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

export interface BadgeProps {
  name?: string;
  /**
   * Turned into a string before the element ids are built, so the number 0 counts as an id.
   */
  id?: string | number;
  /** A bundled picture. It takes precedence over the address. */
  image?: ImageSourcePropType;
  /**
   * With null or an empty string, the picture gets no source unless `image` is set.
   */
  imageUrl?: string | null;
  imageStyle?: StyleProp<ImageStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  /** Shown on top of the picture. */
  decoration?: ReactNode;
  /**
   * Applies to the picture and its decoration. The texts below stay fully opaque.
   */
  opacity?: number;
  /** `false` shows only the picture. */
  details?: boolean;
  /**
   * Without it the badge can't be pressed and isn't announced as a button.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
  labelSize?: 'small' | 'medium';
  dateCompleted?: string | null;
  dateAwarded?: string | null;
  progress?: number | null;
  /**
   * Colours the progress bar, or the footer text if that is shown instead.
   */
  progressColor?: string;
  progressLabel?: string;
  progressCompleteLabel?: string;
  progressLabelStyle?: StyleProp<TextStyle>;
  markerColor?: string;
  marker?: boolean;
  status?: string;
  /** Shows "Not started" if the status says so. */
  enableLabel?: boolean;
  footerTitleStyle?: StyleProp<TextStyle>;
}

const BadgeFooter = ({
  dateCompleted,
  dateAwarded,
  progress,
  progressColor,
  progressLabel = '',
  progressCompleteLabel = '',
  progressLabelStyle,
  markerColor,
  marker = false,
  status,
  enableLabel = false,
  footerTitleStyle,
  labelSize = 'small',
}: BadgeProps) => {
  const { translate, formatDate } = useUtils();
  const theme = useAppTheme();
  // `||` also skips an empty string, so an empty completion date falls back to the award date.
  const date = dateCompleted || dateAwarded;
  // A date takes precedence over progress. The type check lets a progress of 0 draw an empty bar,
  // while null or undefined goes on to the text below.
  if (!date && typeof progress === 'number') {
    return (
      <ProgressBar
        color={progressColor}
        completeLabel={progressCompleteLabel}
        height={6}
        label={progressLabel}
        labelStyle={progressLabelStyle}
        marker={marker}
        markerColor={markerColor}
        progress={progress}
        style={styles.progress}
      />
    );
  }
  const isNotStarted = enableLabel && status === 'NOT_STARTED';
  if (!date && !isNotStarted) return null;
  // Without a progress colour, the text keeps the theme colour that AppText sets.
  // `footerTitleStyle` comes later in the style list and can override either.
  const color = progressColor ? { color: onGround(progressColor, theme) } : undefined;
  return (
    <AppText bold size={labelSize} style={[styles.centred, color, footerTitleStyle]}>
      {date ? formatDate(date, true, 'MM / DD / YYYY') : translate('myAdvancements.notStarted')}
    </AppText>
  );
};

/** A picture with its name, and below it the date or the progress. */
export const Badge = memo(function Badge(props: BadgeProps) {
  const { name, id = '', image, imageUrl, imageStyle, imageContainerStyle, opacity = 1 } = props;
  const { FONT_SMALL_SIZE, FONT_MEDIUM_SIZE } = useAppTheme();
  // The default of `labelSize` is repeated in the footer, because the footer receives the raw
  // props and not these defaults. Change both together.
  const { decoration, details = true, onPress, style, nameStyle, labelSize = 'small' } = props;
  // BadgeName gets the unscaled theme size and applies the user's factor itself. Scaling it here
  // as well would enlarge the name twice. A font size in `nameStyle` replaces this base size.
  return (
    <TouchableOpacity
      // Without the texts, screen readers need a name for the picture.
      accessibilityLabel={details ? undefined : name}
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.badge, style]}
      {...getElementIds(String(id), 'link')}
    >
      <View style={[styles.picture, { opacity }, imageContainerStyle]}>
        <ImageLoad resizeMode="contain" source={image ?? (imageUrl ? { uri: imageUrl } : undefined)} style={imageStyle} />
        {decoration}
      </View>
      {details ? (
        <View style={styles.details}>
          {name ? <BadgeName fontSize={labelSize === 'small' ? FONT_SMALL_SIZE : FONT_MEDIUM_SIZE} name={name} style={nameStyle} /> : null}
          <BadgeFooter {...props} />
        </View>
      ) : null}
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  picture: { flexDirection: 'row', justifyContent: 'center' },
  details: { flexGrow: 1, alignSelf: 'stretch' },
  centred: { textAlign: 'center' },
  progress: { marginTop: 4, justifyContent: 'flex-end', flexGrow: 1 },
});
