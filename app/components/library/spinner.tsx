/*
 * Shows the platform's activity indicator in the theme's spinner colour, unless the caller gives
 * another. The container grows to fill its parent, which centres the indicator in the free space.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from './use-app-theme';

export interface SpinnerProps {
  size?: 'small' | 'large';
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export const Spinner = ({ size = 'large', color, style }: SpinnerProps) => {
  const { SPINNER } = useAppTheme();
  return (
    <View style={[styles.container, style]}>
      <ActivityIndicator color={color ?? SPINNER} size={size} />
    </View>
  );
};

const styles = StyleSheet.create({ container: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
