/*
 * Shows how far the user is on the way to the rank: the number of completed steps, a button to the
 * application, and a list in which each step links to its page. `useApplication` tells whether the
 * application is known, loading or failed and supplies the read function, while `useReads` decides
 * when that function runs. The update notice and the retry button use the same function, so they
 * also clear a read that was still due. The list is drawn in each of these states; only the head
 * changes.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAlert, TvButton, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { CardLink } from 'app/components/library/card-link';
import { List } from 'app/components/library/list';
import { onGround } from 'app/components/library/on-ground';
import { ReadFailure } from 'app/components/library/read-failure';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { getOrganizationProfile } from 'app/state/organizations/thunks';
import { getZenithStatus } from 'app/state/path-to-zenith/selectors';
import { closeModal, refreshZenithApplication } from 'app/state/path-to-zenith/thunks';
import type { RootState } from 'app/state/types';
import { getUserUnit } from 'app/state/user/selectors';
import { createSelector } from 'app/utils/create-selector';
import { useChange } from '../advancement/use-change';
import { zenithStepLinks } from './step-names';
import { useApplication } from './use-application';
import { ZenithMedal } from './zenith-medal';
import { zenithPathImages } from './zenith-path-images';

/**
 * The keys of `completed` must equal the labels in `zenithStepLinks`, because each row looks up
 * its state by label. `lifeStatement` is compared with true, so any other value, such as
 * undefined, counts as not completed.
 */
const getSteps = createSelector([getZenithStatus], ({ zenithCompleted, zenithTotal, ...status }) => ({
  zenithCompleted,
  zenithTotal,
  completed: {
    keystoneScout: status.keystoneScoutStatus.completed,
    scoutSpirit: status.scoutSpiritStatus.completed,
    meritBadges: status.scoutMbStatus.completed,
    leadership: status.leadershipStatus.completed,
    scoutService: status.scoutServiceStatus.completed,
    leaderConference: status.leaderConferenceStatus.completed,
    lifeStatement: status.lifeStatementStatus.completed === true,
  },
}));

/** Reports each update that was saved on this screen or one above it, and reads the new data. */
const useUpdateNotice = (read: () => void): void => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  // The success of a `create` action is left out, so it brings up no notice here.
  const isUpdated = useAppSelector(({ pathToZenith }) => pathToZenith.action !== 'create' && pathToZenith.success === true);
  useEffect(() => {
    // Clearing the result below makes `isUpdated` false, which runs the effect once more. That run
    // ends here.
    if (!isUpdated) return;
    read();
    // Clear the result first, so that it is reported only once, however the user closes the dialog.
    dispatch(closeModal());
    openModal('StateDialog', { variant: 'confirmation', message: translate('zenithPath.application.success') });
  }, [dispatch, isUpdated, openModal, read, translate]);
};

/**
 * Reads the application when the screen opens and when the network returns. The returned function reads it at once. Below an
 * open form, the read waits until this screen is on top again: it would cover the form and remove the error of a failed save.
 * In the meantime, a read without a loader keeps other forms from opening with old entries.
 */
const useReads = ({ scoutId, isKnown, read }: ReturnType<typeof useApplication>) => {
  const dispatch = useAppDispatch();
  const online = useAppSelector(({ app }) => app.online);
  const isOnTop = useIsFocused();
  // A ref, not a state: the callbacks need the new value at once, within the same call, and a
  // change should not cause a render.
  const isDue = useRef(false);
  // The mark is cleared before the read, so that the next return to this screen does not repeat
  // it.
  const readNow = useCallback(() => {
    isDue.current = false;
    read();
  }, [read]);
  const readIfDue = () => {
    // No form can be open yet while the application is unknown.
    if (isDue.current && (isOnTop || !isKnown)) readNow();
  };
  // Runs on mount, and again if `read` itself changes.
  useEffect(readNow, [readNow]);
  // Suppose the network returns. With this screen on top, `readIfDue` reads and clears the mark,
  // so the refresh is skipped. Below an open form with a known application, the mark stays set,
  // the refresh runs now, and the full read follows when the screen is on top again. Going offline
  // clears the mark, since such a read could not succeed.
  useChange(online, () => {
    isDue.current = online;
    readIfDue();
    if (isDue.current) void dispatch(refreshZenithApplication(scoutId));
  });
  // Also called when the screen is covered. A due read then keeps waiting, unless the application
  // is still unknown.
  useChange(isOnTop, readIfDue);
  return readNow;
};

const useUnitProfile = (): void => {
  const dispatch = useAppDispatch();
  const unitGuid = useAppSelector((state) => getUserUnit(state)?.organizationGuid);
  // Selects a boolean and not the entry, so that later changes to the profile don't redraw the
  // screen.
  const isMissing = useAppSelector((state: RootState) => getOrganizationEntry(state, unitGuid).data === undefined);
  useEffect(() => {
    // Without a unit there is nothing to read. Once the data is stored, `isMissing` turns false
    // and no further request is made. After a failed read the dependencies are unchanged, so the
    // effect does not keep trying.
    if (unitGuid && isMissing) void dispatch(getOrganizationProfile(unitGuid));
  }, [dispatch, isMissing, unitGuid]);
};

const Progress = () => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  const theme = useAppTheme();
  // The count and the total stand on either side of the translated text, so 3 of 7 reads as "3",
  // the text, then "7". A translation has to fit between them.
  const { zenithCompleted, zenithTotal } = useAppSelector(getSteps);
  return (
    <TvText style={styles.progress}>
      <TvText style={[styles.count, { color: onGround(theme.PRIMARY, theme), fontSize: fontSizes.xBig }]}>{String(zenithCompleted)}</TvText>
      {` ${translate('zenithPath.stepsCompleted')} ${zenithTotal}`}
    </TvText>
  );
};

const GOLD = readableColor('#C69239', '#FFFFFF');
const GREY = readableColor('#ADAAA2', '#FFFFFF');

/** The seven steps to the top rank, with a link to the application. */
export const PathToZenith = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const application = useApplication();
  const { isKnown, loading, error } = application;
  const read = useReads(application);
  const downloading = useAppSelector(({ pathToZenith }) => pathToZenith.downloading) ?? false;
  const { completed } = useAppSelector(getSteps);
  const alertKey = useAlertKey(error);
  useUnitProfile();
  useUpdateNotice(read);

  // Steps are numbered from 1, but `initialIndex` counts from 0: step 3 opens index 2. `completed`
  // is a dependency, so the medals follow the store.
  const renderStep = useCallback(
    ({ number, label }: (typeof zenithStepLinks)[number]) => (
      <CardLink
        left={
          <ZenithMedal
            label={number}
            labelStyle={{ color: completed[label] ? GOLD : GREY }}
            source={completed[label] ? zenithPathImages.medalCompleted : zenithPathImages.medalPending}
          />
        }
        onPress={() => navigate('ZenithSteps', { initialIndex: number - 1 })}
        title={translate(`zenithPath.${label}.title`)}
        titleStyle={styles.title}
      />
    ),
    [completed, navigate, translate],
  );

  // With a known application, the progress stays visible and a failed read only adds an alert
  // above it. With an unknown one, the head offers a retry as soon as nothing is loading, using
  // the general load error if no code was given. While the first read runs, neither is shown, and
  // the layout indicates the loading.
  const head = (
    <View style={styles.head}>
      {isKnown && error ? (
        <TvAlert key={alertKey} message={translate(`zenithPath.error.${String(error)}`)} timeForAutoDismiss={0} variant="error" />
      ) : null}
      {isKnown ? <Progress /> : null}
      {isKnown || loading ? null : (
        <ReadFailure message={translate(`zenithPath.error.${String(error ?? 'loadZenithApplicationFailed')}`)} onRetry={read} />
      )}
      <TvButton
        label={translate('zenithPath.generateApplication')}
        onPress={() => navigate('ZenithApplication')}
        size="spread"
        style={styles.generate}
      />
    </View>
  );
  return (
    <Layout
      id="pathToZenith"
      isScoutScreen
      leftAction={<GoBackBtn />}
      // Until the read ends, the application could open with older entries than the service has.
      loading={downloading || loading}
      title={translate('zenithPath.sceneTitle')}
    >
      <List
        contentStyle={styles.content}
        data={zenithStepLinks}
        header={head}
        itemStyle={styles.row}
        renderItem={renderStep}
        separatorStyle={styles.separator}
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  head: { paddingHorizontal: 16, paddingTop: 16 },
  progress: { textAlign: 'center' },
  count: { ...fonts.bold, fontWeight: 'bold' },
  generate: { marginHorizontal: 0, marginVertical: 16 },
  row: { marginHorizontal: 0, paddingVertical: 0 },
  separator: { height: 0 },
  title: { ...fonts.regular, fontWeight: 'normal' },
});
