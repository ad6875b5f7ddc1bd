import type { ReactNode } from 'react';
import { Image, ImageBackground, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RED_DARK } from 'app/utils/theme/get-app-theme';
import { circleWhiteLogo, rebBackground } from './login-pictures';

const LOGO = 200;

/** The red picture with the logo above the sign-in. Low windows get a smaller logo, so that the form stays in sight. */
export const LoginHero = ({ children }: { children?: ReactNode }) => {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const size = Math.min(LOGO, Math.round(height * 0.26));
  return (
    <ImageBackground source={rebBackground} resizeMode="cover" imageStyle={styles.picture} style={[styles.hero, { paddingTop: top }]}>
      {children}
      <View style={styles.logo}>
        <Image source={circleWhiteLogo} style={{ width: size, height: size }} resizeMode="contain" accessible={false} />
      </View>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  hero: { backgroundColor: RED_DARK, overflow: 'hidden' },
  // Without a size of its own a shipped picture keeps its full one in the browser and shows its corner only.
  picture: { width: '100%', height: '100%' },
  logo: { alignItems: 'center', paddingVertical: 12 },
});
