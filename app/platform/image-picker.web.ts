import { chooseFile } from './choose-file.web';
import type { PickImage, PickImageOptions } from './image-picker.types';

/** Scales the picture and crops it around its centre. */
const cropped = async (file: File, { width, height }: NonNullable<PickImageOptions['crop']>): Promise<Blob> => {
  const picture = await createImageBitmap(file);
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const scale = Math.max(width / picture.width, height / picture.height);
  const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale];
  const context = canvas.getContext('2d');
  if (context) {
    // JPEG has no transparency, so transparent areas would turn black.
    context.fillStyle = '#FFFFFF';
    context.fillRect(0, 0, width, height);
    context.drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight);
  }
  return new Promise((resolve, reject) =>
    canvas.toBlob((blob) => (blob ? resolve(blob) : reject(new Error('The picture cannot be read'))), 'image/jpeg', 0.8),
  );
};

const toBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

export const pickImage: PickImage = async ({ source = 'library', crop, withData = false } = {}) => {
  try {
    const file = await chooseFile('image/*', source === 'camera');
    if (!file) return { cancelled: true };
    const picture = crop ? await cropped(file, crop) : file;
    return {
      uri: URL.createObjectURL(picture),
      fileName: crop ? file.name.replace(/\.\w+$/, '.jpg') : file.name,
      mimeType: picture.type,
      ...(withData ? { data: await toBase64(picture) } : {}),
    };
  } catch (error) {
    return { error: error instanceof Error ? error : new Error(String(error)) };
  }
};
