/*
 * Shows the steps as cards in a carousel, with arrows to move between them and an alert for an
 * error from the store. The carousel owns the position: arrows and the opening jump ask it to
 * move, and it reports the new index, which decides the selected card and the visible arrows. A
 * route parameter can name the step to open, and the jump waits until the carousel has provided
 * its goTo function.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { TvAlert, TvCarousel, TvIcon } from 'kit';
import type { CarouselHandle } from 'kit/components/tv-carousel';
import { useInteractions } from 'kit/utils/interactions';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { SectionScreen } from '../section-screen';
import { ZenithStepCard } from './step-card';
import { zenithStepSlides, type ZenithStep } from './steps';

/**
 * Milliseconds between the carousel being ready and the jump to the requested step.
 */
const OPENING_DELAY = 750;
const BUTTON = 48;

interface ArrowProps {
  icon: 'arrow-back' | 'arrow-forward';
  label: string;
  onPress?: () => void;
}

/**
 * Sits at a height taken from the longer side of the window, so rotation doesn't move it: 844 / 3
 * - 48 gives about 233 from the top.
 */
const Arrow = ({ icon, label, onPress }: ArrowProps) => {
  const { width, height } = useWindowDimensions();
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={() => {
        // Closes the keyboard before moving. onPress can be missing, as the carousel's functions
        // are optional until it has supplied them.
        Keyboard.dismiss();
        onPress?.();
      }}
      style={[styles.arrow, icon === 'arrow-back' ? styles.left : styles.right, { top: Math.max(width, height) / 3 - BUTTON }]}
    >
      <TvIcon color="#FFFFFF" name={icon} />
    </TouchableOpacity>
  );
};

const Steps = () => {
  const translate = useTranslate();
  const { initialIndex } = useRouteParams('ZenithSteps');
  const loading = useAppSelector(({ pathToZenith }) => pathToZenith.loading) ?? false;
  const error = useAppSelector(({ pathToZenith }) => pathToZenith.error);
  const alertKey = useAlertKey(error);
  // Set only from the carousel's onIndexChange, so it can't run ahead of what the carousel
  // reports.
  const [currentIndex, setCurrentIndex] = useState(0);
  const [carousel, interactionsRef] = useInteractions<CarouselHandle>();
  // Go to this step only once, so that a later answer doesn't move the user back.
  const [opening, setOpening] = useState(initialIndex);
  const { goTo } = carousel;
  const isReady = goTo !== undefined;
  // Keeps the newest goTo for the timer. The function may differ after a render, and having it as
  // a dependency below would restart the delay each time.
  const latest = useRef(goTo);
  useEffect(() => {
    latest.current = goTo;
  });
  // Does nothing for a missing index or for 0, where the carousel already starts. For index 3 it
  // waits until goTo exists, then 750 ms, jumps, and clears opening so that the effect stays idle
  // afterwards. Leaving the screen before that cancels the jump.
  useEffect(() => {
    if (!opening || !isReady) return undefined;
    const timer = setTimeout(() => {
      latest.current?.(opening);
      setOpening(undefined);
    }, OPENING_DELAY);
    return () => clearTimeout(timer);
  }, [isReady, opening]);
  // Also closes the keyboard on a swipe, which doesn't pass through an arrow.
  const changeIndex = useCallback((index: number) => {
    Keyboard.dismiss();
    setCurrentIndex(index);
  }, []);
  // Depends on currentIndex, so the function changes with the step and the cards get their new
  // selection. At index 2, place 1 is before, place 2 is selected and place 3 is neither.
  const renderSlide = useCallback(
    ({ number, title, image, Screen, Footer }: ZenithStep, place: number) => (
      <ZenithStepCard
        footer={Footer ? <Footer /> : undefined}
        image={image}
        isBefore={place < currentIndex}
        number={number}
        selected={place === currentIndex}
        title={title}
      >
        <Screen />
      </ZenithStepCard>
    ),
    [currentIndex],
  );
  // A new alertKey makes React mount the alert afresh instead of updating the old one. The back
  // arrow is absent on the first slide and the forward arrow on the last.
  return (
    <Layout id="zenithSteps" isScoutScreen leftAction={<GoBackBtn />} loading={loading} title={translate('zenithPath.sceneTitle')}>
      {error ? <TvAlert key={alertKey} message={translate(`zenithPath.error.${String(error)}`)} variant="error" /> : null}
      <View style={styles.fill}>
        <TvCarousel
          data={zenithStepSlides}
          interactionsRef={interactionsRef}
          onIndexChange={changeIndex}
          renderSlide={renderSlide}
          showIndicators={false}
          slideStyle={styles.slide}
        />
        {currentIndex > 0 ? <Arrow icon="arrow-back" label={translate('zenithPath.previousStep')} onPress={carousel.previous} /> : null}
        {currentIndex < zenithStepSlides.length - 1 ? (
          <Arrow icon="arrow-forward" label={translate('zenithPath.nextStep')} onPress={carousel.next} />
        ) : null}
      </View>
    </Layout>
  );
};

/** The seven steps to the top rank, one card each. */
export const ZenithSteps = () => {
  const translate = useTranslate();
  return (
    <SectionScreen id="zenithSteps" title={translate('zenithPath.sceneTitle')}>
      {() => <Steps />}
    </SectionScreen>
  );
};

/**
 * The arrow's top is missing here because it depends on the window size and is set while
 * rendering.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  slide: { padding: 0 },
  arrow: {
    position: 'absolute',
    width: BUTTON,
    height: BUTTON,
    borderRadius: 12,
    backgroundColor: '#067eeb',
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 4 },
  right: { right: 4 },
});
