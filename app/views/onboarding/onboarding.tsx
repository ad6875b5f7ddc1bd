/*
 * Greets the user over a full-screen background and offers two ways on: the tour, or straight to
 * the main screen. The device state in the store decides the layout, which placesFor turns into
 * positions for two overlapping layers, the picture and the text. The picture layer is left out if
 * there is no picture, and the text doesn't depend on it.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { DimensionValue } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TvButton, TvH1, TvH2, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { getStatusBarHeight } from 'kit/utils/window';
import { onboardingPictures } from 'app/components/pictures/onboarding';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { isPortrait } from 'app/utils/orientation';
import { TourPage } from './tour-page';
import { useGoToMain } from './use-go-to-main';

/**
 * Both parts are spread into absolutely positioned views, so they don't push each other aside. The
 * picture has no height here, because the aspect ratio in its style derives that from the width.
 */
interface Places {
  picture: { left?: DimensionValue; right?: DimensionValue; top: DimensionValue; width: DimensionValue };
  content: { left: number; right: DimensionValue; top: DimensionValue; bottom: DimensionValue };
}

/** Tablets show the text beside the picture, and phones show it on top. */
const placesFor = (isTablet: boolean, isUpright: boolean): Places => {
  // On a phone, 30% on the left plus 70% of width puts the picture against the right edge, while
  // the content covers the whole page and is drawn over it.
  if (!isTablet) {
    return {
      picture: { left: '30%', top: 74 + getStatusBarHeight(), width: '70%' },
      content: { left: 0, right: 0, top: 0, bottom: 0 },
    };
  }
  // The content's right offset equals the picture's width, so the two stay side by side. Upright,
  // the picture takes 40% and the text the other 60%; otherwise they take 30% and 70%. Change both
  // numbers together.
  return isUpright
    ? { picture: { right: 0, top: '30%', width: '40%' }, content: { left: 0, right: '40%', top: '25%', bottom: '25%' } }
    : { picture: { right: 0, top: '25%', width: '30%' }, content: { left: 0, right: '30%', top: '20%', bottom: '20%' } };
};

/** The first screen that new users see after the settings. */
export const Onboarding = () => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  const { navigate } = useNavigate();
  const insets = useSafeAreaInsets();
  const goToMain = useGoToMain();
  // Until the store knows the kind of device, the phone layout is used.
  const isTablet = useAppSelector(({ device }) => device.isTablet ?? false);
  const isUpright = useAppSelector(({ device }) => isPortrait(device.orientation));
  const { picture, content } = placesFor(isTablet, isUpright);
  const { app } = onboardingPictures;
  return (
    <TourPage source={onboardingPictures.background}>
      {app ? (
        <View style={[styles.picture, picture]}>
          <Image accessible={false} resizeMode="contain" source={app} style={styles.app} />
        </View>
      ) : null}
      <View style={[styles.content, content, { paddingTop: insets.top + 24, paddingBottom: insets.bottom + 16 }]}>
        <TvH1 style={styles.hello}>{translate('onboarding.hello')}</TvH1>
        <View style={[styles.foot, isTablet ? undefined : styles.footOverPicture]}>
          <TvH2 style={styles.welcome}>{translate('onboarding.welcome')}</TvH2>
          <TvText style={[styles.description, { fontSize: fontSizes.xLarge, lineHeight: 1.5 * fontSizes.xLarge }]}>
            {translate('onboarding.welcomeDescription')}
          </TvText>
          <TvButton label={translate('onboarding.takeAppTour')} onPress={() => navigate('Tutorial')} style={styles.button} />
          <TvButton label={translate('onboarding.skipTour')} labelStyle={styles.skip} mode="text" onPress={goToMain} />
        </View>
      </View>
    </TourPage>
  );
};

/**
 * The aspect ratio makes a picture that is 269 wide 674 high. In the foot, the margin of -16
 * stretches the panel into the 16 that the content adds below, and its own padding of 16 keeps the
 * buttons where they were.
 */
const styles = StyleSheet.create({
  picture: { position: 'absolute', aspectRatio: 269 / 674 },
  app: { width: '100%', height: '100%' },
  content: { position: 'absolute', justifyContent: 'space-between', alignItems: 'center' },
  hello: { color: '#FFFFFF', fontWeight: 'bold', textAlign: 'center' },
  foot: { alignItems: 'center', alignSelf: 'stretch', paddingHorizontal: 24, paddingTop: 24, marginBottom: -16, paddingBottom: 16 },
  /** Keeps the text readable on any part of the picture. */
  footOverPicture: { backgroundColor: 'rgba(8, 24, 48, 0.82)', borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  welcome: { color: '#FFFFFF', fontWeight: 'bold', textAlign: 'center' },
  description: { color: '#FFFFFF', textAlign: 'center', maxWidth: 480, marginBottom: 16 },
  button: { minWidth: 220 },
  skip: { color: '#FFFFFF' },
});
