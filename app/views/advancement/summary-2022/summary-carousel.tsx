/*
 * Shows the slides of the yearly summary over a faint, enlarged picture. The carousel reports each
 * change of slide, which is logged and also decides whether the picture is visible. Every slide
 * gets the same props, so the slide components are interchangeable.
 */
import { useCallback, useMemo, useState } from 'react';
import { Image, StyleSheet, View, useWindowDimensions } from 'react-native';
import { Carousel } from 'app/components/library/carousel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { PROGRAM_CODES } from 'app/config/programs';
import { logToAnalytics } from 'app/state/advancements/yearly-summary';
import type { YearSummary } from 'app/state/advancements/yearly-summary';
import type { SummaryLook } from './summary-look';
import { SummaryShare } from './summary-share';
import { SummaryAdventures, SummaryAwards, SummaryMeritBadgeds, SummaryRanks } from './summary-slides';

interface SummaryCarouselProps {
  summary: YearSummary;
  look: SummaryLook;
  onClose: () => void;
}

/**
 * The position of SummaryShare in the slides array, counted from 0. It must move along when slides
 * are added or removed before it, or the background picture disappears on the wrong slide.
 */
const SHARE_SLIDE = 3;

export const SummaryCarousel = ({ summary, look, onClose }: SummaryCarouselProps) => {
  const { width, height } = useWindowDimensions();
  const { STATUSBAR_HEIGHT, isTablet } = useAppTheme();
  const [index, setIndex] = useState(0);
  // Memoized so that the carousel keeps the same data array when the index changes. Only the first
  // slide depends on the program.
  const slides = useMemo(() => {
    const First = summary.program === PROGRAM_CODES.SPRIG_TREVANA ? SummaryAdventures : SummaryMeritBadgeds;
    return [First, SummaryAwards, SummaryRanks, SummaryShare];
  }, [summary.program]);
  const changeIndex = useCallback((slide: number) => {
    setIndex(slide);
    logToAnalytics(`progress index ${slide} viewed`);
  }, []);
  // A tablet of 800 by 1200 gets 2.2 and the same tablet on its side 2.8; a phone gets 1.2 either
  // way.
  const scale = isTablet ? (height >= width ? 2.2 : 2.8) : 1.2;
  // The picture comes before the carousel and is therefore drawn beneath it.
  return (
    <View style={styles.fill}>
      {index < SHARE_SLIDE && look.backgroundPicture ? (
        <Image
          accessible={false}
          resizeMode="center"
          source={look.backgroundPicture}
          style={[styles.background, { width, height, transform: [{ scale }] }]}
        />
      ) : null}
      <Carousel
        data={slides}
        onIndexChange={changeIndex}
        paginationStyle={styles.dots}
        renderItem={({ item: Slide }) => (
          <View style={{ width, height, paddingTop: STATUSBAR_HEIGHT }}>
            <Slide advancements={summary.advancements} firstName={summary.firstName} look={look} onClose={onClose} />
          </View>
        )}
      />
    </View>
  );
};

/**
 * Hidden overflow cuts off the parts of the scaled picture that reach past the screen.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, overflow: 'hidden' },
  // On top of the slides, which fill the screen.
  dots: { position: 'absolute', bottom: 16, left: 0, right: 0 },
  background: { position: 'absolute', top: 0, left: 0, opacity: 0.1 },
});
