import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useRotationAnimation } from '../utils/use-rotation-animation';

export interface RotatingViewProps {
  /** Full turns; half a turn back is -0.5. */
  turns: number;
  /** Milliseconds. */
  duration: number;
  children: ReactNode;
}

/** Turns its ornament; a screen reader hears of the change elsewhere. */
export const RotatingView = ({ turns, duration, children }: RotatingViewProps) => {
  const [rotation] = useRotationAnimation(turns, duration);
  return (
    <Animated.View
      style={{ transform: [{ rotate: rotation }] }}
      importantForAccessibility="no-hide-descendants"
      accessibilityElementsHidden
    >
      {children}
    </Animated.View>
  );
};
