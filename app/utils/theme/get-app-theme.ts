/*
 * Builds one flat theme object from the current app state, and re-exports the colour helpers so
 * that callers need a single import. The state is read anew on each call, then a light or dark
 * palette is chosen and the device sizes are spread over it.
 */
import { readState } from 'app/config/store-access';
import { deviceStyles } from './device-styles';
import type { DeviceStyles } from './device-styles';
import type { Palette } from './palette.types';
import { dayPalette, nightPalette } from './palettes';

export { hexColorWithOpacity, lighten } from './color-operations';
export { _getStatusBarHeight, common, deviceStyles } from './device-styles';
export { dayPalette, nightPalette } from './palettes';
export { landingTheme, parentTheme, RED_DARK, WHITE } from './partial-themes';
export { denColorKey } from './rank-colors';

export interface AppTheme extends Palette, DeviceStyles {
  nightMode: boolean;
  isTablet: boolean;
  orientation: string;
  programCode?: string;
}

interface ThemeState {
  settings?: { user?: { fontSize?: number; isNightModeEnabled?: boolean } };
  device?: { orientation?: string; isTablet?: boolean };
  user?: { program?: { code?: string } };
}

/**
 * Colours and sizes for the current settings. Call this whenever a style is created and don't store the result, because it
 * doesn't follow later changes.
 */
export const getAppTheme = (useProgram = false, programCode?: string, forceLight = false, preview?: boolean): AppTheme => {
  const state = readState<ThemeState>();
  const settings = state?.settings?.user;
  // A preview of false also wins over the user's setting; only null or undefined falls through.
  const nightMode = preview ?? settings?.isNightModeEnabled ?? false;
  const isTablet = state?.device?.isTablet ?? false;
  // An empty programCode falls back to the user's own programme. If that is missing too, the code
  // stays undefined and the palette uses its default, 'none'.
  const code = useProgram ? programCode || state?.user?.program?.code : 'none';
  const palette = nightMode && !forceLight ? nightPalette : dayPalette;
  return {
    nightMode,
    isTablet,
    orientation: state?.device?.orientation ?? 'PORTRAIT',
    programCode: code,
    ...palette(code),
    ...deviceStyles(settings?.fontSize ?? 1, isTablet),
  };
};
