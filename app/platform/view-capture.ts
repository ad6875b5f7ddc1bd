import { PixelRatio } from 'react-native';
import { captureRef } from 'react-native-view-shot';
import type { CaptureView } from './view-capture.types';

export const captureView: CaptureView = async (view, { width }) => {
  const shown = await new Promise<{ width: number; height: number }>((resolve, reject) => {
    if (!view.current) reject(new Error('There is nothing to capture'));
    view.current?.measure((_x, _y, measuredWidth, height) => resolve({ width: measuredWidth, height }));
  });
  // `captureRef` expects the width in screen units, but `width` is in pixels.
  const units = width / PixelRatio.get();
  const file = await captureRef(view, { format: 'png', width: units, height: (units * shown.height) / shown.width });
  // iOS returns a path without "file://".
  return file.startsWith('/') ? `file://${file}` : file;
};
