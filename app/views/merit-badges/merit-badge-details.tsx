/*
 * Shows one merit badge with its requirements and lets the user start it, tick requirements and
 * reset it. `MeritBadgeDetails` takes the id from the route and mounts `Details` for it. `Details`
 * selects the badge from the store, gives `DetailsFrame` the functions that read and submit, and
 * adds its own buttons to the banner. The badge's status, and whether the record has been read,
 * decide which buttons appear and whether the requirements are locked. Starting and resetting
 * first pass an age check, and resetting also asks for confirmation.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { Flag } from 'app/components/flags';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { avatars } from 'app/components/library/default-avatars';
import { Modal } from 'app/components/dialogs/modal';
import { AppText } from 'app/components/library/app-text';
import { ImageLoad } from 'app/components/library/image-load';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { errorCode } from 'app/services/http-errors';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { holdsOtherPosition, isPastAgeLimit } from 'app/state/advancements/age-limit';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { DISABLED, LEADER_APPROVED, NOT_STARTED } from 'app/state/advancements/status';
import type { RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { findBadge, getCounselorDetails } from 'app/state/merit-badges/selectors';
import {
  clearStartEarningMeritBadgeError,
  getMeritBadgeRequirements,
  getUserMeritBadgeRequirements,
  startEarningMeritBadge,
  unstartMeritBadge,
  updateUserMeritBadgeRequirements,
} from 'app/state/merit-badges/thunks';
import { TvButton } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { DetailsFrame } from '../advancement/details-frame';
import { forcedStatuses, type ForcedStatuses } from '../advancement/forced-statuses';
import { helpfulMeritBadgeFiles } from './helpful-files';

/**
 * One shared array, so that a badge without requirements gives the same reference on each render.
 * A literal `[]` as the default would give `submit` a new identity every time.
 */
const NO_REQUIREMENTS: RequirementNode[] = [];

/** The requirements of a badge can't be ticked before it is started. */
const FORCED_STATUSES: ForcedStatuses = { ...forcedStatuses(LEADER_APPROVED), [NOT_STARTED]: DISABLED };

/**
 * Reduces an error to a code that fits into a translation key. A code that isn't text becomes '',
 * which is falsy, so the `||` chain in `Details` moves on to the next error.
 */
const getErrorCode = (error: unknown): string => {
  const code = errorCode(error);
  return typeof code === 'string' ? code : '';
};

/**
 * The caller decides where a press leads. Without a picture, `source` stays undefined and the
 * default avatar is the fallback.
 */
const CounselorAvatar = ({ picture, onPress }: { picture?: string; onPress: () => void }) => {
  const translate = useTranslate();
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  return (
    <TouchableOpacity
      accessibilityLabel={translate('meritBadges.counselorTitle')}
      accessibilityRole="button"
      onPress={onPress}
      style={styles.counselor}
    >
      <ImageLoad
        fallback={avatars.defaultParentLeader}
        source={picture ? { uri: picture } : undefined}
        style={[styles.avatar, isTablet && styles.largeAvatar]}
      />
      <AppText size="small">{capitalizeFirstLetter(translate('meritBadges.counselor'))}</AppText>
    </TouchableOpacity>
  );
};

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate, goBack } = useNavigate();
  const { screen, name: givenName } = useRouteParams('MeritBadgeDetails');
  const { badge, isStarted } = useAppSelector((state) => findBadge(state, id));
  const { counselorId } = badge;
  // Selecting the picture alone means that a change in the counselor's other details doesn't
  // render this screen again.
  const counselor = useAppSelector((state) => getCounselorDetails(state, counselorId, id).picture);
  // As long as the record hasn't been read, the badge may already be started.
  const isUnread = useAppSelector((state) => isRecordUnread('meritBadge', state));
  // There is one such slot for all badges, not one per badge. That is why the effect below clears
  // old errors on mount, and why a running start disables the buttons on whichever badge is open.
  const start = useAppSelector(({ meritBadges }) => meritBadges.startedState);
  const lostTickError = useAppSelector(({ meritBadges }) => meritBadges.lostTickError);
  const scoutId = useViewedScoutId();
  const dateOfBirth = useAppSelector(({ profiles }) => profiles[scoutId]?.profile?.dateOfBirth);
  // These positions are looked up by the user's own `personGuid`, while the date of birth above is
  // that of the viewed scout. The age check can thus combine data of two people.
  const positions = useAppSelector(({ person, user }) => person.positions[user.personGuid ?? '']?.positions);
  const [isTooOld, setIsTooOld] = useState(false);
  const [isResetting, setIsResetting] = useState(false);
  const online = useAppSelector(({ app }) => app.online);
  const [isWaiting, setIsWaiting] = useState(false);

  // A badge without a status counts as NOT_STARTED. On its own that doesn't prove that it wasn't
  // started, so the checks below combine it with `isUnread`.
  const { status = NOT_STARTED, requirements = NO_REQUIREMENTS, loading = false } = badge;
  // The name from the route fills in until the badge's own name is in the store.
  const name = badge.name ?? givenName ?? '';
  const isStarting = start?.loading === true;
  // The first code found wins: the badge's own error, then a lost tick, then a failed start. Just
  // one message is shown at a time.
  const code = getErrorCode(badge.error) || getErrorCode(lostTickError) || getErrorCode(start?.error);

  useEffect(() => {
    // Clear the errors of an earlier start or tick, because they may be about another badge.
    dispatch(clearStartEarningMeritBadgeError());
  }, [dispatch]);

  // A started badge is read for the scout, any other by badge id and name alone. Because
  // `isStarted` is a dependency, `read` switches to the scout's version once the badge is started.
  const read = useCallback(() => {
    void dispatch(isStarted ? getUserMeritBadgeRequirements(id, scoutId, name) : getMeritBadgeRequirements(id, name));
  }, [dispatch, id, isStarted, name, scoutId]);
  // The changes go out together with the requirements of the current render, so `requirements`
  // must stay a dependency; otherwise an outdated list would be sent along.
  const submit = useCallback(
    (changes: RequirementChanges) => dispatch(updateUserMeritBadgeRequirements(id, scoutId, requirements, changes)),
    [dispatch, id, requirements, scoutId],
  );
  // Wraps an action in a press handler. The action is replaced by the age message only if three
  // things hold: the feature flag is on, `holdsOtherPosition` is true and the date of birth is
  // past the limit. The current date is taken at the press, so a screen left open overnight still
  // checks against the right day.
  const ifYoungEnough = (act: () => void) => () => {
    const isChecked = isEnabled('advancements.requirements.ageCheckOnUpdate') && holdsOtherPosition(positions);
    if (isChecked && isPastAgeLimit(dateOfBirth, new Date())) setIsTooOld(true);
    else act();
  };
  const begin = async () => {
    // The offline notice waits for the outcome and appears only if it is truthy. `online` is the
    // value from the render in which the button was pressed, so a connection that changes during
    // the wait makes no difference.
    const isSafe = await dispatch(startEarningMeritBadge(id, scoutId, name));
    if (!online && isSafe) setIsWaiting(true);
  };
  const reset = () => {
    // Closes the question before the request begins, so that it can't be confirmed a second time
    // while the request runs.
    setIsResetting(false);
    void dispatch(unstartMeritBadge(id, name, scoutId));
  };
  // The comparison is strict, so `id` has to be a number; the conversion at the route takes care
  // of that. A badge without a row gets no button for files.
  const files = helpfulMeritBadgeFiles.find((row) => row.id === id);
  // Nothing is forced while the record is unread, because NOT_STARTED may then be just the
  // default. Afterwards a badge that isn't started gives DISABLED. The reset button uses this
  // value too: it appears only once the record is read and no status is forced, so it is absent
  // for NOT_STARTED.
  const forcedStatus = isUnread ? undefined : FORCED_STATUSES[status];

  return (
    <>
      <DetailsFrame
        advancement={{ ...badge, id, name }}
        blockedLabel={status === NOT_STARTED && !isUnread ? translate('requirements.status.NOT_STARTED') : ''}
        error={code ? translate(`meritBadges.error.${code}`) : ''}
        forcedRequirementStatus={forcedStatus}
        id="merit-badge-details"
        kindTitle={translate('myAdvancements.meritBadges.title')}
        leftAction={
          <GoBackBtn
            onPress={() => {
              if (screen) navigate(screen);
              goBack();
            }}
          />
        }
        loading={loading || isStarting}
        onSubmit={submit}
        read={read}
        renderHead={(approval) => (
          <AdvancementBanner
            advancement={{ ...badge, name }}
            category={badge.zenithRequired ? translate('meritBadges.zenithRequired') : undefined}
            id="merit-badge"
            image={meritBadgeImages[id]}
          >
            {counselorId == null ? null : (
              <Flag name={COUNSELOR_FLAG}>
                <CounselorAvatar onPress={() => navigate('Counselor', { counselorId, meritBadgeId: id })} picture={counselor} />
              </Flag>
            )}
            {files ? (
              <Flag name={FILES_FLAG}>
                <TvButton
                  label={translate('meritBadges.pdfLink')}
                  mode="outlined"
                  onPress={() => navigate('MeritBadgeHelpful', { title: name, meritBadgeFileName: files.file })}
                  size="small"
                />
              </Flag>
            ) : null}
            <View style={styles.actions}>
              {status === NOT_STARTED && !isUnread ? (
                <TvButton disabled={isStarting} label={translate('meritBadges.startEarning')} onPress={ifYoungEnough(() => void begin())} />
              ) : null}
              {approval}
              {forcedStatus || isUnread ? null : (
                <TvButton
                  disabled={isStarting || loading}
                  label={translate('meritBadges.unstart')}
                  mode="outlined"
                  // This deletes all ticks permanently, also those that others have just made, so always ask the user first.
                  onPress={ifYoungEnough(() => setIsResetting(true))}
                  size="small"
                />
              )}
            </View>
          </AdvancementBanner>
        )}
        title={translate('meritBadges.titleDetails')}
        type="meritBadge"
      />
      <Modal onClose={() => setIsWaiting(false)} type="saveOffline" visible={isWaiting} />
      <Modal onClose={() => setIsTooOld(false)} title={translate('requirements.ageOutMessage')} type="error" visible={isTooOld} />
      <Modal
        confirmLabel={capitalizeFirstLetter(translate('meritBadges.unstart'))}
        note={translate('meritBadges.unstartNote')}
        onClose={() => setIsResetting(false)}
        onPress={reset}
        title={translate('meritBadges.unstartQuestion', { name })}
        type="confirm"
        visible={isResetting}
      />
    </>
  );
};

/** One merit badge of the viewed scout, which they can start and work on, with its counselor. */
export const MeritBadgeDetails = () => {
  // The id is converted because `Details` compares it as a number. The `key` mounts `Details`
  // afresh when the id changes, so an open modal doesn't carry over to another badge, and the
  // effect that clears old errors runs again.
  const id = Number(useRouteParams('MeritBadgeDetails').id);
  return <Details id={id} key={id} />;
};

/**
 * Both flag paths are constants outside the component, so `Flag` gets the same array on each
 * render. They can stand below `Details` because they are read only when it renders, after the
 * module has loaded.
 */
const COUNSELOR_FLAG = ['advancements', 'meritBadges', 'counselor'] as const;
const FILES_FLAG = ['advancements', 'meritBadges', 'helpfulPDFs'] as const;

/**
 * Each avatar's radius is half its width, 25 of 50 and 50 of 100, which makes it round. Change
 * size and radius together.
 */
const styles = StyleSheet.create({
  counselor: { alignItems: 'center', gap: 4, minWidth: 64, padding: 4 },
  avatar: { width: 50, height: 50, borderRadius: 25 },
  largeAvatar: { width: 100, height: 100, borderRadius: 50 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, marginTop: 8 },
});
