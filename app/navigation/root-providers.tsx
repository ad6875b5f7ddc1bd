import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { FlagsProvider } from 'app/components/flags';
import { featureFlags } from 'app/config/feature-flags';
import { IntlProviderWrapper } from 'app/i18n/localisation';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { RootTouches } from 'app/platform/root-touches';
import { TouchBoundary } from 'app/services/error-reporting';
import { noteTouch } from 'app/services/renewal-pace';
import { store } from 'app/state/store';
import { getAppTheme, parentTheme } from 'app/utils/theme/get-app-theme';
import { ThemeProvider, themes } from 'kit';
import { fontSizes } from 'kit/theme/fonts';
import type { PartialTheme, ThemeWithPair, TvTheme } from 'kit/theme/types';

export type AppKitTheme = PartialTheme | TvTheme;

/** The icon of each advancement status. An empty string means no icon. */
export const statusIcons = {
  AWARDED: 'star',
  APPROVED: 'done-all',
  LEADER_APPROVED: 'done-all',
  COUNSELOR_APPROVED: 'done-all',
  COMPLETED: 'check-circle',
  STARTED: 'fiber-manual-record',
  NOT_STARTED: '',
};

/** Created once, with the palette in use at start. */
export const statusColors = Object.fromEntries(
  Object.entries(getAppTheme().STATUS_COLORS).flatMap(([status, color]) => (color ? [[status, { backgroundColor: color, color }]] : [])),
);

/** The kit theme of a programme by day or night, or the neutral theme if the programme has none. */
export const getTheme = (programCode: string, isNight: boolean): AppKitTheme => {
  const programTheme = Object.hasOwn(themes, programCode)
    ? (themes as Readonly<Record<string, ThemeWithPair | undefined>>)[programCode]
    : undefined;
  if (programTheme) return isNight ? programTheme.darkTheme : programTheme.lightTheme;
  return isNight ? themes.defaultTheme.darkTheme : parentTheme;
};

const scaledThemes = new WeakMap<AppKitTheme, Map<number, AppKitTheme>>();

/** Applies the text size from the settings to the kit's texts. */
export const withTextSize = (theme: AppKitTheme, factor = 1): AppKitTheme => {
  if (factor === 1) return theme;
  const known = scaledThemes.get(theme) ?? new Map<number, AppKitTheme>();
  scaledThemes.set(theme, known);
  const scaled = known.get(factor) ?? {
    ...theme,
    fontSizes: Object.fromEntries(Object.entries(fontSizes).map(([name, size]) => [name, Math.round(size * factor)])) as Record<
      keyof typeof fontSizes,
      number
    >,
  };
  known.set(factor, scaled as AppKitTheme);
  return scaled as AppKitTheme;
};

/** Surrounds every screen. The order matters: each provider uses the ones around it. */
export const RootProviders = ({ theme, children }: { theme: AppKitTheme; children: ReactNode }) => (
  <Provider store={store}>
    <FlagsProvider flags={featureFlags}>
      <IntlProviderWrapper>
        <UtilsProvider>
          <ThemeProvider theme={theme} statusColors={statusColors} statusIcons={statusIcons}>
            <TouchBoundary>
              <RootTouches onTouch={noteTouch}>{children}</RootTouches>
            </TouchBoundary>
          </ThemeProvider>
        </UtilsProvider>
      </IntlProviderWrapper>
    </FlagsProvider>
  </Provider>
);
