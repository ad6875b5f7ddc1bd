/*
 * Puts the name, the year, a picture and the count of each kind on a square card and shares an
 * image of that card. The `card` ref marks the view to capture, and `isReady` keeps the button
 * disabled until the picture has finished loading. A press then runs `send`, which captures the
 * view and hands the result to `share`. The title and the button lie outside the captured view, so
 * they aren't part of the image.
 */
import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { useTranslate } from 'app/i18n/utils-provider';
import { captureView } from 'app/platform/view-capture';
import { SUMMARY_YEAR, logToAnalytics, summaryYears } from 'app/state/advancements/yearly-summary';
import type { YearAdvancements } from 'app/state/advancements/yearly-summary';
import { share } from 'app/utils/share';
import type { SummaryLook } from './summary-look';
import { SummaryAdvancementsAmount, SummaryTitle } from './summary-parts';

interface SummaryShareProps {
  /**
   * Each key yields one line, in the order of the object. A key `rank` with 2 entries shows the
   * amount 2 and the text of `advancements.ranks`, so a new kind needs a translation under its
   * name plus `s`.
   */
  advancements: YearAdvancements;
  firstName: string;
  look: SummaryLook;
  onClose: () => void;
}

/** The year on one card, which the user can share with friends and family. */
export const SummaryShare = ({ advancements, firstName, look, onClose }: SummaryShareProps) => {
  const translate = useTranslate();
  // Has to point at a native view of its own. `collapsable={false}` on the card keeps React Native
  // from optimising that view away, which would leave nothing to capture.
  const card = useRef<View>(null);
  // The card can only be captured once its picture has loaded.
  const [isReady, setIsReady] = useState(look.picture === undefined);

  // The capture must finish before `share` starts, because its result is what gets shared. A
  // failure of either step ends in the same `catch`, so the press handler needn't wait for the
  // promise.
  const send = async () => {
    logToAnalytics('native share menu opened');
    try {
      const picture = await captureView(card, summaryYears[SUMMARY_YEAR].shareImageOptions);
      await share(translate('summary2022.shareMessageTitle'), '', picture);
    } catch {
      // Without a picture there is nothing to send. The card stays open, so that the user can try again.
    }
  };

  return (
    <>
      <SummaryTitle look={look} onClose={onClose} text={translate('summary2022.shareTitle')} />
      <View style={styles.content}>
        <View collapsable={false} ref={card} style={styles.card}>
          <LinearGradient colors={look.card} style={styles.ground}>
            <AppText bold numberOfLines={1} style={styles.name} textTransform="upperCase">
              {firstName}
            </AppText>
            <AppText bold style={styles.year}>
              {String(SUMMARY_YEAR)}
            </AppText>
            {/* The scout's picture covers the year, and the counts cover the picture. */}
            {look.picture ? (
              <Image
                accessible={false}
                onLoadEnd={() => setIsReady(true)}
                resizeMode="contain"
                source={look.picture}
                style={styles.picture}
              />
            ) : null}
            {Object.entries(advancements).map(([type, entries]) => (
              <View key={type} style={styles.line}>
                <SummaryAdvancementsAmount amount={entries.length} look={look} size="small" />
                <AppText bold style={{ color: look.text }} textTransform="upperCase">
                  {translate(`advancements.${type}s`)}
                </AppText>
              </View>
            ))}
          </LinearGradient>
        </View>
        <Button
          color="blue"
          disabled={!isReady}
          label={translate('summary2022.shareProgress')}
          onPress={() => void send()}
          size="big"
          style={styles.button}
        />
      </View>
    </>
  );
};

/**
 * `picture` is positioned absolutely and takes no room in the column, so the counts start right
 * below the year. On a card at its full width of 340, the picture measures 66% of that, about 224
 * each way.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 24, gap: 24 },
  card: { width: '100%', maxWidth: 340, aspectRatio: 1, borderRadius: 16, overflow: 'hidden', backgroundColor: '#D8D8D8' },
  ground: { flex: 1, padding: 16, gap: 6 },
  picture: { position: 'absolute', top: 0, right: 0, width: '66%', height: '66%' },
  name: { color: '#FFFFFF', fontSize: 34, lineHeight: 42 },
  year: { color: '#FFFFFF66', fontSize: 80, lineHeight: 92 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  button: { alignSelf: 'stretch', maxWidth: 340, width: '100%', marginHorizontal: 'auto' },
});
