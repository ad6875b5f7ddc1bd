/*
 * Defines the type names and payloads of the actions that change the device state, with creators
 * for orientation, push token and colour scheme. The start-up code builds the two others itself,
 * and the device reducer merges the fields into its state.
 */
import { toAction } from '../read-guard';
import type { DeviceState } from './types';

export const DEVICE_INFO = 'DEVICE_INFO';
export const STORE_VERSION = 'STORE_VERSION';
export const DEVICE_ORIENTATION = 'DEVICE_ORIENTATION';
export const SET_DEVICE_TOKEN = 'SET_DEVICE_TOKEN';
export const COLOR_SCHEME = 'COLOR_SCHEME';

/**
 * Leaves out the token, so that recording the device facts can't overwrite a token that is already
 * stored.
 */
export type DeviceInfoAction = { type: typeof DEVICE_INFO } & Omit<DeviceState, 'token'>;

export const deviceOrientation = (orientation: string) => toAction(DEVICE_ORIENTATION, { orientation });
export const setToken = (token: string) => toAction(SET_DEVICE_TOKEN, { token });
export const setColorScheme = (colorScheme: DeviceState['colorScheme']) => toAction(COLOR_SCHEME, { colorScheme });

export interface DeviceActions {
  DEVICE_INFO: Omit<DeviceState, 'token'>;
  STORE_VERSION: { latestVersion: string; releaseNotes: string | null };
  DEVICE_ORIENTATION: { orientation: string };
  SET_DEVICE_TOKEN: { token: string };
  COLOR_SCHEME: { colorScheme?: DeviceState['colorScheme'] };
}
