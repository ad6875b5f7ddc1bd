/*
 * Builds its look in layers: base styles that depend on the size, colours of the variant, colours
 * given by the caller, and finally the caller's style, where later layers win. The first two are
 * memoized per theme. For the content, children come first, then the icon, then the label.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { memo, useMemo } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { Variant } from '../constants/variants';
import { getStyleSheet, stylesForVariants } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { darken, readablePair } from '../utils/colors';

export interface TvBadgeProps {
  size?: number;
  variant?: Variant;
  backgroundColor?: string | null;
  borderColor?: string | null;
  borderWidth?: number;
  /**
   * The name is cast to the icon set's type, so the compiler doesn't notice a misspelt one.
   */
  icon?: string | null;
  /**
   * Giving a size also removes the icon's side padding.
   */
  iconSize?: number;
  label?: string | number;
  /** Shown instead of the icon and the label. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A small pill with an icon, a short text or custom content. */
export const TvBadge = memo(function TvBadge({
  size = 24,
  variant = 'primary',
  backgroundColor,
  borderColor,
  borderWidth = 0,
  icon,
  iconSize,
  label = '',
  children,
  style,
}: TvBadgeProps) {
  const theme = useTvThemeMode();
  // The size is in the key because the styles depend on it: 24 gives a radius of 12. Any other
  // prop used in here would have to join both the key and the dependencies.
  const styles = useMemo(
    () =>
      getStyleSheet(theme, `badge-${size}`, ({ fontSizes, fonts }) => ({
        badge: {
          borderRadius: size / 2,
          alignItems: 'center' as const,
          justifyContent: 'center' as const,
          height: size,
          minWidth: size,
          alignSelf: 'center' as const,
          margin: 4,
        },
        content: {
          ...fonts.bold,
          fontSize: fontSizes.medium,
          fontWeight: 'bold' as const,
          paddingHorizontal: 4,
        } as TextStyle,
      })),
    [size, theme],
  );
  const variants = useMemo(
    () =>
      stylesForVariants(theme, '', (color, labelColor) => {
        // The pair may differ from the variant's colours, so background and label must both come
        // from it. The border is darkened from the original colour.
        const pair = readablePair({ background: color, label: labelColor });
        return {
          badge: { backgroundColor: pair.background, borderColor: darken(color, 0.2), borderWidth },
          content: { color: pair.label },
        };
      }),
    [borderWidth, theme],
  );
  // The cast admits that a variant unknown to the table can arrive at run time. The badge then
  // keeps its base styles.
  const own = variants[variant] as (typeof variants)[Variant] | undefined;
  // Null and empty colours are left out, because as keys they would override those of the variant.
  const given: ViewStyle = {
    ...(backgroundColor ? { backgroundColor } : undefined),
    ...(borderColor ? { borderColor } : undefined),
  };
  const content = [styles.content, own?.content];
  return (
    <View style={[styles.badge, own?.badge, given, style]}>
      {children ??
        (icon ? (
          <MaterialIcons
            name={icon as ComponentProps<typeof MaterialIcons>['name']}
            size={iconSize ?? theme.fontSizes.medium}
            color={own?.content.color}
            style={iconSize ? undefined : { paddingHorizontal: 4 }}
            aria-hidden
          />
        ) : (
          <Text style={content}>{label}</Text>
        ))}
    </View>
  );
});
