/*
 * Observes touches in the capture phase, which runs from the outer view inwards, before a child
 * can claim the touch.
 */
import { StyleSheet, View } from 'react-native';
import type { RootTouchesProps } from './root-touches.types';

export const RootTouches = ({ onTouch, children }: RootTouchesProps) => {
  const notice = (): boolean => {
    onTouch();
    // Returning true would claim the touch and keep it from the buttons inside.
    return false;
  };
  return (
    <View style={styles.root} onStartShouldSetResponderCapture={notice}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ root: { flex: 1 } });
