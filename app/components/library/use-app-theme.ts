import { useMemo, useSyncExternalStore } from 'react';
import { useWindowDimensions } from 'react-native';
import { getBoundStore } from 'app/config/store-access';
import { getAppTheme } from 'app/utils/theme/get-app-theme';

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

/** The application theme of the moment; the caller redraws when night mode, text size, programme or window change. */
export const useAppTheme = (useProgram = false, programCode?: string, forceLight = false) => {
  const key = useSyncExternalStore(subscribe, themeKey, themeKey);
  const { width, height } = useWindowDimensions();
  return useMemo(
    () => getAppTheme(useProgram, programCode, forceLight),
    // The builder reads the store and the window itself: their values only say when to ask again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [key, width, height, useProgram, programCode, forceLight],
  );
};
