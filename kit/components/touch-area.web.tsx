import { View } from 'react-native';
import type { TouchAreaProps } from './touch-area.types';

/** Browsers know no `hitSlop`: placed inside a small button, this unseen frame takes the touches beside it. */
export const TouchArea = ({ by }: TouchAreaProps) => (
  <View aria-hidden style={{ position: 'absolute', top: -by, right: -by, bottom: -by, left: -by }} />
);
