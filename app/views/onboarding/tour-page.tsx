import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { ThemeProvider, TvLayout, useTvThemeByProgram } from 'kit';

interface TourPageProps {
  source?: ImageSourcePropType;
  children: ReactNode;
}

/** A full-screen picture without any bars. A dark blue background is visible until the picture has loaded. */
export const TourPage = ({ source, children }: TourPageProps) => (
  <ThemeProvider theme={useTvThemeByProgram(null, false)}>
    <TvLayout hideHeader hideStatusBar scrollable={false} showTopFrameBorder={false}>
      <ImageBackground imageStyle={styles.picture} resizeMode="cover" source={source} style={styles.fill}>
        {children}
      </ImageBackground>
    </TvLayout>
  </ThemeProvider>
);

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: '#0B2545', overflow: 'hidden' },
  /** Without this size, the picture is only as wide as its file. */
  picture: { width: '100%', height: '100%' },
});
