/*
 * Draws the component gallery: a bar of controls above a page of sections, both inside the chosen
 * theme. The view is read from the URL once at the start, kept in state, and written back to the
 * URL on each change. `Page` then shows the sections that the view selects.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ThemeProvider, TvH2, themes } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useKitFonts } from 'kit/typography/use-kit-fonts';
import { Controls } from './controls';
import { readView, writeView } from './query';
import type { GalleryView } from './query';
import { sections } from './sections';

const STATUS_COLORS = {
  NOT_STARTED: { backgroundColor: '#969897', color: '#969897' },
  STARTED: { backgroundColor: '#FF6200', color: '#FF6200' },
  COMPLETED: { backgroundColor: '#067EEB', color: '#067EEB' },
  APPROVED: { backgroundColor: '#039B03', color: '#039B03' },
  LEADER_APPROVED: { backgroundColor: '#039B03', color: '#039B03' },
  COUNSELOR_APPROVED: { backgroundColor: '#039B03', color: '#039B03' },
  AWARDED: { backgroundColor: '#003F87', color: '#003F87' },
};

/**
 * NOT_STARTED has a colour above but no icon here.
 */
const STATUS_ICONS = {
  AWARDED: 'star',
  APPROVED: 'done-all',
  LEADER_APPROVED: 'done-all',
  COUNSELOR_APPROVED: 'done-all',
  COMPLETED: 'check-circle',
  STARTED: 'fiber-manual-record',
};

const Page = ({ view }: { view: GalleryView }) => {
  const { colors } = useTvThemeMode();
  // An empty section name shows them all; a name that matches none leaves the page blank.
  const shown = sections.filter(({ name }) => !view.section || name === view.section);
  return (
    <ScrollView style={{ backgroundColor: colors.background }} contentContainerStyle={styles.page}>
      <View style={[styles.content, view.width ? { width: view.width } : styles.full]}>
        {shown.map(({ name, title, component: Content }) => (
          <View key={name} testID={`section-${name}`} style={styles.section}>
            <TvH2>{title}</TvH2>
            <Content />
          </View>
        ))}
      </View>
    </ScrollView>
  );
};

/** Shows every component in every state, for developers. */
export const App = () => {
  const areFontsLoaded = useKitFonts();
  const [view, setView] = useState(readView);
  // The URL is written first because `AppFrame` reads the view from it while rendering. After the
  // reverse order it could render with the old width or programme.
  const change = (next: GalleryView) => {
    writeView(next);
    setView(next);
  };
  // An empty or unknown programme gets the default theme.
  const found = themes[view.program as keyof typeof themes] ?? themes.defaultTheme;
  // Must stay below the hooks, which React needs in the same order on each render.
  if (!areFontsLoaded) return null;
  return (
    <SafeAreaProvider>
      <ThemeProvider theme={view.isNight ? found.darkTheme : found.lightTheme} statusColors={STATUS_COLORS} statusIcons={STATUS_ICONS}>
        <Controls view={view} onChange={change} />
        <Page view={view} />
      </ThemeProvider>
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center' },
  content: { maxWidth: '100%', padding: 16 },
  full: { width: '100%' },
  section: { marginBottom: 32 },
});
