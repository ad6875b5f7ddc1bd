import { useEffect, useState, type ReactNode } from 'react';
import { Image, ImageBackground, Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RED_DARK } from 'app/utils/theme/get-app-theme';
import { circleWhiteLogo, rebBackground } from './login-pictures';

const LOGO = 200;
const SPACE = 12;
const CORNER = 16;
/** The form and the logo need this much; a higher window shows more of the picture, not an empty sheet. */
const NEEDED = 740;

/** The red picture with the logo above the sign-in. Low windows get a smaller logo, so that the form stays in sight. */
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
  // Whoever types needs the room for the form.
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
  // The picture goes on behind the round corners of the sheet below.
  hero: { backgroundColor: RED_DARK, overflow: 'hidden', marginBottom: -CORNER, paddingBottom: CORNER },
  // Without a size of its own a shipped picture keeps its full one in the browser and shows its corner only.
  picture: { width: '100%', height: '100%' },
  logo: { alignItems: 'center' },
});
