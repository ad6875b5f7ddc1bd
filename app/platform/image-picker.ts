import * as ImagePicker from 'expo-image-picker';
import type { PickImage } from './image-picker.types';

export const pickImage: PickImage = async ({ source = 'library', crop, withData = false } = {}) => {
  try {
    if (source === 'camera') {
      const { granted } = await ImagePicker.requestCameraPermissionsAsync();
      if (!granted) return { error: new Error('The camera may not be used') };
    }
    const open = source === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
    const answer = await open({
      mediaTypes: ['images'],
      allowsEditing: Boolean(crop),
      ...(crop ? { aspect: [crop.width, crop.height] as [number, number], shape: 'oval' as const } : {}),
      quality: crop ? 0.8 : 1,
      base64: withData,
    });
    const picture = answer.assets?.[0];
    if (answer.canceled || !picture) return { cancelled: true };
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
