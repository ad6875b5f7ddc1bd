/*
 * Picks pictures through the browser's file choice and draws them on a canvas. Both exported
 * functions rely on `draw`: for a crop it cuts off what exceeds the target, while `redrawImage`
 * passes a size that already has the picture's shape. Their results are blob URLs, which keep the
 * data available until they are revoked or the page closes.
 */
import { chooseFile } from './choose-file.web';
import type { PickImage, PickImageOptions, RedrawImage } from './image-picker.types';

/** Scales the picture and crops it around its centre. */
const draw = async (
  picture: ImageBitmap | HTMLImageElement,
  { width, height }: NonNullable<PickImageOptions['crop']>,
  type = 'image/jpeg',
): Promise<Blob> => {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  // The larger ratio fills the canvas in both directions, so no empty edge remains.
  const scale = Math.max(width / picture.width, height / picture.height);
  const [drawnWidth, drawnHeight] = [picture.width * scale, picture.height * scale];
  const context = canvas.getContext('2d');
  if (type === 'image/jpeg' && context) {
    // JPEG has no transparency, so transparent areas would turn black.
    context.fillStyle = '#FFFFFF';
    context.fillRect(0, 0, width, height);
  }
  // Spare parts fall outside the canvas through a negative offset. A picture of 4032 × 3024 on 800
  // × 800 is drawn about 1067 wide, starting at -133.
  context?.drawImage(picture, (width - drawnWidth) / 2, (height - drawnHeight) / 2, drawnWidth, drawnHeight);
  // `toBlob` gives null if it can't create the picture, which becomes an error below.
  const drawn = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.8));
  // Some browsers keep the memory of a canvas for long, and then refuse to draw the next one.
  canvas.width = 0;
  if (!context || !drawn) throw new Error('The picture cannot be read');
  return drawn;
};

const toBase64 = (blob: Blob): Promise<string> =>
  new Promise((resolve, reject) => {
    const reader = new FileReader();
    // In a data URL, the Base64 text follows the comma.
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

export const pickImage: PickImage = async ({ source = 'library', crop, withData = false } = {}) => {
  try {
    const file = await chooseFile('image/*', source === 'camera');
    if (!file) return { cancelled: true };
    // `draw` makes a JPEG here, so a cropped `photo.png` is renamed `photo.jpg`. Without a crop,
    // the file keeps its content, name and type.
    const picture = crop ? await draw(await createImageBitmap(file), crop) : file;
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

export const redrawImage: RedrawImage = async ({ uri, mimeType }, longestSide) => {
  const picture = new Image();
  picture.src = uri;
  // The size used below is known only once the picture has loaded.
  await picture.decode();
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height));
  const size = { width: Math.round(picture.width * scale), height: Math.round(picture.height * scale) };
  const drawn = await draw(picture, size, mimeType === 'image/png' ? mimeType : 'image/jpeg');
  return { uri: URL.createObjectURL(drawn), mimeType: drawn.type };
};
