/*
 * Builds the security stack. No initial route is named, so the navigator starts at the first
 * declared screen, `Security`, which receives `firstTime` as a route parameter.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { globalStackNavigatorScreenOptions } from '../feature-stack';
import { screens } from '../screens';

const Stack = createNativeStackNavigator();

export const TvAppSecurity = ({ firstTime = false }: { firstTime?: boolean }) => (
  <Stack.Navigator screenOptions={globalStackNavigatorScreenOptions}>
    <Stack.Screen name="Security" component={screens.Security} initialParams={{ firstTime }} />
    <Stack.Screen name="SetPin" component={screens.SetPin} />
  </Stack.Navigator>
);
