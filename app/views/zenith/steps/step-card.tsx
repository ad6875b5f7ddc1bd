/*
 * Draws one step as a scrolling card: a picture, a title that stays at the top, the texts, then
 * the step's own content and footer, with a number on the corner. The selected flag decides the
 * card's margins, opacity, shift and whether it can be reached. The texts come from keys built
 * from the title, so a new step name needs a title, a subtitle and a content text.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvH2, TvSubtitle2, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalize } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { isTablet } from 'app/platform/device-facts';
import type { StepName } from '../step-names';

interface ZenithStepCardProps {
  number: number;
  title: StepName;
  image?: ImageSourcePropType;
  children: ReactNode;
  footer?: ReactNode;
  selected?: boolean;
  /**
   * Has an effect only on a card that isn't selected, where it decides the direction of the shift.
   */
  isBefore?: boolean;
}

const FLASH_DELAY = 250;
/**
 * How far a neighbour is moved towards the current card: the previous one goes 52 to the right,
 * the next one 52 to the left.
 */
const PEEK = 52;

/** In browsers, the Tab key must skip the cards that are only partly visible. */
const OUT_OF_REACH: object = { inert: true };

/** One step. The edges of the previous and the next card are visible beside it. */
export const ZenithStepCard = ({ number, title, image, children, footer, selected = false, isBefore = false }: ZenithStepCardProps) => {
  const translate = useTranslate();
  const { colors, shadow } = useTvThemeMode();
  const { width, height } = useWindowDimensions();
  const scroll = useRef<ScrollView>(null);
  // Runs after mounting and whenever the card gains or loses the selection. The cleanup cancels a
  // waiting timer, so fast swiping doesn't add up flashes and an unmounted card isn't called.
  useEffect(() => {
    const timer = setTimeout(() => scroll.current?.flashScrollIndicators(), FLASH_DELAY);
    return () => clearTimeout(timer);
  }, [selected]);
  const place = selected ? styles.current : { ...styles.neighbour, transform: [{ translateX: isBefore ? PEEK : -PEEK }] };
  // The width follows the shorter side of the window, so rotating the device keeps it: 390 by 844
  // gives 326 either way. Sticky index 1 is the title, the second child of the scroll view, so a
  // child added before it would take its place. The title needs its own background because the
  // content scrolls beneath it.
  return (
    <View
      aria-hidden={!selected}
      {...(selected ? undefined : OUT_OF_REACH)}
      style={[styles.frame, { width: Math.min(width, height) - 64 }, place]}
    >
      <View style={[styles.card, shadow(), { backgroundColor: colors.surface }]}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled" ref={scroll} stickyHeaderIndices={[1]}>
          <Image accessible={false} resizeMode="cover" source={image} style={styles.picture} />
          <View style={[styles.title, { backgroundColor: colors.surface }]}>
            <TvH2 aria-level={2} role="heading" style={styles.centred}>
              {capitalize(translate(`zenithPath.${title}.title`))}
            </TvH2>
          </View>
          <View style={styles.body}>
            <TvSubtitle2 style={styles.centred}>{translate(`zenithPath.${title}.subtitle`)}</TvSubtitle2>
            <TvText style={styles.centred}>{translate(`zenithPath.${title}.content`)}</TvText>
            {children}
            {footer}
          </View>
        </ScrollView>
      </View>
      <View style={styles.number}>
        <TvText style={styles.digit}>{String(number)}</TvText>
      </View>
    </View>
  );
};

/**
 * The card clips its content so that the picture follows the rounded corners. The number hangs 8
 * outside the frame, so it must stay a sibling of the card, which would cut it off. Its radius of
 * 18 is half its size of 36, which makes a circle.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  current: { marginVertical: 10 },
  neighbour: { marginVertical: 20, opacity: 0.5 },
  card: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  content: { paddingBottom: 24 },
  picture: { width: '100%', height: isTablet ? 300 : 180 },
  title: { paddingHorizontal: 16, paddingVertical: 12 },
  body: { paddingHorizontal: 24, gap: 16 },
  centred: { textAlign: 'center', marginBottom: 0 },
  number: {
    position: 'absolute',
    top: -8,
    left: -8,
    width: 36,
    height: 36,
    borderRadius: 18,
    borderWidth: 2,
    borderColor: '#FFFFFF',
    backgroundColor: '#003f87',
    alignItems: 'center',
    justifyContent: 'center',
  },
  digit: { color: '#FFFFFF', fontWeight: 'bold' },
});
