/*
 * Shows one award or palm and submits changes to its requirements. The award is looked up in the
 * store by its id, its requirements are linked with other advancements, and the shared frame
 * receives the result along with callbacks for reading and submitting. Awards in hardcodedMap take
 * another path: a helper supplies their requirements, the linked parent award is read in their
 * place, and a submission sets the status of the award instead of its requirements.
 */
import { useCallback, useMemo } from 'react';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { awardImages } from 'app/components/pictures/awards';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { getAdventures } from 'app/state/adventures/selectors';
import { getLinkedAdvancement } from 'app/state/advancements/requirement-trees';
import { getRequirementHardcoded, hardcodedMap } from 'app/state/advancements/shooting-sports-links';
import { DISABLED, LEADER_APPROVED, NOT_STARTED } from 'app/state/advancements/status';
import type { AdvancementEntry, RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { getAwards } from 'app/state/awards/selectors';
import { getAwardRequirements, getUserAwardRequirements, setUserAwardRequirements, setUserAwardStatus } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getMeritBadges } from 'app/state/merit-badges/selectors';
import { getViewedOrganizationGuid } from 'app/state/user/selectors';
import { DetailsFrame } from '../advancement/details-frame';
import { forcedStatuses } from '../advancement/forced-statuses';
import { useChange } from '../advancement/use-change';

const NO_AWARD: Partial<AdvancementEntry> = {};
/**
 * One shared array keeps its identity. A new [] would appear whenever the awards in the store
 * change, and would recompute the linked requirements and the submit callback for nothing.
 */
const NO_REQUIREMENTS: RequirementNode[] = [];
/** The newer version of this award has another id. Scouts who have started this one continue with it. */
const OLD_VERSION = 19;

const FORCED_STATUSES = forcedStatuses(LEADER_APPROVED);

interface DialogError {
  modalError: true;
  errorCode: 'blockUndoCompletion';
  awardName: string;
  reqName: string;
}

/**
 * The error in the store can also be a plain string code. For a string, null or undefined the
 * optional access gives undefined, so the guard answers false without throwing.
 */
const isDialogError = (error: unknown): error is DialogError => (error as Partial<DialogError> | null | undefined)?.modalError === true;

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  // Palms share this screen. The flag only switches texts and removes the bookmark.
  const isPalm = useRouteParams('AwardDetails').screenName === 'palms';
  const awards = useAppSelector(getAwards);
  const meritBadges = useAppSelector(getMeritBadges);
  const adventures = useAppSelector(getAdventures);
  const scoutId = useViewedScoutId();
  const online = useAppSelector(({ app }) => app.online);
  const organizationGuid = useAppSelector(getViewedOrganizationGuid);

  const { award, parent, shown, loading } = useMemo(() => {
    // The copy matters because the status check below writes to the entry, which must not change
    // the object in the store. An id without an award gives an empty entry.
    const entry = { ...(awards[id] ?? NO_AWARD) };
    // Before an award is started, the requirements of the catalogue are enough.
    if (entry.status === NOT_STARTED) entry.requirementsState = 'fresh';
    if (!hardcodedMap[id]) {
      return { award: entry, parent: undefined, shown: entry.requirements ?? NO_REQUIREMENTS, loading: entry.loading };
    }
    // These awards have no requirements of their own. The award that they belong to determines whether they can be started.
    const fixed = getRequirementHardcoded(entry, id, awards);
    // The state is fresh whatever the status, as the requirements come from the helper and not
    // from a read of this award.
    return {
      award: { ...entry, requirementsState: 'fresh' as const },
      parent: fixed.selectAwardLinked,
      shown: fixed.requirements,
      loading: fixed.loading,
    };
  }, [awards, id]);
  // The links are resolved against all three collections, so a change in any of them recomputes
  // the list. Submitting still uses the list from before this step.
  const requirements = useMemo(
    () => getLinkedAdvancement({ awards, meritBadges, adventures }, shown),
    [adventures, awards, meritBadges, shown],
  );

  const { userAwardId, status = NOT_STARTED, name = '', error } = award;
  // Reading follows the parent if there is one. Suppose award 7 belongs to award 12: the read then
  // asks for 12, while submit and the error texts keep using 7.
  const target = parent ?? award;
  const { id: targetId = id, userAwardId: targetRecord, name: targetName, status: targetStatus } = target;
  // The scout's record is read only if the target has a record id and has been started; otherwise
  // the general requirements are read. The dependencies are single fields, so other changes to the
  // award do not produce a new callback.
  const read = useCallback(() => {
    const isOnRecord = Boolean(targetRecord) && targetStatus !== NOT_STARTED;
    void dispatch(
      isOnRecord && targetRecord
        ? getUserAwardRequirements(targetId, targetRecord, targetName, scoutId)
        : getAwardRequirements(targetId, targetName),
    );
  }, [dispatch, targetId, targetName, targetRecord, targetStatus, scoutId]);

  const submit = useCallback(
    (changes: RequirementChanges) => {
      if (!hardcodedMap[id]) return dispatch(setUserAwardRequirements(id, userAwardId, scoutId, shown, changes));
      // Only the first change counts here, and its dateEarned becomes the date for the status of
      // the whole award. Without any change the date is undefined.
      const [change] = Object.values(changes);
      return dispatch(setUserAwardStatus(id, userAwardId, scoutId, change?.dateEarned, organizationGuid));
    },
    [dispatch, id, organizationGuid, shown, userAwardId, scoutId],
  );

  // Errors of the dialog kind open a modal when they arrive. String codes are left to
  // describeError, so one error is not reported in both places.
  useChange(error, () => {
    if (!isDialogError(error)) return;
    const { errorCode, awardName, reqName } = error;
    openModal('StateDialog', {
      variant: 'error',
      message: translate(`awards.error.${errorCode}`, { awardName, reqName }),
      actionLabel: translate('global.ok'),
    });
  });

  // The text for the old version takes precedence over any error and shows even when there is
  // none.
  const describeError = (): string => {
    if (id === OLD_VERSION) return translate('awards.error.oldVersion', { name });
    return typeof error === 'string' && error ? translate(`${isPalm ? 'palms' : 'awards'}.error.${error}`) : '';
  };
  // An award that already has a record stays editable offline. Without a record and without a
  // connection, the requirements are disabled, as they are for a disabled award.
  const isBlocked = award.disabled === true || (!userAwardId && !online);
  // The frame prefers dateCompleted and falls back to dateEarned, whereas the banner is given
  // dateEarned in either case.
  return (
    <DetailsFrame
      // Lists of awards only contain the date when an award was earned. Without it, approving would date the award today.
      advancement={{ ...award, id, requirements, dateCompleted: award.dateCompleted || award.dateEarned }}
      error={describeError()}
      forcedRequirementStatus={isBlocked ? DISABLED : FORCED_STATUSES[status]}
      hasBookmark={!isPalm}
      id="award-details"
      kindTitle={translate('myAdvancements.awards.title')}
      loading={loading}
      onSubmit={submit}
      read={read}
      renderHead={(approval) => (
        <AdvancementBanner
          advancement={{ ...award, dateCompleted: award.dateEarned }}
          category={award.isRetired ? translate('myAdvancements.awards.isRetired') : undefined}
          id="award"
          image={awardImages[id]}
        >
          {approval}
        </AdvancementBanner>
      )}
      title={translate(isPalm ? 'palms.sceneTitle' : 'awards.sceneTitle')}
      type="award"
    />
  );
};

/** One award or palm of the viewed scout. */
export const AwardDetails = () => {
  // The awards are looked up by a numeric id, so a string from the route is converted first. Text
  // that is no number becomes NaN and finds no award.
  const id = Number(useRouteParams('AwardDetails').id);
  // The key mounts a new instance for another id, so state held below, such as the last error
  // seen, does not carry over to the next award.
  return <Details id={id} key={id} />;
};
