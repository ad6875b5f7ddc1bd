/*
 * Draws one glyph from either of two icon fonts, with an optional caption below it. The caller's
 * style is flattened first, because the size and colour in it are handed to the font component as
 * separate properties. An empty name leaves out the glyph but keeps its container.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { useAppTheme } from './use-app-theme';

export interface IconProps {
  /** A glyph of the material font, or of the community font. */
  name?: string;
  communityIcon?: boolean;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
  /** A caption below the glyph. */
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  iconContainerStyle?: StyleProp<ViewStyle>;
}

/**
 * `name` is a plain string, so the casts to these two types are unchecked: a name that the chosen
 * font lacks still compiles.
 */
type MaterialName = keyof typeof MaterialIcons.glyphMap;
type CommunityName = keyof typeof MaterialCommunityIcons.glyphMap;

export const Icon = ({
  name = '',
  communityIcon = false,
  size,
  color = '',
  style,
  label = '',
  labelStyle,
  containerStyle,
  iconContainerStyle,
}: IconProps) => {
  const { TEXT } = useAppTheme();
  const flat = StyleSheet.flatten(style);
  // A given colour wins over the style's colour, which wins over the theme's text colour. It is
  // also written into the style, so that both agree.
  const glyph = {
    // The icon fonts have separate properties for size and colour, which would override the style.
    size: size ?? flat?.fontSize,
    color: color || flat?.color || TEXT,
    style: color === '' ? flat : { ...flat, color },
    accessible: false,
    'aria-hidden': true,
  };
  return (
    <View style={containerStyle}>
      <View style={[styles.glyph, iconContainerStyle]}>
        {name === '' ? null : communityIcon ? (
          <MaterialCommunityIcons name={name as CommunityName} {...glyph} />
        ) : (
          <MaterialIcons name={name as MaterialName} {...glyph} />
        )}
      </View>
      {label === '' ? null : <AppText style={labelStyle}>{label}</AppText>}
    </View>
  );
};

const styles = StyleSheet.create({ glyph: { alignItems: 'center', justifyContent: 'center' } });
