/*
 * Shows the logo and a white spinner on a warm gray ground. It takes no props and reads no store,
 * and the theme colours are read once, when the module loads.
 */
import { Image, PixelRatio, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { Spinner } from 'app/components/library/spinner';
import { getAppTheme } from 'app/utils/theme/get-app-theme';

const { WARM_GRAY, WHITE } = getAppTheme();
const logo = require('./images/logo.jpg') as ImageSourcePropType;
/**
 * At a pixel ratio of 2 this gives 112, and the styles use that number as layout units.
 */
const LOGO_SIZE = PixelRatio.getPixelSizeForLayoutSize(56);

/** Shown until the first root is known. */
export const LoadingApp = () => (
  <View style={styles.container}>
    <View style={styles.logoArea}>
      <Image source={logo} style={styles.logo} resizeMode="contain" accessibilityLabel="Trevana" />
    </View>
    <Spinner color={WHITE} />
  </View>
);

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: WARM_GRAY },
  logoArea: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE },
});
