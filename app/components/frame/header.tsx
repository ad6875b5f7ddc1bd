/*
 * Arranges the title between a left and a right action, over a background colour or picture.
 * Before it draws the title it picks a text colour: the programme's and the neutral theme are both
 * read, and the neutral text is tested against the colour the bar will really have. The component
 * is memoised, so a caller that passes new style objects or callbacks on each render loses that
 * benefit.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import Color from 'color';
import { ImageBackground, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppTheme } from '../library/use-app-theme';
import { HeaderButton } from './header-button';
import { HeaderTitle } from './header-title';

export interface HeaderProps {
  openScoutList: () => void;
  /**
   * A string is drawn by `HeaderTitle`. Any other node is placed as it is, and then neither
   * `subtitle` nor `headerTextColor` has an effect.
   */
  title?: ReactNode;
  subtitle?: ReactNode;
  programRelated?: boolean;
  leftAction?: ReactNode;
  rightAction?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  headerTextColor?: string;
  backgroundSource?: ImageSourcePropType;
  isAdult?: boolean;
  scoutSelector?: boolean;
  scoutListOpen?: boolean;
  program?: unknown;
  nightMode?: boolean;
}

/** The minimum contrast of large bold text. Below it, the title uses the programme's colour instead of the neutral one. */
const READABLE = 3;

/**
 * Contrast runs from 1, for two equal colours, to 21, for black on white. A value of exactly 3
 * still passes.
 */
const isReadable = (text: string, background: string): boolean => {
  try {
    return Color(text).contrast(Color(background)) >= READABLE;
  } catch {
    // `Color` throws on text it can't parse. The colours can't be compared then, so the neutral
    // one is kept.
    return true;
  }
};

/** The top bar of a screen: left action, title, right action and, for adults, the scout selector. */
export const Header = memo(function Header({
  openScoutList,
  title,
  subtitle = '',
  programRelated = true,
  leftAction,
  rightAction,
  headerStyle,
  headerTextColor,
  backgroundSource,
  isAdult = false,
  scoutSelector = false,
  scoutListOpen = false,
  program,
  nightMode = false,
}: HeaderProps) {
  const translate = useTranslate();
  const programTheme = useAppTheme(true);
  const neutralTheme = useAppTheme();
  // The style may be a nested list, so it is flattened first. Its background wins over the
  // programme's, just as it does in the style of the bar below.
  const barColor = StyleSheet.flatten(headerStyle)?.backgroundColor ?? programTheme.HEADER_BACKGROUND;
  // Only neutral titles need the test, because programme-related ones wear the programme's text
  // colour anyway. Platform colours aren't strings and can't be measured.
  const unreadable = !programRelated && typeof barColor === 'string' && !isReadable(neutralTheme.HEADER_TEXT, barColor);

  // The colour given by the screen comes first, then the programme's if the neutral one is
  // unreadable. `undefined` leaves the choice to `HeaderTitle`.
  const shownTitle =
    typeof title === 'string' ? (
      <HeaderTitle
        color={headerTextColor ?? (unreadable ? programTheme.HEADER_TEXT : undefined)}
        programRelated={programRelated}
        subtitle={typeof subtitle === 'string' ? subtitle : ''}
        title={title}
      />
    ) : (
      title
    );

  // The row needs a title or an action. The scout selector alone doesn't bring it up, and without
  // the row the bar adds no height of its own.
  return (
    <ImageBackground
      imageStyle={styles.picture}
      resizeMode="cover"
      source={backgroundSource}
      style={[styles.bar, { backgroundColor: programTheme.HEADER_BACKGROUND }, headerStyle]}
    >
      {shownTitle || leftAction || rightAction ? (
        <View style={styles.row}>
          <View style={styles.left}>{leftAction}</View>
          <View style={styles.title}>{shownTitle}</View>
          <View style={styles.right}>
            {rightAction}
            {isAdult && scoutSelector ? (
              <HeaderButton
                accessibilityLabel={translate('global.switchScout')}
                dropdown
                dropdownOpen={scoutListOpen}
                icon="people"
                iconPosition="right"
                nightMode={nightMode}
                onPress={() => {
                  // A press while the list is open is ignored, so that a second one isn't opened
                  // on top.
                  if (!scoutListOpen) openScoutList();
                }}
                program={program}
              />
            ) : null}
          </View>
        </View>
      ) : null}
    </ImageBackground>
  );
});

/**
 * The columns share the width 2 : 5 : 2, which gives the title about 5/9 of it. `TITLE_SHARE` in
 * the title component relies on this ratio, so change both together.
 */
const styles = StyleSheet.create({
  bar: { justifyContent: 'center' },
  // Without a size, browsers draw the whole picture, which could push the screen sideways.
  picture: { width: '100%', height: '100%' },
  row: { flexDirection: 'row', height: 50 },
  left: { flex: 2, justifyContent: 'center', alignItems: 'flex-start', paddingLeft: 20 },
  title: { flex: 5, justifyContent: 'center', alignItems: 'center' },
  right: { flex: 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', paddingRight: 20 },
});
