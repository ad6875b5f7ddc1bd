/*
 * Shows a scout's yearly summary in two stages, an introduction and then the carousel, on one
 * gradient background. The summary from the store determines the look, and both stages receive the
 * same look and close callback. Opening, starting and closing are each logged.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { onBackAction } from 'app/platform/back-action';
import { useNavigate } from 'app/services/navigation-ref';
import { logToAnalytics, summary2022Selector } from 'app/state/advancements/yearly-summary';
import { useAppSelector } from 'app/state/hooks';
import { SummaryCarousel } from './summary-carousel';
import { getSummaryLook } from './summary-look';
import { SummaryMain } from './summary-main';

/** A scout's year as a series of slides. */
export const Summary2022 = ({ program }: { program?: string }) => {
  const { goBack } = useNavigate();
  const summary = useAppSelector((state) => summary2022Selector(state, { program }));
  const look = getSummaryLook(summary);
  const [started, setStarted] = useState(false);

  // Kept stable with useCallback so that the back handler below is not registered again on each
  // render.
  const close = useCallback(() => {
    logToAnalytics('closed');
    goBack();
  }, [goBack]);

  useEffect(() => logToAnalytics('opened'), []);
  // The back action runs the same close as the screens, so leaving this way is logged too.
  useEffect(
    () =>
      onBackAction(() => {
        close();
        return true;
      }),
    [close],
  );

  const start = () => {
    logToAnalytics('progress opened');
    // Nothing sets this back, so the introduction returns only after the screen is mounted again.
    setStarted(true);
  };
  return (
    <LinearGradient colors={look.background} style={styles.screen}>
      {started ? (
        <SummaryCarousel look={look} onClose={close} summary={summary} />
      ) : (
        <SummaryMain fullName={summary.fullName} look={look} onClose={close} onStart={start} />
      )}
    </LinearGradient>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, alignSelf: 'stretch' } });
