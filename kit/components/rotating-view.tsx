import type { ReactNode } from 'react';
import { Animated } from 'react-native';
import { useRotationAnimation } from '../utils/use-rotation-animation';

export interface RotatingViewProps {
  /** In full turns: -0.5 is half a turn anticlockwise. */
  turns: number;
  /** Milliseconds. */
  duration: number;
  children: ReactNode;
}

/** Rotates a decorative element. Screen readers learn of the change from other elements. */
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
