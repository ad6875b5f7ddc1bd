/*
 * Draws a title with an optional subtitle, either as a plain heading or as a button. Both lines
 * are built once and then placed in one of the two frames, so they look the same in each. The
 * plain frame serves two cases: no action was given, or the flag for the action is off.
 */
import { StyleSheet, TouchableOpacity, View, useWindowDimensions } from 'react-native';
import type { FlagKeys } from 'app/config/feature-flags';
import { fitText } from 'kit/utils/fit-text';
import { Flag } from '../flags';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface HeaderTitleProps {
  title?: string;
  subtitle?: string;
  /** Uses the colours of the viewed programme instead of the neutral ones. */
  programRelated?: boolean;
  /**
   * Without an action the title stays plain and the flag isn't consulted.
   */
  onPress?: () => void;
  icon?: string;
  iconPosition?: 'left' | 'right';
  /**
   * One or more parts for the element ids. The two lines add the title and a fixed ending to them,
   * which keeps their ids apart.
   */
  id?: string | string[];
  featureFlag?: FlagKeys;
  /** Replaces the theme's colour on bars where that would be unreadable. */
  color?: string;
}

/**
 * The size before the theme's font scale is applied.
 */
const TITLE_SIZE = 15;
/** The title's share of the window's width, between the actions. */
const TITLE_SHARE = 5 / 9;

/**
 * Used when the caller names no flag. A path that the flag tree lacks reads as `false`, which
 * leaves the title plain.
 */
const DEFAULT_FLAG = ['default', 'headerTitleAction'] as const;

/** The title and subtitle of a header. They can be pressed if there is an action and its flag is on. */
export const HeaderTitle = ({
  title = '',
  subtitle = '',
  programRelated = true,
  onPress,
  icon = '',
  iconPosition = 'right',
  id = '',
  featureFlag = DEFAULT_FLAG,
  color: givenColor,
}: HeaderTitleProps) => {
  const { FONT_SIZE_SCALE, HEADER_TEXT } = useAppTheme(programRelated);
  const { width } = useWindowDimensions();
  // Rounded down to a whole size: a scale of 1.25 gives 18.75, so 18.
  const size = Math.floor(TITLE_SIZE * FONT_SIZE_SCALE);
  // A title without a subtitle may take two lines, and `fitText` picks its size for the width it
  // has: on a window 360 wide that is 360 * 5 / 9 = 200. With a subtitle it keeps one line at the
  // full size.
  const isAlone = subtitle === '';
  const color = givenColor ?? HEADER_TEXT;
  const ids = Array.isArray(id) ? id : [id];

  const titleLine =
    title === '' ? null : (
      <AppText
        id={[...ids, title, 'sceneTitle']}
        disableScale
        numberOfLines={isAlone ? 2 : 1}
        style={[styles.title, { color, fontSize: isAlone ? fitText(title, size, width * TITLE_SHARE, 2) : size }]}
        textTransform="capitalize"
      >
        {title}
      </AppText>
    );
  const subtitleLine =
    subtitle === '' ? null : (
      <AppText id={[...ids, title, 'sceneSubTitle']} numberOfLines={1} style={[styles.subtitle, { color }]} textTransform="capitalize">
        {subtitle}
      </AppText>
    );

  const plain = (
    <View accessibilityRole="header" style={styles.column}>
      {titleLine}
      {subtitleLine}
    </View>
  );
  if (!onPress) return plain;

  const glyph = <Icon name={icon} size={24} style={[styles.icon, { color }]} />;
  // An empty box as wide as the icon goes on the other side of the title. Without it the title
  // would sit off centre by half the icon's width.
  const balance = <View style={styles.icon} />;
  return (
    <Flag
      fallbackRender={() => plain}
      name={featureFlag}
      render={() => (
        <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.column} {...getElementIds(id, 'header', 'dropdown')}>
          {icon === '' ? (
            titleLine
          ) : (
            <View style={styles.titleRow}>
              {iconPosition === 'left' ? glyph : balance}
              {titleLine}
              {iconPosition === 'left' ? balance : glyph}
            </View>
          )}
          {subtitleLine}
        </TouchableOpacity>
      )}
    />
  );
};

/**
 * `flexShrink` lets a long title give way, so that it doesn't push the icon out of the row. `icon`
 * also sizes the empty counterpart, so both sides change together.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { fontWeight: 'bold', textAlign: 'center', flexShrink: 1 },
  subtitle: { fontSize: 12, marginTop: 3, textAlign: 'center' },
  icon: { width: 25 },
});
