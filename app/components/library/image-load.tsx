import { memo, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { ImageProps, ImageSourcePropType } from 'react-native';
import { isNilOrEmpty } from 'kit/utils/records';
import { generalImages } from './general-images';

export interface ImageLoadProps extends Omit<ImageProps, 'id' | 'source' | 'onError'> {
  source?: ImageSourcePropType | '' | null;
  id?: string;
  /** Replaces the empty badge. */
  fallback?: ImageSourcePropType;
}

// Bundled pictures have their own width and height, which would override an aspect ratio.
const keepsRatio = (style: ImageLoadProps['style']) => StyleSheet.flatten(style)?.aspectRatio !== undefined;

/** A picture. Shows the empty badge if the picture is missing or can't be loaded. */
export const ImageLoad = memo(function ImageLoad({
  source,
  id = '',
  fallback = generalImages.emptyBadge,
  style,
  ...props
}: ImageLoadProps) {
  // Each new source is tried again, even if it failed earlier.
  const [last, setLast] = useState({ source, failed: false });
  if (last.source !== source) setLast({ source, failed: false });
  const shown = isNilOrEmpty(source) || last.failed ? fallback : (source as ImageSourcePropType);
  return (
    <Image
      {...props}
      // Pictures without a label are decorative, so screen readers skip them.
      accessible={Boolean(props.accessibilityLabel)}
      onError={() => setLast({ source, failed: true })}
      source={shown}
      style={[keepsRatio(style) && styles.ownSize, style]}
      testID={id}
    />
  );
});

const styles = StyleSheet.create({ ownSize: { width: 'auto', height: 'auto' } });
