/*
 * Checks the finished themes, the hooks that select and merge them, and the style helpers that
 * read them. Expected colours are written as literal values, so a change in the palette or in the
 * way themes are derived shows up here. Hooks rendered without a wrapper get the default theme
 * from the context.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { readableColor, readablePair } from '../utils/colors';
import { getStyleSheet, stylesForVariants } from './style-sheets';
import { ThemeProvider, useTvThemeByProgram, useTvThemeMode } from './theme-provider';
import { defaultThemeDark, themes } from './themes';

test("the dark default theme uses the light accent and outlined buttons, the dark programme themes don't", () => {
  expect(defaultThemeDark.buttons.colors).toEqual({
    primary: { background: '#65ADFF', label: '#303030' },
    text: { background: 'transparent', label: '#65ADFF' },
    accent: { background: '#515354', label: '#FFFFFF' },
    outlined: { background: '#FFFFFF', label: '#067EEB' },
  });
  const { darkTheme } = themes.sprigTrevana;
  expect(darkTheme.key).toBe('sprigTrevana-dark');
  expect(darkTheme.colors.specialPrimary).toBe('#FDC116');
  // The label is white, not the #303030 of the dark default theme, because deriving a programme
  // theme rebuilds this pair from the theme's general label colour.
  expect(darkTheme.buttons.colors.primary).toEqual({ background: '#65ADFF', label: '#FFFFFF' });
  // Rebuilt from the dark surface colour, while the dark default theme keeps the light pair with
  // #FFFFFF.
  expect(darkTheme.buttons.colors.outlined).toEqual({ background: '#515354', label: '#067EEB' });
});

test('merging a partial theme keeps the key and all other fields, and its style sheet uses the new colours', () => {
  const partial = { colors: { specialPrimary: '#123456' } };
  const { result } = renderHook(() => useTvThemeMode(partial));
  expect(result.current.key).toBe('default');
  expect(result.current.colors.primary).toBe('#003F87');
  const factory = ({ colors }: typeof result.current) => ({ box: { backgroundColor: colors.specialPrimary } });
  // Builds a sheet with the same name and factory from another theme first. A cache by name or key
  // would then return #003F87 below instead of #123456.
  getStyleSheet(themes.defaultTheme, 'same', factory as never);
  expect(getStyleSheet(result.current, 'same', factory as never)).toEqual({ box: { backgroundColor: '#123456' } });
  expect(() => getStyleSheet({} as never, 'x', factory as never)).toThrow(
    expect.objectContaining({ message: 'Theme does not have a key value' }),
  );
});

test('a provider looks up statuses only in its own records', () => {
  const outer = { AWARDED: { backgroundColor: 'red', color: 'red' } };
  const icons = { NOT_STARTED: '', default: 'circle' };
  const Outer = ({ children }: { children: ReactNode }) => (
    <ThemeProvider statusColors={outer} statusIcons={icons}>
      {children}
    </ThemeProvider>
  );
  const Nested = ({ children }: { children: ReactNode }) => (
    <Outer>
      <ThemeProvider>{children}</ThemeProvider>
    </Outer>
  );
  const { result } = renderHook(() => useTvThemeMode(), { wrapper: Outer });
  expect(result.current.getStatusColors('AWARDED')).toEqual(outer.AWARDED);
  // An empty icon name counts as missing, so the default icon is used.
  expect(result.current.getStatusIcon('NOT_STARTED')).toBe('circle');
  const nested = renderHook(() => useTvThemeMode(), { wrapper: Nested });
  // The inner provider has no records of its own, so it falls back to the informative and primary
  // colours instead of the outer red.
  expect(nested.result.current.getStatusColors('AWARDED')).toEqual({ backgroundColor: '#067EEB', color: '#003F87' });
  expect(nested.result.current.getStatusIcon('AWARDED')).toBe('');
});

test('an unknown programme gets the default theme, light or dark', () => {
  expect(renderHook(() => useTvThemeByProgram('hearthScout', false)).result.current.key).toBe('default-dark');
  expect(renderHook(() => useTvThemeByProgram('mosselTrevana', false)).result.current.key).toBe('mosselTrevana-dark');
});

test('the special variants swap the background and the label colour', () => {
  const variants = stylesForVariants(themes.defaultTheme, 'Text', (color, label) => [color, label]);
  // One entry for each variant, so adding a variant changes this number.
  expect(Object.keys(variants)).toHaveLength(11);
  expect(variants.specialAccentText).toEqual(['#FFFFFF', '#003F87']);
  // The theme has no colour called loading, so the text colour takes its place.
  expect(variants.loadingText).toEqual(['#515354', '#FFFFFF']);
});

test('changes a colour only as much as readable text needs', () => {
  expect(readableColor('#003F87', '#FFFFFF')).toBe('#003F87');
  // Each pair is checked on one side only: here the background must stay, in the next line the
  // label.
  expect(readablePair({ background: '#FFFFFF', label: '#067EEB' }).background).toBe('#FFFFFF');
  expect(readablePair({ background: '#067EEB', label: '#FFFFFF' }).label).toBe('#FFFFFF');
});
