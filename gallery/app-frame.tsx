import { useState } from 'react';
import type { ReactNode } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { bindStore } from 'app/config/store-access';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readView } from './query';

const textSize = (): number => Number(Platform.OS === 'web' ? new URLSearchParams(window.location.search).get('text') : 0) || 1;

interface AppFrameProps {
  children?: ReactNode;
}

const BoundFrame = ({ isNight, isTablet, children }: AppFrameProps & { isNight: boolean; isTablet: boolean }) => {
  // The components below read the theme while they render, so the settings must be available first.
  useState(() => {
    const state = {
      settings: { user: { fontSize: textSize(), isNightModeEnabled: isNight } },
      device: { isTablet, orientation: 'PORTRAIT' },
      user: { program: { code: readView().program || 'scoutsTRV' } },
    };
    bindStore({ getState: () => state, dispatch: () => undefined, subscribe: () => () => undefined });
  });
  return <UtilsProvider>{children}</UtilsProvider>;
};

/** Provides what the application's own components need. `text=1.3` in the URL sets the text size. */
export const AppFrame = ({ children }: AppFrameProps) => {
  const { dark } = useTvThemeMode();
  const { width } = useWindowDimensions();
  const isTablet = (readView().width || width) >= 700;
  return (
    <BoundFrame isNight={Boolean(dark)} isTablet={isTablet} key={`${dark}-${isTablet}`}>
      {children}
    </BoundFrame>
  );
};
