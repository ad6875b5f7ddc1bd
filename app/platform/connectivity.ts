import NetInfo from '@react-native-community/netinfo';
import type { OnConnectivityChange } from './connectivity.types';

/** Anything but a known lack of a network counts as connected, "unknown" too. */
export const onConnectivityChange: OnConnectivityChange = (listener) => NetInfo.addEventListener(({ type }) => listener(type !== 'none'));
