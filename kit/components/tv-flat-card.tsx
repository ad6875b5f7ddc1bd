/*
 * Lays out a row with optional content at both ends and a title, subtitle and children between
 * them. The same content goes into a touchable with the button role if `onPress` is given, and
 * into a plain view otherwise. Adding or removing `onPress` later changes the element type, so
 * React mounts the content anew and state inside it is lost.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvH3, TvSubtitle } from '../typography';
import { TvConditionalRender } from './tv-conditional-render';
import { TvSectionRender } from './tv-section-render';

export interface TvFlatCardProps extends AccessibilityProps {
  left?: ReactNode;
  right?: ReactNode;
  title?: string | null;
  subtitle?: string | null;
  children?: ReactNode;
  onPress?: (() => void) | null;
  style?: StyleProp<ViewStyle>;
  /**
   * Applies to the wrapper of `children`, not to the title or subtitle.
   */
  contentStyle?: StyleProp<ViewStyle>;
  /** Applies to the card itself. Its texts keep the current theme. */
  theme?: PartialTheme | null;
  testID?: string;
}

/**
 * The negative margins of the side sections take back half of the body's padding: with a
 * `singleSpace` of 8, the body pads 16 and the margin of -8 leaves 8 between.
 */
const createStyles = ({ colors, singleSpace }: TvTheme) => ({
  card: {
    padding: 0,
    margin: 0,
    overflow: 'hidden' as const,
    minHeight: singleSpace * 7,
    flexDirection: 'row' as const,
    alignItems: 'center' as const,
    justifyContent: 'space-between' as const,
    backgroundColor: colors.surface,
  },
  left: { paddingLeft: singleSpace, paddingRight: 0, marginRight: -singleSpace, alignItems: 'center' as const },
  body: { flex: 1, paddingHorizontal: singleSpace * 2, alignItems: 'flex-start' as const },
  bodyContent: { alignSelf: 'stretch' as const, alignItems: 'flex-start' as const },
  title: { marginBottom: 0 },
  titleAbove: { marginTop: singleSpace / 2, marginBottom: singleSpace / 4 },
  right: { paddingRight: singleSpace, paddingLeft: 0, marginLeft: -singleSpace, alignItems: 'center' as const },
});

/**
 * `memo` compares props by reference, so elements created inline for `left`, `right` or `children`
 * still cause a render.
 */
export const TvFlatCard = memo(function TvFlatCard({
  left,
  right,
  title,
  subtitle,
  children,
  onPress,
  style,
  contentStyle,
  theme,
  ...props
}: TvFlatCardProps) {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  const content = (
    <>
      <TvSectionRender section={left} style={styles.left} />
      <View style={styles.body}>
        <TvConditionalRender value={title}>
          <TvH3 style={subtitle || children ? styles.titleAbove : styles.title}>{title}</TvH3>
        </TvConditionalRender>
        <TvConditionalRender value={subtitle}>
          <TvSubtitle>{subtitle}</TvSubtitle>
        </TvConditionalRender>
        <TvSectionRender section={children} style={[styles.bodyContent, contentStyle]} />
      </View>
      <TvSectionRender section={right} style={styles.right} />
    </>
  );
  // The handler is called without the press event. A role in the spread props replaces the default
  // one.
  return onPress ? (
    <TouchableOpacity role="button" accessibilityRole="button" {...props} onPress={() => onPress()} style={[styles.card, style]}>
      {content}
    </TouchableOpacity>
  ) : (
    <View {...props} style={[styles.card, style]}>
      {content}
    </View>
  );
});
