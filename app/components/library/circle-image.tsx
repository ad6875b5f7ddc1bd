/*
 * Draws a picture clipped to a round disc, with an optional ring and an optional small icon at the
 * corner. The outer view reserves the full width and height, the disc inside it carries the border
 * and clips, and the picture fills what the border leaves. The icon is a sibling of the disc
 * rather than its child, because the disc hides what overflows and would cut it off.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { Icon } from './icon';
import { ImageDefault } from './image-default';
import { useAppTheme } from './use-app-theme';

export interface CircleImageProps {
  /** A web address. It takes precedence over `source`. */
  uri?: string | null;
  /**
   * Used only when `uri` is empty or missing.
   */
  source?: ImageSourcePropType | '' | null;
  defaultImage?: ImageSourcePropType;
  width?: number;
  height?: number;
  borderWidth?: number;
  borderColor?: string;
  backgroundColor?: string;
  transform?: ViewStyle['transform'];
  imageStyle?: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** A small icon at the lower right corner. */
  icon?: string;
  iconSize?: number;
}

export const CircleImage = memo(function CircleImage({
  uri,
  source = '',
  defaultImage,
  width = 100,
  height = 100,
  borderWidth = 0,
  borderColor = '#E8E8E3',
  backgroundColor = '#E8E8E3',
  transform,
  imageStyle,
  style,
  wrapperStyle,
  icon,
  iconSize = 18,
}: CircleImageProps) {
  const { MATRIX_YELLOW } = useAppTheme();
  // React Native draws a border inside the given width, so it takes room on both sides: a width of
  // 100 with a border of 4 leaves 92, and the picture gets a radius of 46.
  const innerWidth = width - 2 * borderWidth;
  // The radius comes from the width alone, so a true circle needs an equal width and height.
  const disc = { width, height, borderWidth, borderColor, backgroundColor, borderRadius: width / 2, transform };
  const picture = { width: innerWidth, height: height - 2 * borderWidth, borderRadius: innerWidth / 2 };
  return (
    <View style={[{ width, height }, wrapperStyle]}>
      <View style={[styles.disc, disc, style]}>
        <ImageDefault
          containerStyle={picture}
          defaultImage={defaultImage}
          resizeMode="contain"
          source={uri ? { uri } : source}
          style={[styles.picture, picture, imageStyle]}
        />
      </View>
      {icon ? (
        <Icon
          color={MATRIX_YELLOW}
          containerStyle={[styles.icon, { right: -iconSize / 3, bottom: -iconSize / 3 }]}
          name={icon}
          size={iconSize}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  disc: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  // The picture has a fixed size here. This removes the default flex and square aspect ratio.
  picture: { flex: undefined, aspectRatio: undefined, overflow: 'hidden' },
  icon: { position: 'absolute' },
});
