/*
 * Follows the sending of offline changes and then lists the entries that were refused. The figures
 * in the `app` state decide between loading, waiting, fail and success, and that result picks the
 * icon, the texts and the colours. While loading, a countdown runs and the close button is
 * disabled. Afterwards the refused entries appear in two groups, each with its own message. The
 * dialog also dispatches to the store when it opens for an untold replay, when its screen is being
 * removed and when it unmounts.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useNavigation } from '@react-navigation/native';
import { shallowEqual } from 'react-redux';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { APP_OFFLINE_GONE, APP_OFFLINE_TOLD } from 'app/state/app/actions';
import { readRefusals } from 'app/state/offline/replay';
import type { RefusedEntry } from 'app/state/app/types';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import { readableColor } from 'kit/utils/colors';
import { entryTitle } from '../advancement/entry-title';
import { ModalCard } from './modal-card';
import { twoDigits } from '../inputs/time-functions';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { Icon } from '../library/icon';
import { ProgressBar } from '../library/progress-bar';
import { useAppTheme } from '../library/use-app-theme';

const SECOND = 1000;
/**
 * Has two uses: the estimated time for one request, and the length of a minute in
 * `formatRemaining`. A different estimate needs a constant of its own, or the clock shows wrong
 * minutes.
 */
const PER_REQUEST = 60 * SECOND;

/**
 * The keys are the values of `state` in the dialog. A new state also needs an entry in both colour
 * maps and a text under `app.offlineModal.syncLabel`.
 */
const ICONS = { loading: 'sync', fail: 'sync-problem', waiting: 'sync-problem', success: 'check' } as const;

/** Times over an hour are shown in minutes, such as 75:00. */
const formatRemaining = (remaining: number): string =>
  `${twoDigits(Math.floor(remaining / PER_REQUEST))}:${twoDigits(Math.floor((remaining % PER_REQUEST) / SECOND))}`;

/** Counts down from one minute per open request. Its key changes when a request is done, which restarts the countdown. */
const RemainingTime = ({ open }: { open: number }) => {
  const translate = useTranslate();
  // `open` is read only on mount, so three open requests start at 03:00. Without a new key, a
  // later value would have no effect.
  const [remaining, setRemaining] = useState(open * PER_REQUEST);
  useEffect(() => {
    // The update function gets the current time, so a single interval can run until unmount. If
    // the work takes longer than estimated, the clock stays at 00:00.
    const timer = setInterval(() => setRemaining((time) => Math.max(0, time - SECOND)), SECOND);
    return () => clearInterval(timer);
  }, []);
  return (
    <AppText bold style={styles.line}>
      {`${translate('app.offlineModal.description.lineThree')} ${formatRemaining(remaining)}`}
    </AppText>
  );
};

/**
 * One shared array for the case without refusals. A new `[]` in the selector would differ at each
 * call, and `shallowEqual` would report a change every time.
 */
const NONE: readonly RefusedEntry[] = [];

/** Lists the entries that must be recorded again. Parents and leaders also see whose entries they are. */
const RefusedEntries = ({ entries, message }: { entries: readonly RefusedEntry[]; message: TextKey }) => {
  const translate = useTranslate();
  const ownId = useSignedInId();
  const profiles = useAppSelector((state) => state.profiles);
  if (entries.length === 0) return null;
  return (
    <View style={styles.refused}>
      <AppText style={styles.line}>{translate(message)}</AppText>
      <ScrollView style={styles.entries}>
        {entries.map((entry) => {
          // The ids are compared as strings, so 7 and '7' are the same user. The owner stays
          // undefined for the user's own entries and for users without a loaded profile name, and
          // then the title stands alone.
          const owner = String(entry.userId) === String(ownId) ? undefined : profiles[entry.userId ?? '']?.profile?.fullName;
          const title = entryTitle(entry, translate);
          return (
            <AppText bold key={`${title} ${entry.userId}`} style={styles.line}>
              {owner ? `${title} (${owner})` : title}
            </AppText>
          );
        })}
      </ScrollView>
    </View>
  );
};

/** Shows the progress while offline changes are sent. Stays open until the user closes it or signs out, maybe in another tab. */
export const OfflineLoadingModal = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const dispatch = useAppDispatch();
  const isReplayUntold = useAppSelector(({ app }) => app.isReplayUntold === true);
  // Also runs if the flag turns true while the dialog is already open.
  useEffect(() => {
    if (isReplayUntold) dispatch({ type: APP_OFFLINE_TOLD });
  }, [dispatch, isReplayUntold]);
  const navigation = useNavigation();
  useEffect(() => {
    // `beforeRemove` fires while the screen is still there, so the refusals are marked as read
    // before the cleanup below reports that the dialog is gone.
    const stop = navigation.addListener('beforeRemove', () => dispatch(readRefusals()));
    return () => {
      stop();
      dispatch({ type: APP_OFFLINE_GONE });
    };
  }, [dispatch, navigation]);
  const departures = useAppSelector(({ app }) => app.departures);
  // `useState` keeps the count from the first render. Any later change of `departures` therefore
  // differs from it, and the dialog renders nothing.
  const [departuresBefore] = useState(departures);
  // The selector builds a new object at each call. `shallowEqual` compares its fields, so that
  // unrelated store changes don't render the dialog again.
  const { isLoading, total, done, failed, refused } = useAppSelector(
    ({ app }) => ({
      isLoading: app.offlineLoading ?? false,
      total: app.offlineTotal ?? 0,
      done: app.offlineDone ?? 0,
      failed: app.offlineFail ?? 0,
      refused: app.offlineRefused ?? NONE,
    }),
    shallowEqual,
  );
  const { BACKGROUND, GRAY, WARM_GRAY, GREEN, LIGHT_GRAY, TREVANA_RED, nightMode, TEXT } = useAppTheme();
  // With a total of 5, 2 done and 1 failed, 2 requests are still open.
  const open = total - done - failed;
  const leftBehind = refused.filter(({ isLeftBehind }) => isLeftBehind);
  // False if the dialog only lists saves that failed after the user had left. Then nothing was recorded offline, and no
  // sync is mentioned.
  const isAboutSync = leftBehind.length === 0 || leftBehind.length < total;

  // `waiting` means that the network was lost meanwhile. The remaining changes are sent when it returns.
  const ended = failed > 0 ? 'fail' : 'success';
  // The order matters: loading comes first, then open requests. With 2 of 5 still open after
  // loading, the state is `waiting` even if one has failed. `fail` and `success` need every
  // request to be settled.
  const state = isLoading ? 'loading' : open > 0 ? 'waiting' : ended;
  // Failed requests count as settled, so 2 done and 1 failed of 5 give 60. The check for a total
  // of 0 avoids a division by zero, and the cap keeps the bar within 100.
  const progress = total > 0 ? Math.min(100, ((done + failed) / total) * 100) : 0;
  // The warm grey is hard to see on the dark card.
  const neutral = nightMode ? TEXT : WARM_GRAY;
  const figureColor = { loading: neutral, waiting: neutral, success: GREEN, fail: TREVANA_RED }[state];
  const buttonColor = { loading: LIGHT_GRAY, waiting: WARM_GRAY, success: WARM_GRAY, fail: TREVANA_RED }[state];

  // The user has left. The dialog is closing, and its figures have been cleared.
  if (departures !== departuresBefore) return null;
  // The states `fail` and `waiting` show the done and total counts instead of the percentage. As
  // failures are part of the percentage, it would read 100% even after a sync in which some
  // requests failed.
  return (
    <ModalCard>
      <View style={styles.content}>
        <View style={styles.head}>
          <Icon name={ICONS[state]} size={48} color={GRAY} />
          <AppText bold size="large" style={{ color: readableColor(GRAY, BACKGROUND) }}>
            {translate(isAboutSync ? 'app.offlineModal.title' : 'app.leftBehind.title')}
          </AppText>
        </View>
        {isAboutSync ? (
          <>
            <View>
              <AppText style={styles.line}>{translate('app.offlineModal.description.lineOne')}</AppText>
              <AppText style={styles.line}>{translate('app.offlineModal.description.lineTwo')}</AppText>
              {isLoading ? <RemainingTime key={open} open={open} /> : null}
            </View>
            <View style={styles.status} accessibilityLiveRegion="polite">
              <AppText>{translate(`app.offlineModal.syncLabel.${state}`)}</AppText>
              <AppText bold style={{ color: readableColor(figureColor, BACKGROUND) }}>
                {state === 'fail' || state === 'waiting'
                  ? translate('app.offlineModal.progress', { done, total })
                  : `${Math.round(progress)}%`}
              </AppText>
            </View>
            <ProgressBar progress={progress} color={figureColor} height={10} animated ready duration={500} />
          </>
        ) : null}
        {isLoading ? null : (
          <>
            <RefusedEntries entries={refused.filter(({ isLeftBehind }) => !isLeftBehind)} message="app.error.offlineFetch" />
            <RefusedEntries entries={leftBehind} message="app.leftBehind.message" />
          </>
        )}
        <Button
          color="white"
          size="small"
          label={translate('global.close')}
          disabled={isLoading}
          onPress={goBack}
          style={[styles.button, { borderColor: buttonColor }]}
          labelStyle={{ color: buttonColor }}
        />
      </View>
    </ModalCard>
  );
};

/**
 * `entries` limits each list to a height of 160. A longer list scrolls inside it and doesn't push
 * the close button further down.
 */
const styles = StyleSheet.create({
  content: { width: 260, gap: 16 },
  head: { alignItems: 'center', gap: 4 },
  line: { textAlign: 'center' },
  refused: { gap: 8 },
  entries: { maxHeight: 160 },
  status: { flexDirection: 'row', justifyContent: 'space-between' },
  button: { alignSelf: 'center', borderWidth: 1 },
});
