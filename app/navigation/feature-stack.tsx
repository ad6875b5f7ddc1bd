import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { FunctionComponent } from 'react';
import type { Route } from 'app/config/routes';

/** Hides the library's header, because each screen draws its own. */
export const globalStackNavigatorScreenOptions = { headerShown: false } as const;

/** Nothing navigates to the loading screen, so it isn't among the routes. */
type StackRoute = Route | 'Loading';

/** Creates a stack with these routes, in this order. */
export const featureStack = (
  displayName: string,
  initialRouteName: StackRoute,
  routes: Readonly<Partial<Record<StackRoute, FunctionComponent<object>>>>,
): FunctionComponent<object> => {
  const Stack = createNativeStackNavigator();
  const FeatureStack = () => (
    <Stack.Navigator initialRouteName={initialRouteName} screenOptions={globalStackNavigatorScreenOptions}>
      {Object.entries(routes).map(([name, component]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
  FeatureStack.displayName = displayName;
  return FeatureStack;
};
