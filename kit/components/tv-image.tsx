/*
 * Shows a picture, and switches to a background image with a padded frame when there is content to
 * draw above it. Both forms share one merged picture style and the same loading props. The theme
 * contributes only the minimum sizes and the padding.
 */
import { memo, useMemo } from 'react';
import type { ReactNode } from 'react';
import { Image, ImageBackground, StyleSheet } from 'react-native';
import type { DimensionValue, ImageProps, ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { mergeAllRight } from '../utils/records';

export interface TvImageProps extends Omit<ImageProps, 'source' | 'height' | 'width' | 'style' | 'children'> {
  source?: ImageSourcePropType;
  /** Shown while `source` loads. */
  fallbackSource?: ImageSourcePropType;
  /**
   * `style` takes precedence over this, `width` and `roundness`.
   */
  height?: DimensionValue;
  width?: DimensionValue;
  roundness?: number;
  /** Drawn above the picture. */
  children?: ReactNode;
  style?: StyleProp<ImageStyle>;
  viewStyle?: StyleProp<ViewStyle>;
  theme?: PartialTheme | null;
}

const createStyles = ({ singleSpace }: TvTheme) => ({
  image: { minWidth: singleSpace, minHeight: singleSpace },
  viewStyle: { minWidth: singleSpace * 4, minHeight: singleSpace * 8, padding: singleSpace },
});

/**
 * Counts 0 and an empty string as content, so these also choose the framed form.
 */
const hasChildren = (children: ReactNode) => children !== undefined && children !== null && children !== false;

export const TvImage = memo(function TvImage({
  source,
  fallbackSource,
  height,
  width,
  roundness = 0,
  children,
  style,
  viewStyle,
  theme,
  ...props
}: TvImageProps) {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  // Later entries win. `style` may be a nested list, so it is flattened first, and a missing one
  // becomes an empty object.
  const picture = useMemo(
    () =>
      mergeAllRight<ImageStyle>([
        styles.image,
        { height, width, borderRadius: roundness } as ImageStyle,
        (StyleSheet.flatten(style) ?? {}) as ImageStyle,
      ]),
    [height, roundness, style, styles.image, width],
  );
  // Spread before the caller's props, so `resizeMode` can be replaced.
  const common = { source, defaultSource: fallbackSource as ImageProps['defaultSource'], resizeMode: 'cover' as const };
  if (!hasChildren(children)) return <Image {...common} {...props} style={picture} />;
  // The frame takes its size from the merged style: with `width` 100 and a `style` width of 50,
  // both are 50 wide unless `viewStyle` changes the frame.
  return (
    <ImageBackground
      {...common}
      {...props}
      imageStyle={picture}
      style={[styles.viewStyle, { height: picture.height, width: picture.width }, viewStyle]}
    >
      {children}
    </ImageBackground>
  );
});
