/*
 * Reads the settings from the root state; the two boolean selectors turn a missing flag into
 * false.
 */
import type { RootState } from '../types';

export const selectUserSettings = (state: RootState) => state.settings.user;
export const selectAppSettings = (state: RootState) => state.settings.app;
export const selectIsNightMode = (state: RootState): boolean => state.settings.user.isNightModeEnabled ?? false;
export const selectIsOfflineMode = (state: RootState): boolean => state.settings.user.isOfflineModeEnabled ?? false;
