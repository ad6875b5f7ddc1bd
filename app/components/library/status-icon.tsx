/*
 * Shows a status as a coloured dot or a material icon. The dot is drawn as a view, 10 wide with a
 * radius of 5, and any other name goes to `Icon` at size 16.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from './icon';

export interface StatusIconProps {
  color: string;
  /** "dot", or the name of a material icon. */
  icon?: string;
  style?: StyleProp<ViewStyle>;
}

export const StatusIcon = ({ color, icon, style }: StatusIconProps) => (
  <View style={[styles.place, style]}>
    {icon === 'dot' ? <View style={[styles.dot, { backgroundColor: color }]} /> : <Icon name={icon} size={16} style={{ color }} />}
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
