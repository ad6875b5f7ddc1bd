/*
 * Draws a list row with a picture, a name, an optional caption and a progress bar with its
 * percentage. The left margin of the texts depends on the picture's size, which lines up the names
 * of different rows. An omitted `progress` counts as 0 and shows an empty bar, while null removes
 * bar and percentage. Screen readers get one label for the whole row, such as "Algebra, Week 2,
 * 40%", with empty parts left out.
 */
import { memo } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { readableText } from '../theme/readable-text';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvBodyText, TvCaption, TvText } from '../typography';
import { TvIcon } from './tv-icon';
import { TvProgressBar } from './tv-progress-bar';

interface TvElementProgressProps {
  /**
   * Without it, the row is disabled and isn't announced as a button.
   */
  onPress?: () => void;
  image?: ImageSourcePropType;
  imageSize?: number;
  /**
   * An extra icon at the end of the name's line, not a substitute for `image`.
   */
  iconName?: string;
  name?: string;
  subLabel?: string;
  /** `null` if the progress is unknown: the row then has no bar. */
  progress?: number | null;
  /** Colour of the bar and its label, for example by status. */
  progressColor?: string;
  /**
   * Doesn't depend on `onPress`: a row without a handler shows the arrow too, unless this is
   * false.
   */
  showLinkIcon?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Aligns the names of all rows, regardless of the size of the picture. */
const NAME_START = 62;
/**
 * Applies to large pictures. The default size of 32 leaves a margin of 62 - 32 = 30. A size of 56
 * would leave 6, so 12 is used and the name starts at 68. Names line up for sizes up to 50.
 */
const MINIMUM_GAP = 12;

/**
 * With a large font size of 20, the label is at least 58 wide. The bar takes the space that
 * remains.
 */
const createStyles = (theme: TvTheme) => ({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: 'transparent', marginVertical: 8, minHeight: 48 } as ViewStyle,
  texts: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' } as ViewStyle,
  name: { flexShrink: 1 },
  progress: { flexDirection: 'row', alignItems: 'center', marginTop: 4 } as ViewStyle,
  bar: { flex: 1, alignSelf: 'center', marginRight: 8 } as ViewStyle,
  // Every row has room for "100%". Otherwise the bars of a list would end at different places.
  label: {
    ...theme.fonts.bold,
    color: readableText(theme, theme.colors.progressBar),
    fontWeight: 'bold',
    minWidth: theme.fontSizes.large * 2.9,
    textAlign: 'right',
  } as TextStyle,
});

export const TvElementProgress = memo(function TvElementProgress({
  onPress,
  image,
  imageSize = 32,
  iconName = '',
  name = '',
  subLabel = '',
  progress = 0,
  progressColor,
  showLinkIcon = true,
  style,
}: TvElementProgressProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  return (
    <TouchableOpacity
      onPress={onPress}
      disabled={!onPress}
      accessibilityRole={onPress ? 'button' : undefined}
      accessibilityLabel={[name, subLabel, progress === null ? '' : `${progress}%`].filter(Boolean).join(', ')}
      style={[styles.row, style]}
    >
      <Image source={image} style={{ width: imageSize, height: imageSize }} resizeMode="contain" />
      <View style={[styles.texts, { marginLeft: Math.max(NAME_START - imageSize, MINIMUM_GAP) }]}>
        <View style={styles.title}>
          {name ? <TvBodyText style={styles.name}>{name}</TvBodyText> : null}
          {iconName ? <TvIcon name={iconName} size={18} color={readableText(theme, theme.colors.informative, 18)} /> : null}
        </View>
        {subLabel ? <TvCaption>{subLabel}</TvCaption> : null}
        {progress === null ? null : (
          <View style={styles.progress}>
            <TvProgressBar progress={progress} progressColor={progressColor} barHeight={12} style={styles.bar} />
            <TvText style={[styles.label, progressColor && { color: readableText(theme, progressColor) }]}>{`${progress}%`}</TvText>
          </View>
        )}
      </View>
      {showLinkIcon ? <TvIcon name="keyboard-arrow-right" size={32} /> : null}
    </TouchableOpacity>
  );
});
