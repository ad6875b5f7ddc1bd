/*
 * Draws a Material icon with an optional text below it. Only the text is left for screen readers,
 * because the glyph is hidden from them. The values in `glyph` come from the props laid over those
 * of the theme.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, useMemo } from 'react';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography';
import { mergeAllRight } from '../utils/records';

export interface TvIconProps {
  /** The name of a Material icon. An empty name shows no icon. */
  name: string;
  /**
   * Only an omitted size becomes 24, not null.
   */
  size?: number | null;
  /** Text below the icon. */
  label?: string;
  /**
   * Colours the glyph only; the label has the theme's text colour unless `labelStyle` changes it.
   */
  color?: string | null;
  iconStyle?: StyleProp<TextStyle>;
  /**
   * Replaces the default style, so centring is lost unless given again.
   */
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

export const TvIcon = memo(function TvIcon({
  name,
  size = 24,
  label = '',
  color,
  iconStyle,
  containerStyle = styles.container,
  labelStyle,
}: TvIconProps) {
  const { colors, fontSizes, iconSize } = useTvThemeMode();
  const glyph = useMemo(
    () => mergeAllRight<TextStyle>([{ color: colors.text, fontSize: iconSize }, { color, fontSize: size } as TextStyle]),
    [color, colors.text, iconSize, size],
  );
  return (
    <View style={containerStyle}>
      {name ? (
        <MaterialIcons
          name={name as ComponentProps<typeof MaterialIcons>['name']}
          size={glyph.fontSize}
          color={glyph.color}
          style={[styles.glyph, iconStyle]}
          importantForAccessibility="no"
          aria-hidden
        />
      ) : null}
      {label ? <TvText style={[{ color: colors.text, fontSize: fontSizes.medium }, labelStyle]}>{label}</TvText> : null}
    </View>
  );
});

/**
 * May stand below the component, which reads it only when it renders, after the module has loaded.
 */
const styles = StyleSheet.create({
  container: { justifyContent: 'center', alignItems: 'center' },
  glyph: { alignSelf: 'center' },
});
