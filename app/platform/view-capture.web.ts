import type { CaptureView } from './view-capture.types';

/** The drawing library is large and rarely needed, so it is downloaded for the first picture. */
export const captureView: CaptureView = async (view, { width }) => {
  if (!view.current) throw new Error('There is nothing to capture');
  const { captureRef } = await import('react-native-view-shot');
  const { offsetWidth, offsetHeight } = view.current as unknown as HTMLElement;
  return captureRef(view, { format: 'png', result: 'data-uri', width, height: Math.round((width * offsetHeight) / offsetWidth) });
};
