/*
 * Shows a square picture, on top of a default image if there is one. Without a source, an empty
 * view with the same style takes the picture's place, so the layout keeps its shape and the
 * default image stays visible.
 */
import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import type { ImageProps, ImageSourcePropType, ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { isNilOrEmpty } from 'kit/utils/records';

export interface ImageDefaultProps extends Omit<ImageProps, 'id' | 'source' | 'style'> {
  source?: ImageSourcePropType | '' | null;
  /** Shown behind the picture, or alone if there is no picture. */
  defaultImage?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  id?: string;
}

export const ImageDefault = ({ source, defaultImage, style, containerStyle, id = '', ...props }: ImageDefaultProps) => {
  const picture = isNilOrEmpty(source) ? (
    <View style={[styles.square, style as StyleProp<ViewStyle>]} />
  ) : (
    <Image
      {...props}
      // Pictures without a label are decorative, so screen readers skip them.
      accessible={Boolean(props.accessibilityLabel)}
      source={source as ImageSourcePropType}
      style={[styles.square, style]}
      testID={id}
    />
  );
  // The background gets the remaining image properties too, so a `resizeMode` applies to both
  // pictures. `containerStyle` goes to whichever element is the outer one.
  return defaultImage === undefined ? (
    <View style={containerStyle}>{picture}</View>
  ) : (
    <ImageBackground {...props} source={defaultImage} style={containerStyle}>
      {picture}
    </ImageBackground>
  );
};

const styles = StyleSheet.create({ square: { flex: 1, aspectRatio: 1, width: 'auto', height: 'auto' } });
