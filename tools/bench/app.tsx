/*
 * Renders either an empty application or a page of long lists, depending on the address. The
 * imports without names load libraries that the empty application doesn't use itself, so that its
 * start includes their cost. The store, the navigators and the paper theme provider are real but
 * hold almost nothing, which leaves the libraries as the main part of the start time. The list
 * pages are imported on demand and so stay out of that measurement.
 */
import '@noble/ciphers/aes.js';
import '@noble/hashes/legacy.js';
import 'expo-asset';
import 'expo-constants';
import 'expo-font';
import 'expo-image-picker';
import 'expo-localization';
import 'intl-messageformat';
import 'react-native-svg';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect, useState } from 'react';
import type { ComponentType } from 'react';
import { Text, View } from 'react-native';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';
import { thunk } from 'redux-thunk';

/**
 * The reducer returns a new empty object for every action. Only the cost of creating the store
 * with its middleware matters here.
 */
const store = createStore(() => ({}), applyMiddleware(thunk, createSagaMiddleware()));
const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();

const Empty = () => (
  <View>
    <Text>Nothing here</Text>
  </View>
);

const TabIcon = ({ color }: { color: string }) => <MaterialIcons color={color} name="face" size={24} />;
const tabOptions = { tabBarIcon: TabIcon };

const EmptyTabs = () => (
  <Tabs.Navigator>
    <Tabs.Screen component={Empty} name="First" options={tabOptions} />
    <Tabs.Screen component={Empty} name="Second" options={tabOptions} />
    <Tabs.Screen component={Empty} name="Third" options={tabOptions} />
  </Tabs.Navigator>
);

const EmptyApplication = () => (
  <Provider store={store}>
    <PaperProvider>
      <NavigationContainer>
        <Root.Navigator>
          <Root.Screen component={EmptyTabs} name="Root" options={{ headerShown: false }} />
        </Root.Navigator>
      </NavigationContainer>
    </PaperProvider>
  </Provider>
);

const ListPage = () => {
  const [Lists, setLists] = useState<ComponentType>();
  useEffect(() => {
    // The component is wrapped in a function because React would call a bare function as a state
    // updater and store its result.
    if (window.location.hash === '#events') void import('./calendar').then((module) => setLists(() => module.Calendar));
    else void import('./lists').then((module) => setLists(() => module.Lists));
  }, []);
  // Nothing shows until the import has finished.
  return Lists ? <Lists /> : null;
};

/**
 * Shows an empty application with the same libraries, to compare start times. With "#..." in the address, it shows long
 * lists.
 */
export const App = () => (window.location.hash ? <ListPage /> : <EmptyApplication />);
