import type { DeviceState } from './types';

export const DEVICE_INFO = 'DEVICE_INFO';
export const DEVICE_ORIENTATION = 'DEVICE_ORIENTATION';
export const SET_DEVICE_TOKEN = 'SET_DEVICE_TOKEN';
export const COLOR_SCHEME = 'COLOR_SCHEME';

export type DeviceInfoAction = { type: typeof DEVICE_INFO } & Omit<DeviceState, 'token'>;

export const deviceOrientation = (orientation: string) => ({ type: DEVICE_ORIENTATION, orientation });
export const setToken = (token: string) => ({ type: SET_DEVICE_TOKEN, token });
export const setColorScheme = (colorScheme: DeviceState['colorScheme']) => ({ type: COLOR_SCHEME, colorScheme });
