/*
 * Holds the general pictures in two sets with the same names, one as WebP and one as PNG. A caller
 * picks the format by choosing the set.
 */
import type { ImageSourcePropType } from 'react-native';

/**
 * Both sets are records over this union, so a name added here does not compile until each set has
 * a file for it. The paths are written out in full because the Metro bundler resolves `require` at
 * build time and cannot follow a computed path.
 */
type GeneralImage = 'emptyBadge' | 'error' | 'faceId' | 'parentConnection' | 'texture' | 'unitZenith';

/** Pictures that belong to no single feature, as small files. */
export const generalImages: Readonly<Record<GeneralImage, ImageSourcePropType>> = {
  emptyBadge: require('shared/assets/images-webp/general/empty-badge.webp'),
  error: require('shared/assets/images-webp/general/error.webp'),
  faceId: require('shared/assets/images-webp/general/face-id.webp'),
  parentConnection: require('shared/assets/images-webp/general/parent-connection.webp'),
  texture: require('shared/assets/images-webp/general/texture.webp'),
  unitZenith: require('shared/assets/images-webp/general/unit-zenith.webp'),
};

/** The same pictures as PNG. Headers repeat `texture` from here. */
export const generalPlainImages: Readonly<Record<GeneralImage, ImageSourcePropType>> = {
  emptyBadge: require('shared/assets/images/general/empty-badge.png'),
  error: require('shared/assets/images/general/error.png'),
  faceId: require('shared/assets/images/general/face-id.png'),
  parentConnection: require('shared/assets/images/general/parent-connection.png'),
  texture: require('shared/assets/images/general/texture.png'),
  unitZenith: require('shared/assets/images/general/unit-zenith.png'),
};
