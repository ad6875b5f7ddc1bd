import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Saves a view as a PNG file with the given width in pixels. Resolves with its local URI. */
export type CaptureView = (view: RefObject<View | null>, options: { width: number }) => Promise<string>;
