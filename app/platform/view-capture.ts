import { PixelRatio } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './view-capture.types';

export const captureView: CaptureView = async (view, { width }) => {
  const shown = await new Promise<{ width: number; height: number }>((resolve, reject) => {
    if (!view.current) reject(new Error('There is nothing to capture'));
    view.current?.measure((_x, _y, measuredWidth, height) => resolve({ width: measuredWidth, height }));
  });
  // Sizes are given in units of the screen, the width wanted is in pixels of the file.
  const units = width / PixelRatio.get();
  const file = await captureRef(view, { format: 'png', width: units, height: (units * shown.height) / shown.width });
  // iOS tells the path alone.
  return file.startsWith('/') ? `file://${file}` : file;
};
