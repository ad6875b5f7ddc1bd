/*
 * Builds the bottom tab bars for adults and scouts from one list of pages. Feature flags filter
 * that list when the module loads, and the factory then joins each remaining page to its stack by
 * name. At run time the navigator takes labels and bar layout from the store and the theme. It
 * also opens the offline replay dialog when one is due, and loads some likely next screens early.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { FunctionComponent } from 'react';
import { shallowEqual } from 'react-redux';
import { enableScreens } from 'react-native-screens';
import { Icon } from 'app/components/library/icon';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { featureFlags } from 'app/config/feature-flags';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { isVocata, scoutsProgram } from 'app/state/advancements/program-rules';
import { useAppSelector } from 'app/state/hooks';
import type { RootState } from 'app/state/types';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { screens } from './screens';
import { TvAppAccountAdult } from './stacks/account-adult';
import { TvAppEvents } from './stacks/events';
import { TvAppScout } from './stacks/scout';
import { TvAppScouts } from './stacks/scouts';
import { TvAppSettings } from './stacks/settings';

export { globalStackNavigatorScreenOptions } from './feature-stack';

// Otherwise a browser draws every opened tab behind the current one, and the keyboard reaches its buttons.
enableScreens();

/**
 * Holds only booleans, so a shallow comparison is enough to tell whether the tab bar has to
 * change.
 */
interface TabState {
  isNightMode: boolean;
  isOfflineMode: boolean;
  areAllInCareerProgram: boolean;
}

/**
 * `componentName` ties the parts together: it is the key in the feature flags and in the stacks,
 * and with a capital first letter it is the route name. Renaming a page means changing all of
 * them.
 */
interface TabPage {
  componentName: string;
  /**
   * The function form is for a text that depends on the state, such as the first page below.
   */
  label: TextKey | ((state: TabState) => TextKey);
  iconName: string;
}

/**
 * The order here is the order of the tabs, since filtering and mapping both keep it.
 */
const pages: readonly TabPage[] = [
  {
    componentName: 'Scouts',
    label: ({ areAllInCareerProgram }) => (areAllInCareerProgram ? 'tabs.participants' : 'tabs.scouts'),
    iconName: 'supervisor-account',
  },
  { componentName: 'Profile', label: 'tabs.profile', iconName: 'face' },
  { componentName: 'Events', label: 'tabs.events', iconName: 'event-note' },
  { componentName: 'Account', label: 'tabs.account', iconName: 'face' },
  { componentName: 'Settings', label: 'tabs.settings', iconName: 'settings' },
];

/**
 * A page without a flag is dropped just like one whose flag is off. This runs once at load, so
 * flags that change later have no effect on the tabs.
 */
const pagesOf = (flags: Readonly<Record<string, unknown>>) => pages.filter(({ componentName }) => flags[componentName]);

export const adultPages = pagesOf(featureFlags.tabRouter.adult);
export const scoutPages = pagesOf(featureFlags.tabRouter.scout);

/**
 * Returns a new object on each call, so `useAppSelector` needs `shallowEqual` with it. Under the
 * default comparison by reference, every store update would render the whole tab bar again.
 */
export const tvAppStateToProps = ({ settings, user, profiles }: RootState): TabState => {
  const programs = scoutsProgram(user?.scouts ?? [], profiles ?? {});
  // `every` is true for an empty list, so the length check keeps an adult without programs on the
  // usual scouts label. A single program outside Vocata also makes the result false.
  return {
    isNightMode: settings?.user?.isNightModeEnabled ?? false,
    isOfflineMode: settings?.user?.isOfflineModeEnabled ?? false,
    areAllInCareerProgram: programs.length > 0 && programs.every(({ programCode }) => isVocata(programCode)),
  };
};

/** The offline banner is below the tab bar. While it is shown, it keeps the distance to the edge instead of the bar. */
const barOptions = (theme: AppTheme, hasBanner: boolean): BottomTabNavigationOptions => {
  const bottomMargin = hasBanner ? 0 : theme.TAB_BAR_BOTTOM_MARGIN;
  // Makes the bar taller as the label grows. With a small size of 12 and a scale of 1.5, the label
  // is 18 and the bar gains 9. With a scale of 0.8 the label is 9, and the growth stays at 0
  // instead of shrinking the bar.
  const labelSize = Math.floor(theme.FONT_SMALL_SIZE * theme.FONT_SIZE_SCALE);
  const labelGrowth = Math.max(0, Math.ceil(1.5 * (labelSize - theme.FONT_SMALL_SIZE)));
  // The bottom margin is in both the height and the padding, so it adds space under the icons
  // without squeezing them.
  return {
    headerShown: false,
    tabBarActiveTintColor: theme.ACTIVE_NAV_TINT,
    tabBarInactiveTintColor: readableColor(theme.INACTIVE_NAV_TINT, theme.NAV_BACKGROUND, 4.5),
    tabBarActiveBackgroundColor: theme.NAV_BACKGROUND,
    tabBarInactiveBackgroundColor: theme.NAV_BACKGROUND,
    tabBarLabelPosition: 'below-icon',
    tabBarLabelStyle: { fontFamily: theme.FONT_FAMILY, fontSize: labelSize },
    tabBarHideOnKeyboard: true,
    tabBarStyle: {
      backgroundColor: theme.NAV_BACKGROUND,
      height: theme.TAB_HEIGHT + labelGrowth + bottomMargin,
      paddingBottom: bottomMargin,
    },
    // Eight points above and below. The library's own button adds five of them.
    tabBarItemStyle: { paddingVertical: 3 },
  };
};

/** Preloads the screens that almost everybody opens next. */
const NEXT_SCREENS = [screens.ScoutMain, screens.AccountMain, screens.SettingsMain];
const PRELOAD_DELAY = 1000;

type TabScreens = Readonly<Record<string, FunctionComponent<object>>>;

/** Creates a tab bar with the pages that have a stack. */
export const withTabsNavigation = (
  tabPages: readonly TabPage[],
  stacks: TabScreens,
  initialRouteName: string,
): FunctionComponent<object> => {
  // Created once per factory call, outside the component. Creating it during a render would
  // produce a new component type each time, and React would remount all tabs and lose their state.
  const Tab = createBottomTabNavigator();
  const TvAppTabNavigator = () => {
    const state = useAppSelector(tvAppStateToProps, shallowEqual);
    const theme = useAppTheme();
    const translate = useTranslate();
    // Compared with `false` so that an unset flag counts as online, as it does for the offline
    // banner.
    const isOffline = useAppSelector(({ app }) => app.online === false);
    const { openModal } = useNavigate();
    const isReplayUntold = useAppSelector(({ app }) => app.isReplayUntold === true);
    // The replay dialog waits until no other dialog is open. Otherwise it would replace that one, or be replaced by its result.
    const isOnTop = useIsFocused();
    // Runs again when focus returns to the tabs, so a dialog that was open only delays this one.
    // The replay dialog also comes back after closing for as long as `isReplayUntold` stays true.
    useEffect(() => {
      if (isReplayUntold && isOnTop) openModal('OfflineLoad');
    }, [isOnTop, isReplayUntold, openModal]);
    useEffect(() => {
      // The pause keeps these loads from competing with the first render of the tabs. Unmounting
      // within that second cancels them.
      const timer = setTimeout(() => NEXT_SCREENS.forEach(({ preload }) => void preload()), PRELOAD_DELAY);
      return () => clearTimeout(timer);
    }, []);
    return (
      <Tab.Navigator initialRouteName={initialRouteName} screenOptions={barOptions(theme, state.isOfflineMode || isOffline)}>
        {tabPages.map(({ componentName, label, iconName }) => {
          // A page without a matching stack is left out. The adult bar has no `Profile` or
          // `Settings` stack, for example, so those pages would not appear there even with their
          // flags on.
          const component = stacks[componentName];
          const title = translate(typeof label === 'string' ? label : label(state));
          return component ? (
            <Tab.Screen
              key={componentName}
              name={capitalizeFirstLetter(componentName)}
              component={component}
              options={{
                title,
                tabBarAccessibilityLabel: title,
                tabBarButtonTestID: `${componentName}-tab`,
                tabBarIcon: ({ color, size }) => <Icon name={iconName} color={color} size={size} />,
              }}
            />
          ) : null;
        })}
      </Tab.Navigator>
    );
  };
  return TvAppTabNavigator;
};

/**
 * The stack keys have to match `componentName` exactly, while the last argument is a route name,
 * with its capital letter.
 */
export const TvAppMainNavigatorAdult = withTabsNavigation(
  adultPages,
  { Scouts: TvAppScouts, Events: TvAppEvents, Account: TvAppAccountAdult },
  'Events',
);

/**
 * Settings is a tab of its own here, whereas adults reach the same stack through their account.
 */
export const TvAppMainNavigatorScout = withTabsNavigation(
  scoutPages,
  { Profile: TvAppScout, Events: TvAppEvents, Settings: TvAppSettings },
  'Profile',
);
