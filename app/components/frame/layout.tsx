/*
 * Reads the user, the programme and the night mode from the store, derives the colours and the
 * subtitle from them, and hands the results to the header. The same header colour is painted
 * behind the status bar, the header and the sheet, so it shows through at the sheet's round
 * corners. The loading overlay is drawn last and covers the header too. Values passed to the
 * memoised header keep their identity where possible, so that a change in the content alone
 * needn't draw it again.
 */
import { useCallback, useContext, useMemo } from 'react';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StatusBar, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useTranslate } from 'app/i18n/utils-provider';
import { navigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getSelectedScoutName } from 'app/state/user/selected-scout-name';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';
import { Header } from './header';
import { ProgramSpinner } from '../library/program-spinner';

export interface LayoutProps {
  title?: ReactNode;
  leftAction?: ReactNode;
  rightAction?: ReactNode;
  /** Shows the button that opens an adult's list of scouts, or a leader's roster. */
  scoutSelector?: boolean;
  header?: boolean;
  /** The screen shows one scout's record, so the header has the scout's name and the programme's colours. */
  isScoutScreen?: boolean;
  /**
   * Replaces the programme's colour behind the status bar and the sheet's corners too, not just in
   * the header.
   */
  headerBackgroundColor?: string;
  /** A colour that is readable on the `headerBackgroundColor`, if that isn't one of the theme's colours. */
  headerTextColor?: string;
  backgroundSource?: ImageSourcePropType;
  skipBorderRadius?: boolean;
  loading?: boolean;
  /**
   * Wins over `loading`, for a screen that shows its progress in another way.
   */
  disableLoading?: boolean;
  statusBar?: boolean;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the sheet's own styles, so it can override the background and the corners.
   */
  childrenStyle?: StyleProp<ViewStyle>;
  id?: string;
  children?: ReactNode;
}

/**
 * Stands in when no safe area provider is above. The context is read directly because the
 * library's `useSafeAreaInsets` throws in that case.
 */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };
/**
 * One shared object, because a new `{}` on each run of the selector line would make the memoised
 * header draw again.
 */
const NO_PROGRAM: { code?: string } = {};

/** The frame of nearly every screen: status bar, header, loading overlay and the curved content sheet. */
export const Layout = ({
  title,
  leftAction,
  rightAction,
  scoutSelector = false,
  header = true,
  isScoutScreen = false,
  headerBackgroundColor,
  headerTextColor,
  backgroundSource,
  skipBorderRadius = false,
  loading = false,
  disableLoading = false,
  statusBar = true,
  style,
  childrenStyle,
  id = '',
  children,
}: LayoutProps) => {
  const translate = useTranslate();
  const insets = useContext(SafeAreaInsetsContext) ?? NO_INSETS;

  const scoutName = useAppSelector(getSelectedScoutName);
  // While the store doesn't say, the user counts as an adult and not as a leader.
  const isAdult = useAppSelector((state) => state.user?.isAdult) ?? true;
  const isLeader = useAppSelector((state) => state.user?.viewYouthAsLeader) ?? false;
  const unitOrganizationGuid = useAppSelector((state) => state.user?.unitOrganizationGuid) ?? '';
  // The header uses this to point the arrow up and to ignore presses while the list is open.
  const scoutListOpen = useAppSelector((state) => state.nativeNav?.scoutList) ?? false;
  const program = useAppSelector((state) => state.user?.program) ?? NO_PROGRAM;
  const nightMode = useAppSelector((state) => state.settings?.user?.isNightModeEnabled) ?? false;

  const theme = useAppTheme(true, program.code);
  const headerColor = headerBackgroundColor ?? theme.HEADER_BACKGROUND;
  // Kept until the colour changes. A new object on each render would defeat the header's
  // memoisation.
  const headerStyle = useMemo(() => ({ backgroundColor: headerColor }), [headerColor]);

  // A leader's roster needs to know its unit, so the callback is renewed when the unit changes.
  // Otherwise a press would open the roster of the earlier one.
  const openScoutList = useCallback(() => {
    navigate('TvAppModal', isLeader ? { type: 'RosterList', modalProps: { unitOrganizationGuid } } : { type: 'ScoutList' });
  }, [isLeader, unitOrganizationGuid]);

  // Youth have no scout to choose, so each of their screens counts as being about one scout: it
  // has the name as subtitle and the programme's colours. For adults only `isScoutScreen` decides.
  const aboutOneScout = isScoutScreen || !isAdult;
  const radius = skipBorderRadius ? 0 : 16;

  // The insets are padding on the coloured view, so the colour reaches the edges while the content
  // stays clear of them. The bottom inset isn't applied, so content that ends at the lower edge
  // has to allow for it itself.
  return (
    // "height" would keep the initial height. After a tablet is rotated, the keyboard would hide the field.
    <KeyboardAvoidingView behavior="padding" style={[styles.fill, { backgroundColor: theme.LAYOUT_BACKGROUND }, style]}>
      <StatusBar barStyle="light-content" hidden={!statusBar} />
      <View style={[styles.fill, headerStyle, { paddingTop: insets.top, paddingLeft: insets.left, paddingRight: insets.right }]}>
        {header ? (
          <Header
            backgroundSource={backgroundSource}
            headerStyle={headerStyle}
            headerTextColor={headerTextColor}
            isAdult={isAdult}
            leftAction={leftAction}
            nightMode={nightMode}
            openScoutList={openScoutList}
            program={program}
            programRelated={aboutOneScout}
            rightAction={rightAction}
            scoutListOpen={scoutListOpen}
            scoutSelector={scoutSelector}
            subtitle={aboutOneScout ? scoutName : undefined}
            title={title}
          />
        ) : null}
        <View style={[styles.fill, headerStyle]}>
          <View
            style={[
              styles.sheet,
              {
                backgroundColor: theme.BACKGROUND_DARKEN,
                borderTopLeftRadius: radius,
                borderTopRightRadius: radius,
              },
              childrenStyle,
            ]}
            {...getElementIds(id, 'scene')}
          >
            {children}
          </View>
        </View>
        {loading && !disableLoading ? (
          <View style={[styles.overlay, { backgroundColor: theme.LAYOUT_SPINNER_BACKGROUND }]} {...getElementIds(id, 'scene', 'spinner')}>
            <View style={[styles.card, { backgroundColor: theme.BACKGROUND }]}>
              <ProgramSpinner nightMode={nightMode} refreshControlBackground={theme.BACKGROUND} title={translate('global.loading')} />
            </View>
          </View>
        ) : null}
      </View>
    </KeyboardAvoidingView>
  );
};

/**
 * The overlay is positioned absolutely and therefore ignores the inset padding and covers the
 * whole frame. It also catches the touches meant for what lies below. Android orders overlapping
 * views by `elevation` as well, so it is set along with `zIndex`. The sheet clips its children, or
 * they would paint over its round corners.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: { flex: 1, overflow: 'hidden' },
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', zIndex: 10, elevation: 10 },
  card: {
    width: 100,
    height: 100,
    borderRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.2)',
  },
});
