import { createContext, useContext, useSyncExternalStore } from 'react';
import { useWindowDimensions } from 'react-native';
import { getBoundStore } from 'app/config/store-access';
import { getAppTheme } from 'app/utils/theme/get-app-theme';
import type { AppTheme } from 'app/utils/theme/get-app-theme';

/** The parts of the state that the theme depends on. No other change may render themed components again. */
interface ThemeSource {
  settings?: { user?: { isNightModeEnabled?: boolean; fontSize?: number } };
  device?: { orientation?: string; isTablet?: boolean };
  user?: { program?: { code?: string } | null };
}

let lastState: ThemeSource | undefined;
let lastKey = '';

// Hundreds of components call this after every action, so the key is only computed once per state.
const themeKey = (): string => {
  const state = getBoundStore<ThemeSource>()?.getState();
  if (state !== lastState) {
    lastState = state;
    const { isNightModeEnabled, fontSize } = state?.settings?.user ?? {};
    const { orientation, isTablet } = state?.device ?? {};
    lastKey = [isNightModeEnabled, fontSize, orientation, isTablet, state?.user?.program?.code].join('|');
  }
  return lastKey;
};

const subscribe = (listener: () => void): (() => void) => getBoundStore()?.subscribe(listener) ?? (() => undefined);

/** Overrides night mode in a part of the screen that previews the setting. By default, the stored setting applies. */
export const NightModePreview = createContext<boolean | undefined>(undefined);

const themes = new Map<string, AppTheme>();
let themesKey = '';

// A list renders hundreds of texts at once, so all components share one theme until the key changes.
const themeOf = (moment: string, useProgram: boolean, programCode: string | undefined, preview?: boolean) => {
  if (moment !== themesKey) {
    themes.clear();
    themesKey = moment;
  }
  const name = `${useProgram}|${useProgram ? programCode : ''}|${preview}`;
  const known = themes.get(name);
  if (known) return known;
  const theme = getAppTheme(useProgram, programCode, false, preview);
  themes.set(name, theme);
  return theme;
};

/** Returns the current theme. The component renders again when night mode, the text size, the programme or the window changes. */
export const useAppTheme = (useProgram = false, programCode?: string): AppTheme => {
  const key = useSyncExternalStore(subscribe, themeKey, themeKey);
  const { width, height } = useWindowDimensions();
  const preview = useContext(NightModePreview);
  return themeOf(`${key}|${width}x${height}`, useProgram, programCode, preview);
};
