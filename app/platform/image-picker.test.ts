/*
 * Checks the sizes and formats that `pickImage` and `redrawImage` ask of the image library. Both
 * native modules are mocked, so no picture is drawn. The tests look at the arguments of `resize`,
 * `crop` and `saveAsync` instead.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { pickImage, redrawImage } from './image-picker';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: { JPEG: 'jpeg', PNG: 'png' } }));

// The wide photo is scaled by 800 / 3024, the larger of its two ratios, to 1067 × 800. Half of the
// 267 spare pixels is 133.5, rounded down to 133. The small upright photo is enlarged by 800 / 333
// to 800 × 1201, which leaves 401 spare pixels and an offset of 200.
test.each([
  ['a square photo', [3024, 3024], [800, 800], [0, 0]],
  ['a wide photo', [4032, 3024], [1067, 800], [133, 0]],
  ['a small upright photo', [333, 500], [800, 1201], [0, 200]],
])('crops %s to 800 × 800', async (_, [width, height], [scaledWidth, scaledHeight], [originX, originY]) => {
  const saveAsync = jest.fn().mockResolvedValue({ uri: 'file:///cache/small.jpg', base64: 'c21hbGw=' });
  const context = {
    resize: jest.fn().mockReturnThis(),
    crop: jest.fn().mockReturnThis(),
    renderAsync: () => Promise.resolve({ saveAsync }),
  };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(context as never);
  const assets = [{ uri: 'file:///cache/large.jpg', width, height }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
  const picture = await pickImage({ crop: { width: 800, height: 800 }, withData: true });
  expect(picture).toEqual({ uri: 'file:///cache/small.jpg', fileName: 'small.jpg', mimeType: 'image/jpeg', data: 'c21hbGw=' });
  expect(context.resize).toHaveBeenCalledWith({ width: scaledWidth, height: scaledHeight });
  expect(context.crop).toHaveBeenCalledWith({ originX, originY, width: 800, height: 800 });
});

// The large JPEG shrinks by 4096 / 8000 = 0.512 to 3072 × 4096. The other two are already small
// enough and keep their size, but `resize` must be called for them too.
test.each([
  ['a large upright JPEG', 'image/jpeg', [6000, 8000], [3072, 4096], ['jpeg', 'image/jpeg']],
  ['a small PNG', 'image/png', [300, 200], [300, 200], ['png', 'image/png']],
  ['a HEIC photo', 'image/heic', [4032, 3024], [4032, 3024], ['jpeg', 'image/jpeg']],
])('draws %s again', async (_, mimeType, [width, height], [newWidth, newHeight], [format, newType]) => {
  const saveAsync = jest.fn().mockResolvedValue({ uri: 'file:///cache/new' });
  const context = {
    resize: jest.fn().mockReturnThis(),
    renderAsync: () => Promise.resolve({ width, height, saveAsync, release: () => undefined }),
  };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(context as never);
  expect(await redrawImage({ uri: 'file:///cache/old', mimeType }, 4096)).toMatchObject({ uri: 'file:///cache/new', mimeType: newType });
  expect(context.resize).toHaveBeenCalledWith({ width: newWidth, height: newHeight });
  expect(saveAsync).toHaveBeenCalledWith(expect.objectContaining({ format }));
});
