import { View } from 'react-native';
import type { TouchAreaProps } from './touch-area.types';

/** Browsers have no `hitSlop`. This invisible frame inside a small button catches the touches beside it. */
export const TouchArea = ({ by }: TouchAreaProps) => (
  <View aria-hidden style={{ position: 'absolute', top: -by, right: -by, bottom: -by, left: -by }} />
);
