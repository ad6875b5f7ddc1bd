import { useEffect, useState, type ReactNode } from 'react';
import { Image, ImageBackground, Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RED_DARK } from 'app/utils/theme/get-app-theme';
import { circleWhiteLogo, rebBackground } from './login-pictures';

const LOGO = 200;
const SPACE = 12;
const CORNER = 16;
/** The height that the form and the logo need. Higher windows show more of the picture instead of an empty sheet. */
const NEEDED = 740;

/** The red picture with the logo above the sign-in. Low windows get a smaller logo, so that the form stays visible. */
export const LoginHero = ({ children }: { children?: ReactNode }) => {
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const [isTyping, setIsTyping] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsTyping(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsTyping(false)),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, []);
  // While the user types, the form needs this space.
  const spare = isTyping ? 0 : Math.max(0, height - NEEDED) * 0.35;
  const size = Math.min(LOGO, Math.round(height * 0.26));
  return (
    <ImageBackground source={rebBackground} resizeMode="cover" imageStyle={styles.picture} style={[styles.hero, { paddingTop: top }]}>
      {children}
      <View style={[styles.logo, { paddingVertical: SPACE + spare }]}>
        <Image source={circleWhiteLogo} style={{ width: size, height: size }} resizeMode="contain" accessible={false} />
      </View>
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  // The picture continues behind the rounded corners of the sheet below.
  hero: { backgroundColor: RED_DARK, overflow: 'hidden', marginBottom: -CORNER, paddingBottom: CORNER },
  // Without this size, browsers draw a bundled picture at its full size and only show its corner.
  picture: { width: '100%', height: '100%' },
  logo: { alignItems: 'center' },
});
