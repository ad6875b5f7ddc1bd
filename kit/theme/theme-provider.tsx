import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { createContext, useContext, useMemo } from 'react';
import type { ComponentProps, ReactNode } from 'react';
import { PaperProvider, ThemeProvider as MaterialThemeProvider } from 'react-native-paper';
import type { MD2Theme } from 'react-native-paper';
import { PressShield } from '../components/press-shield';
import '../utils/animation-driver';
import { mergeDeepRight } from '../utils/records';
import { rememberByPair } from '../utils/remember-by-pair';
import { findThemes, themes } from './themes';
import type { CurrentTheme, PartialTheme, StatusColors, TvTheme } from './types';

export const ThemeContext = createContext<TvTheme>(themes.defaultTheme);
export const ThemeConsumer = ThemeContext.Consumer;

const mergedTheme = rememberByPair((current: TvTheme, theme: PartialTheme) => mergeDeepRight(current, theme));

/** The current theme, with the given fields merged into it. Its status lookups work only inside a `ThemeProvider`. */
export const useTvThemeMode = (theme?: PartialTheme | TvTheme | null): CurrentTheme => {
  const current = useContext(ThemeContext);
  return (theme && theme !== current ? mergedTheme(current, theme as PartialTheme) : current) as CurrentTheme;
};

const inTextSize = rememberByPair((theme: CurrentTheme, fontSizes: TvTheme['fontSizes']): CurrentTheme => ({ ...theme, fontSizes }));

/** The light or dark theme of a programme or den, in the current text size. An unknown key returns the default theme. */
export const useTvThemeByProgram = (key?: string | null, isLight = true): CurrentTheme => {
  const found = findThemes(key) ?? themes.defaultTheme;
  const { fontSizes } = useContext(ThemeContext);
  return inTextSize(useTvThemeMode(isLight ? found.lightTheme : found.darkTheme), fontSizes);
};

type PaperIconProps = { name: string; size: number; color?: string; testID?: string };

const PaperIcon = ({ name, color, size, testID }: PaperIconProps) => (
  <MaterialCommunityIcons
    name={name as ComponentProps<typeof MaterialCommunityIcons>['name']}
    color={color}
    size={size}
    testID={testID}
    accessibilityElementsHidden
    importantForAccessibility="no-hide-descendants"
    aria-hidden
  />
);

const PAPER_SETTINGS = { icon: PaperIcon as never };

/** Converts the kit's theme to the format of the Material components. */
const toPaperTheme = (theme: TvTheme): MD2Theme => {
  const { colors, fonts, roundness, animation, dark } = theme;
  const weight = { fontWeight: 'normal' } as const;
  return {
    dark,
    roundness,
    animation,
    version: 2,
    isV3: false,
    mode: 'exact',
    colors: { ...colors, onSurface: colors.text, tooltip: colors.text },
    fonts: {
      regular: { ...fonts.regular, ...weight },
      medium: { ...fonts.medium, ...weight },
      light: { ...fonts.light, ...weight },
      thin: { ...fonts.thin, ...weight },
    },
  };
};

export interface ThemeProviderProps {
  theme?: PartialTheme | TvTheme | null;
  children?: ReactNode;
  /** Colours for each advancement status. `default` is used for all other statuses. */
  statusColors?: Record<string, StatusColors | null | undefined>;
  /** Icon names for each advancement status. `default` is used for statuses without an icon. */
  statusIcons?: Record<string, string | null | undefined>;
}

const NONE = {};

/**
 * Whether an outer provider already hosts the popups. Only the outermost provider may host them, or a part of the screen
 * would clip them.
 */
const HostContext = createContext(false);

export const ThemeProvider = ({ theme, children, statusColors = NONE, statusIcons = NONE }: ThemeProviderProps) => {
  const resolved = useTvThemeMode(theme);
  const provided = useMemo<TvTheme>(() => {
    const { informative, primary } = resolved.colors;
    return {
      ...resolved,
      getStatusColors: (status) => statusColors[status] ?? statusColors.default ?? { backgroundColor: informative, color: primary },
      getStatusIcon: (status) => statusIcons[status] || statusIcons.default || '',
    };
  }, [resolved, statusColors, statusIcons]);
  const paperTheme = useMemo(() => toPaperTheme(provided), [provided]);
  const isNested = useContext(HostContext);
  return (
    <ThemeContext.Provider value={provided}>
      {isNested ? (
        <MaterialThemeProvider theme={paperTheme}>{children}</MaterialThemeProvider>
      ) : (
        <HostContext.Provider value>
          <PaperProvider theme={paperTheme} settings={PAPER_SETTINGS}>
            {children}
          </PaperProvider>
          <PressShield />
        </HostContext.Provider>
      )}
    </ThemeContext.Provider>
  );
};
