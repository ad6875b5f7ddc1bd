/*
 * Runs the tour as a carousel over the shared slides, one page for each. Tutorial works out the
 * page height and hands each slide to SlideView, together with the kind of device and the function
 * that leaves the tour. The slide draws its title, picture and text, and the last one also gets
 * the button that calls that function.
 */
import { useCallback } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TvButton, TvCarousel, TvH2, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { onboardingPictures } from 'app/components/pictures/onboarding';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { slides } from './slides';
import type { Slide } from './slides';
import { TourPage } from './tour-page';
import { useGoToMain } from './use-go-to-main';

interface SlideViewProps {
  slide: Slide;
  isTablet: boolean;
  onDone: () => void;
}

/**
 * On a tablet the picture takes the free space between title and text. On a phone it is taken out
 * of the layout and lies behind them; the words come later in the tree, so their dark panel covers
 * the lower part of the picture if they overlap.
 */
const SlideView = ({ slide: { title, description, image, isLastSlide }, isTablet, onDone }: SlideViewProps) => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  return (
    <View style={styles.slide}>
      <TvH2 style={[styles.title, { fontSize: fontSizes.xBig }]}>{translate(title)}</TvH2>
      {image ? (
        <View style={isTablet ? styles.pictureArea : styles.pictureBehind}>
          <Image accessible={false} resizeMode="contain" source={image} style={styles.picture} />
        </View>
      ) : null}
      <View style={styles.words}>
        <ScrollView style={styles.scroll}>
          <TvText style={[styles.description, { fontSize: fontSizes.xLarge, lineHeight: 1.5 * fontSizes.xLarge }]}>
            {translate(description)}
          </TvText>
        </ScrollView>
        {isLastSlide ? <TvButton label={translate('global.done')} onPress={onDone} style={styles.done} /> : null}
      </View>
    </View>
  );
};

/** A tour of the application on five pages. */
export const Tutorial = () => {
  const insets = useSafeAreaInsets();
  const goToMain = useGoToMain();
  const isTablet = useAppSelector(({ device }) => device.isTablet ?? false);
  // By default, a page is only as high as its content, but the text belongs at the bottom of the screen.
  const height = useWindowDimensions().height - insets.top - insets.bottom;
  // Keeps the same function between renders until the kind of device or goToMain changes.
  const renderSlide = useCallback(
    (slide: Slide) => <SlideView isTablet={isTablet} onDone={goToMain} slide={slide} />,
    [goToMain, isTablet],
  );
  // The padding must match the insets that were subtracted from the height. In a window 800 high
  // with insets of 40 and 30, each page is 730 high and fits exactly between them.
  return (
    <TourPage source={onboardingPictures.slideBackground}>
      <View style={[styles.tour, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <TvCarousel data={slides} renderSlide={renderSlide} showIndicators showNavigation slideStyle={{ height }} />
      </View>
    </TourPage>
  );
};

/**
 * The words may take up to 60% of the page. Because the scroll area doesn't grow, a short text
 * keeps the panel small; a long one scrolls inside it, and the button below stays visible. A
 * picture behind the text that is 390 wide is 520 high, from the ratio of 0.75.
 */
const styles = StyleSheet.create({
  tour: { flex: 1 },
  slide: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'space-between', paddingBottom: 48 },
  title: { color: '#FFFFFF', fontWeight: 'bold', textAlign: 'center', marginTop: 16 },
  pictureBehind: { position: 'absolute', top: 72, left: 0, right: 0, aspectRatio: 0.75 },
  picture: { width: '100%', height: '100%' },
  pictureArea: { flex: 1, aspectRatio: 0.75, marginVertical: 16 },
  words: {
    alignSelf: 'center',
    alignItems: 'center',
    width: '100%',
    maxWidth: 640,
    paddingHorizontal: 20,
    paddingVertical: 16,
    maxHeight: '60%',
    backgroundColor: 'rgba(8, 24, 48, 0.86)',
    borderRadius: 16,
  },
  scroll: { flexGrow: 0, alignSelf: 'stretch' },
  description: { color: '#FFFFFF', textAlign: 'center' },
  done: { minWidth: 200, marginTop: 16 },
});
