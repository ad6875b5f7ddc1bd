/*
 * Declares the login stack and chooses its first screen by comparing the device's current version
 * with the latest one in the store. A sub-route overrides that choice: the stack starts at
 * `Landing`, and an effect then navigates to the requested screen.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { isLowerVersion } from 'app/state/app/version-checks';
import { useAppSelector } from 'app/state/hooks';
import type { RootState } from 'app/state/types';
import { navigate } from 'app/services/navigation-ref';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { globalStackNavigatorScreenOptions } from '../feature-stack';
import { screens } from '../screens';

const Stack = createNativeStackNavigator();

/**
 * Returns a plain boolean, so the component renders again only when the outcome of the comparison
 * changes.
 */
const selectIsLowerVersion = ({ device }: RootState): boolean => isLowerVersion(device.currentVersion, device.latestVersion);

/** Starts with the update screen if the store has a newer version. A sub-route opens above the landing screen. */
export const TvAppLogin = ({ subRoute }: { subRoute?: string }) => {
  const isLower = useAppSelector(selectIsLowerVersion);
  useEffect(() => {
    // Route names start with a capital, so `loginBlocked` becomes `LoginBlocked`. The cast checks
    // nothing at run time: the sub-route has to name one of the three screens below.
    if (subRoute) navigate(capitalizeFirstLetter(subRoute) as 'Landing' | 'UpdateApp' | 'LoginBlocked');
  }, [subRoute]);
  // The navigator reads `initialRouteName` only when it mounts, so a version that arrives later
  // does not move the user.
  return (
    <Stack.Navigator initialRouteName={isLower && !subRoute ? 'UpdateApp' : 'Landing'} screenOptions={globalStackNavigatorScreenOptions}>
      <Stack.Screen name="Landing" component={screens.Landing} />
      <Stack.Screen name="UpdateApp" component={screens.UpdateApp} />
      <Stack.Screen name="LoginBlocked" component={screens.LoginBlocked} />
    </Stack.Navigator>
  );
};
