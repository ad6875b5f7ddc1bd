/*
 * Draws a round place with an optional icon and label inside it and an optional name below. It
 * acts as a button only when `onPress` is given; otherwise the touchable is disabled and has no
 * button role.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { Icon } from './icon';
import { onGround } from './on-ground';
import { useAppTheme } from './use-app-theme';

export interface EmptyBadgeProps {
  size?: number;
  /**
   * Overrides for the single parts, applied after the built-in styles so that they win. The
   * component renames this prop to `own`, because `styles` is already the style sheet.
   */
  styles?: {
    badge?: StyleProp<ViewStyle>;
    label?: StyleProp<TextStyle>;
    icon?: StyleProp<TextStyle>;
    name?: StyleProp<TextStyle>;
  };
  label?: string;
  icon?: string;
  onPress?: () => void;
  name?: string;
}

/** A dashed circle for a badge that has yet to be chosen. */
export const EmptyBadge = memo(function EmptyBadge({
  size = 70,
  styles: own = {},
  label = '',
  icon = '',
  onPress,
  name = '',
}: EmptyBadgeProps) {
  const theme = useAppTheme();
  const { DISABLED, TEXT } = theme;
  const BLUE = onGround(theme.BLUE, theme);
  // The circle is 2 points smaller than `size`, so the default of 70 gives 68, with the border
  // included.
  const circle = { width: size - 2, height: size - 2, backgroundColor: DISABLED, borderColor: BLUE };
  return (
    <TouchableOpacity accessibilityRole={onPress ? 'button' : undefined} disabled={!onPress} onPress={onPress} style={styles.container}>
      <View style={[styles.circle, circle, own.badge]}>
        {icon ? <Icon name={icon} style={[{ color: BLUE, fontSize: 24 }, own.icon]} /> : null}
        {label ? (
          <AppText bold size="big" style={[{ color: BLUE }, own.label]}>
            {label}
          </AppText>
        ) : null}
      </View>
      {name ? (
        <AppText size="small" style={[styles.name, { color: TEXT }, own.name]}>
          {name}
        </AppText>
      ) : null}
    </TouchableOpacity>
  );
});

/**
 * The fixed radius of 100 keeps the shape round up to a diameter of 200; beyond that the sides
 * would become straight.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center' },
  circle: { alignItems: 'center', justifyContent: 'center', borderRadius: 100, borderWidth: 1, borderStyle: 'dashed' },
  name: { textAlign: 'center', marginTop: 7 },
});
