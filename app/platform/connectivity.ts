import NetInfo from '@react-native-community/netinfo';
import type { OnConnectivityChange } from './connectivity.types';

/** Connected unless the device is known to have no network. An "unknown" connection counts as connected. */
export const onConnectivityChange: OnConnectivityChange = (listener) => NetInfo.addEventListener(({ type }) => listener(type !== 'none'));
