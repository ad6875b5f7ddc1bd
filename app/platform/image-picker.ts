/*
 * Picks a picture from the library or the camera, and draws existing pictures again. `pickImage`
 * reports cancellations and failures in its result instead of rejecting, while `redrawImage`
 * rejects. A picture to be cropped goes through `cropped`, which, like `redrawImage`, ends in
 * `save` to write the new file.
 */
import { ImageManipulator, SaveFormat, type ImageRef } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import type { PickedImage, PickImage, PickImageOptions, RedrawImage } from './image-picker.types';

const save = async (image: ImageRef, mimeType?: string, withData = false) => {
  // Without PNG, transparent areas would turn black.
  const isClear = mimeType === 'image/png';
  const { uri, base64 } = await image.saveAsync({ format: isClear ? SaveFormat.PNG : SaveFormat.JPEG, compress: 0.8, base64: withData });
  return { uri, fileName: uri.split('/').pop(), mimeType: isClear ? 'image/png' : 'image/jpeg', ...(base64 ? { data: base64 } : {}) };
};

/**
 * Crops the picture to the exact size. The device's own editor sets at most the shape, never the size, and may leave a
 * wide picture wide.
 */
const cropped = async (
  picture: ImagePicker.ImagePickerAsset,
  { width, height }: NonNullable<PickImageOptions['crop']>,
  withData: boolean,
): Promise<PickedImage> => {
  // The larger ratio makes the picture cover the whole crop area, where the smaller one would
  // leave a gap. A picture of 4032 × 3024 for a crop of 800 × 800 is scaled by 0.265 to 1067 ×
  // 800.
  const scale = Math.max(width / picture.width, height / picture.height);
  const size = { width: Math.round(picture.width * scale), height: Math.round(picture.height * scale) };
  // Centres the cut. Rounding down keeps it inside the picture: with 267 spare pixels it runs from
  // 133 to 933 of 1067.
  const middle = { originX: Math.floor((size.width - width) / 2), originY: Math.floor((size.height - height) / 2) };
  const image = await ImageManipulator.manipulate(picture.uri)
    .resize(size)
    .crop({ ...middle, width, height })
    .renderAsync();
  return save(image, picture.mimeType, withData);
};

export const pickImage: PickImage = async ({ source = 'library', crop, withData = false } = {}) => {
  try {
    if (source === 'camera') {
      const { granted } = await ImagePicker.requestCameraPermissionsAsync();
      if (!granted) return { error: new Error('The camera may not be used') };
    }
    const open = source === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
    // With a crop, Base64 isn't requested here, because it would describe the picture before
    // `cropped` changes it. `save` supplies it instead.
    const answer = await open({
      mediaTypes: ['images'],
      allowsEditing: Boolean(crop),
      ...(crop ? { aspect: [crop.width, crop.height] as [number, number], shape: 'oval' as const } : {}),
      quality: 1,
      base64: withData && !crop,
    });
    const picture = answer.assets?.[0];
    if (answer.canceled || !picture) return { cancelled: true };
    // Without `await`, a failure in `cropped` would bypass the `catch` below and reject.
    if (crop) return await cropped(picture, crop, withData);
    return {
      uri: picture.uri,
      fileName: picture.fileName ?? picture.uri.split('/').pop(),
      mimeType: picture.mimeType ?? 'image/jpeg',
      ...(picture.base64 ? { data: picture.base64 } : {}),
    };
  } catch (error) {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }
};

export const redrawImage: RedrawImage = async ({ uri, mimeType }, longestSide) => {
  const context = ImageManipulator.manipulate(uri);
  const whole = await context.renderAsync();
  // The limit of 1 prevents enlarging. With a longest side of 4096, 6000 × 8000 is scaled by 0.512
  // to 3072 × 4096, and 300 × 200 stays as it is.
  const scale = Math.min(1, longestSide / Math.max(whole.width, whole.height));
  const size = { width: Math.round(whole.width * scale), height: Math.round(whole.height * scale) };
  // A large photo takes up to 200 MB of memory.
  whole.release();
  // Without a new size, iOS would pass on the original picture instead of drawing it.
  return save(await context.resize(size).renderAsync(), mimeType);
};
