import { useMemo } from 'react';
import type { ComponentType, ReactElement } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { MaterialTopTabNavigationOptions } from '@react-navigation/material-top-tabs';
import { isBrowser } from 'app/platform/platform-name';
import { contentColumn } from '../library/content-column';
import { useAppTheme } from '../library/use-app-theme';
import { mergeDeep } from 'app/utils/merge-deep';
import { common } from 'app/utils/theme/get-app-theme';

export interface TabOptions extends MaterialTopTabNavigationOptions {
  navigatorStyle?: StyleProp<ViewStyle>;
  sceneContainerStyle?: StyleProp<ViewStyle>;
}

export interface TabEntry {
  name: string;
  component: ComponentType<never>;
  options?: MaterialTopTabNavigationOptions;
  /** Shows the component inside a scroll view. */
  scrollable?: boolean;
}

interface NavigatorProps {
  backBehavior: 'history';
  screenOptions: MaterialTopTabNavigationOptions;
  style?: StyleProp<ViewStyle>;
  children: ReactElement[];
}

interface ScreenProps {
  name: string;
  component: ComponentType<never>;
  options?: MaterialTopTabNavigationOptions;
}

export interface TabNavigatorProps {
  /** The result of `createMaterialTopTabNavigator`. */
  TabsNavigator: { Navigator: unknown; Screen: unknown };
  /** Pass the same array on every render: a new one mounts the tabs again. */
  tabScreens: TabEntry[];
  options?: TabOptions;
  nightMode?: boolean;
}

/** Shown in tabs that haven't been visited yet. It is mostly out of sight, so it isn't animated. */
export const LazyPlaceholder = () => (
  <View style={styles.placeholder}>
    <ActivityIndicator animating={false} hidesWhenStopped={false} />
  </View>
);

const { FONT_FAMILY } = common();
const ROOMY_TAB = 150;
/** Browsers scroll content with hidden overflow to the focused element, which would leave the tabs displaced. */
const pagerStyle = isBrowser ? ({ overflow: 'clip' } as unknown as ViewStyle) : {};

/** The look and behaviour of tabs. Each tab mounts on its first visit. */
export const getTabNavigatorOptions = (nightMode = false, textScale = 1): TabOptions => ({
  tabBarScrollEnabled: true,
  lazy: true,
  lazyPlaceholder: LazyPlaceholder,
  tabBarActiveTintColor: nightMode ? '#65ADFF' : '#003D89',
  tabBarInactiveTintColor: nightMode ? '#FFFFFF' : '#0000008F',
  tabBarStyle: { backgroundColor: 'transparent' },
  tabBarLabelStyle: { fontFamily: FONT_FAMILY, fontSize: Math.floor(14 * textScale), fontWeight: '500' },
  tabBarIndicatorStyle: { backgroundColor: nightMode ? '#65ADFF' : '#007BEE' },
  navigatorStyle: pagerStyle,
  sceneContainerStyle: { backgroundColor: nightMode ? '#2F2F2F' : '#F2F2F2' },
});

const inScrollView = (Component: ComponentType<never>): ComponentType<never> => {
  const Content = Component as ComponentType<object>;
  const ScrollableTab = (props: object) => (
    <ScrollView contentContainerStyle={contentColumn}>
      <Content {...props} />
    </ScrollView>
  );
  return ScrollableTab as ComponentType<never>;
};

/** A row of tabs at the top of a screen. The back button returns to the previous tab. */
export const TabNavigator = ({ TabsNavigator, tabScreens, options, nightMode: given }: TabNavigatorProps) => {
  const { FONT_SIZE_SCALE, nightMode: isNight } = useAppTheme();
  const nightMode = given ?? isNight;
  const Navigator = TabsNavigator.Navigator as ComponentType<NavigatorProps>;
  const Screen = TabsNavigator.Screen as ComponentType<ScreenProps>;
  const { width } = useWindowDimensions();
  const evenWidth = width / tabScreens.length;
  // If all tabs fit next to each other, nothing scrolls. The width is set from the start, because the titles would
  // otherwise overlap until the bar has been measured.
  const tabWidth = evenWidth >= ROOMY_TAB ? evenWidth : width * 0.4;
  const { navigatorStyle, sceneContainerStyle, ...screenOptions } = useMemo(
    () =>
      mergeDeep(
        { ...getTabNavigatorOptions(nightMode, FONT_SIZE_SCALE), tabBarItemStyle: { width: tabWidth } },
        options ?? {},
      ) as TabOptions,
    [FONT_SIZE_SCALE, nightMode, options, tabWidth],
  );
  const screens = useMemo(
    () =>
      tabScreens.map(({ name, component, options: ownOptions, scrollable }) => (
        <Screen component={scrollable ? inScrollView(component) : component} key={name} name={name} options={ownOptions} />
      )),
    [Screen, tabScreens],
  );
  return (
    <Navigator backBehavior="history" screenOptions={{ ...screenOptions, sceneStyle: sceneContainerStyle }} style={navigatorStyle}>
      {screens}
    </Navigator>
  );
};

const styles = StyleSheet.create({ placeholder: { alignItems: 'center', marginTop: 32 } });
