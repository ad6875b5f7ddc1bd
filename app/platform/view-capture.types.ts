import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Turns what a view shows into a PNG file of this width; resolves with its local address. */
export type CaptureView = (view: RefObject<View | null>, options: { width: number }) => Promise<string>;
