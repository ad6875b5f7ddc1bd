import { memo, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import type { ImageProps, ImageSourcePropType } from 'react-native';
import { isNilOrEmpty } from 'kit/utils/records';
import { generalImages } from './general-images';

export interface ImageLoadProps extends Omit<ImageProps, 'id' | 'source' | 'onError'> {
  source?: ImageSourcePropType | '' | null;
  id?: string;
  /** Stands in instead of the empty badge. */
  fallback?: ImageSourcePropType;
}

// A shipped picture brings its own width and height, which would beat a ratio.
const keepsRatio = (style: ImageLoadProps['style']) => StyleSheet.flatten(style)?.aspectRatio !== undefined;

/** A picture that gives way to the empty badge when it is missing or can't be loaded. */
export const ImageLoad = memo(function ImageLoad({
  source,
  id = '',
  fallback = generalImages.emptyBadge,
  style,
  ...props
}: ImageLoadProps) {
  // Another source is a new chance, also one that failed earlier.
  const [last, setLast] = useState({ source, failed: false });
  if (last.source !== source) setLast({ source, failed: false });
  const shown = isNilOrEmpty(source) || last.failed ? fallback : (source as ImageSourcePropType);
  return (
    <Image
      {...props}
      // A picture without a name of its own is decoration.
      accessible={Boolean(props.accessibilityLabel)}
      onError={() => setLast({ source, failed: true })}
      source={shown}
      style={[keepsRatio(style) && styles.ownSize, style]}
      testID={id}
    />
  );
});

const styles = StyleSheet.create({ ownSize: { width: 'auto', height: 'auto' } });
