import { createContext, useContext, useSyncExternalStore } from 'react';
import { useWindowDimensions } from 'react-native';
import { getBoundStore } from 'app/config/store-access';
import { getAppTheme } from 'app/utils/theme/get-app-theme';
import type { AppTheme } from 'app/utils/theme/get-app-theme';

/** What the theme is built from; a change of anything else must not redraw a themed component. */
interface ThemeSource {
  settings?: { user?: { isNightModeEnabled?: boolean; fontSize?: number } };
  device?: { orientation?: string; isTablet?: boolean };
  user?: { program?: { code?: string } | null };
}

let lastState: ThemeSource | undefined;
let lastKey = '';

// Hundreds of components ask after every action: the key is made once per state tree.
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

/** Night or day for a part of the screen that tries a choice out; by itself what is stored holds. */
export const NightModePreview = createContext<boolean | undefined>(undefined);

const themes = new Map<string, AppTheme>();
let themesKey = '';

// A list draws hundreds of texts at once: all components of one moment share their theme.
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

/** The application theme of the moment; the caller redraws when night mode, text size, programme or window change. */
export const useAppTheme = (useProgram = false, programCode?: string): AppTheme => {
  const key = useSyncExternalStore(subscribe, themeKey, themeKey);
  const { width, height } = useWindowDimensions();
  const preview = useContext(NightModePreview);
  return themeOf(`${key}|${width}x${height}`, useProgram, programCode, preview);
};
