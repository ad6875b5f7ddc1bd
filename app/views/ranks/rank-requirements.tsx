/*
 * Lists the requirements of one rank below whatever the parent passes as children, and handles
 * reading, submitting and approving them. Requests go out when the screen gains focus, when the
 * rank or the scout's record changes, when the connection returns and when the user pulls to
 * refresh. The answers arrive through the store, and from them one status is worked out that may
 * override that of every requirement. The parent owns the visibility of the approval dialog, while
 * the saving and offline dialogs follow the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import type { ScrollView } from 'react-native';
import { ApproveAdvancement } from 'app/components/advancement/approve-advancement';
import { RequirementsList } from 'app/components/advancement/requirements-list';
import { Modal } from 'app/components/frame/modal';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { useNavigate } from 'app/services/navigation-ref';
import { isRecordAwaited } from 'app/state/advancements/panel-helpers';
import { isMosselTrevana } from 'app/state/advancements/program-rules';
import { APPROVED, AWARDED, DISABLED, EARNED, isAboveStatus } from 'app/state/advancements/status';
import type { AdvancementStatus, RequirementChanges } from 'app/state/advancements/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getUserRankById } from 'app/state/ranks/rank-details';
import {
  ensureRankOnRecord,
  forceGetUserRanks,
  getRankRequirements,
  getUserRankRequirements,
  updateRankOffline,
  updateUserRankRequirements,
} from 'app/state/ranks/thunks';
import type { RankEntry } from 'app/state/ranks/types';
import type { UserProgram } from 'app/state/user/types';
import { toDate } from 'app/utils/dates';
import { RefusalAlert } from '../advancement/refusal-alert';
import { useChange } from '../advancement/use-change';
import type { DisabledRequirement } from './disabled-requirements';
import { getOwnRanksList, isLoadingRanks, isRankRecordUnread } from './ranks-status';

interface RankRequirementsProps {
  rankId: number;
  program: UserProgram;
  disabledRequirements: DisabledRequirement[];
  /**
   * Owned by the parent; this component only asks for a change through toggleApprovalModal.
   */
  approvalModalVisible: boolean;
  toggleApprovalModal: () => void;
  /** What stands above the requirements and scrolls with them. */
  children?: ReactNode;
}

/** One status for every requirement: an approved rank is settled, a blocked one or one that could not be read can't be worked on. */
const getForcedRequirementStatus = (
  status: AdvancementStatus | undefined,
  isLoadedFromRecord: boolean,
  programCode?: string,
): AdvancementStatus | '' => {
  // Checked first, so a settled rank keeps its status even if the scout's list could not be
  // loaded. EARNED itself is not above EARNED and goes on to the rule below, where a blank result
  // leaves each requirement its own status.
  if (status && isAboveStatus(status, EARNED)) return status;
  // Mossel scouts work ahead: a blocked rank shows what they have done, and takes more.
  return isLoadedFromRecord && (status !== DISABLED || isMosselTrevana(programCode)) ? '' : DISABLED;
};

/**
 * Gives the last part of a translation key: an Error with the message "timeout" gives "timeout",
 * and a plain 404 gives "404". The null check is needed because typeof null is also "object".
 */
const errorCodeOf = (error: unknown): string =>
  typeof error === 'object' && error !== null && 'message' in error ? String(error.message) : String(error);

export const RankRequirements = ({
  rankId,
  program,
  disabledRequirements,
  approvalModalVisible,
  toggleApprovalModal,
  children,
}: RankRequirementsProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigate();
  const scrollView = useRef<ScrollView>(null);
  // Changes with each answer from the server, and with it the functions below that close over it.
  const rank = useAppSelector((state) => getUserRankById(state, rankId));
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const youthName = useAppSelector(({ profiles }) => profiles[userId]?.profile?.fullName);
  const isLoadedFromRecord = useAppSelector((state) => getOwnRanksList(state).ranksLoadedFromRecord === true);
  const isAwaited = useAppSelector((state) => isRecordAwaited('rank', state));
  const isUnread = useAppSelector(isRankRecordUnread);
  const loading = useAppSelector(isLoadingRanks);
  const updating = useAppSelector((state) => getOwnRanksList(state).updating || state.ranks.all.updating) ?? false;
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  const online = useAppSelector(({ app }) => app.online);
  const { status } = rank;
  const programId = program.id;
  // Lists of ranks tell only the day on which one was earned. Without it, approving would date the rank today.
  const completedOn = rank.dateCompleted || rank.dateEarned;

  // Created anew on every render, so it sees the current rank, status and loading state. Code that
  // runs later must therefore reach it through latestFetch.
  const fetchRequirements = () => {
    // Decides between the scout's own requirements and the catalogue's. For example, a DISABLED
    // rank on the record is read from the catalogue, unless the program lets scouts work ahead.
    const isOnRecord = rank.isInYouthRecord === true && (status !== DISABLED || isMosselTrevana(program.code));
    // Opened from a notification, the screen may come before the scout's list.
    if (isUnread && !loading) void dispatch(forceGetUserRanks(userId));
    // The promise is dropped on purpose: the component reads the outcome from the store instead of
    // waiting here.
    void dispatch(isOnRecord ? getUserRankRequirements(userId, rankId, programId) : getRankRequirements(rankId, programId));
  };
  const refresh = () => {
    fetchRequirements();
    // Only the list tells what somebody else has begun, and the day of an approval.
    void dispatch(forceGetUserRanks(userId));
  };
  // Runs when the connection changes in either direction, but only its return leads to a request.
  useChange(online, () => {
    if (online) fetchRequirements();
  });
  // The focus effect must not depend on fetchRequirements, which differs on every render and would
  // cause endless requests. This ref lets it call the newest one anyway.
  const latestFetch = useRef(fetchRequirements);
  // Without a dependency list this runs after every render. It has to stand before the focus
  // effect, because effects run in their order of declaration and the ref must be up to date by
  // then.
  useEffect(() => {
    latestFetch.current = fetchRequirements;
  });

  // The component stays mounted when another rank is chosen, so without this the new rank would
  // open at the old scroll position.
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [rankId]);
  useFocusEffect(
    useCallback(() => {
      // The returned value becomes the cleanup, which runs when the screen loses focus or before
      // the next run. The ref is read inside the inner function, so a delayed call still uses the
      // latest render.
      return whenSettled(() => latestFetch.current());
      // Once the scout's record has arrived, his own requirements take the place of the catalogue's. Back from an
      // adventure or badge that a requirement asks for, they may count more than before.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, [rankId, userId, isLoadedFromRecord, rank.isInYouthRecord]),
  );

  const submit = useCallback(
    (changes: RequirementChanges) =>
      dispatch(updateUserRankRequirements(userId, rank as RankEntry, programId, changes)),
    [dispatch, programId, rank, userId],
  );
  // Runs before an approval is saved, so that the rank exists on the scout's record by then. The
  // result is returned so that the dialog can wait for it.
  const addToRecord = () => dispatch(ensureRankOnRecord(userId, rank as RankEntry, programId));
  // Closes the dialog without waiting for the list, which is read again for the new status and
  // date.
  const finishApproval = () => {
    toggleApprovalModal();
    void dispatch(forceGetUserRanks(userId));
  };

  // The key on the approval dialog gives each rank a fresh one, so that a date or choice entered
  // for one rank can't carry over to the next. Its date uses only the first ten characters:
  // "2024-03-09T00:00:00" becomes "2024-03-09", without the time. The offline dialog waits until
  // no update is running.
  return (
    <>
      <RefusalAlert message={rank.error ? translate(`ranks.error.${errorCodeOf(rank.error)}`) : ''} />
      <ScrollViewRefresh onRefresh={refresh} refProp={scrollView} refreshing={loading}>
        {children}
        <RequirementsList
          advancementType="rank"
          disabledRequirements={disabledRequirements}
          footer={rank.footer}
          forcedRequirementStatus={isAwaited ? '' : getForcedRequirementStatus(status, isLoadedFromRecord, program.code)}
          isTablet={isTablet}
          loading={loading}
          navigation={navigation}
          onRequirementChange={submit}
          onRetry={fetchRequirements}
          parentAdvancement={rank as RankEntry}
          requirements={rank.requirements}
        />
      </ScrollViewRefresh>
      {online ? (
        <Modal title={translate('ranks.submittingRequirements')} type="save" visible={updating} />
      ) : (
        <Modal
          onClose={() => dispatch(updateRankOffline(rankId, userId, programId))}
          type="saveOffline"
          visible={rank.updateOffline === true && !updating}
        />
      )}
      <ApproveAdvancement
        advancementId={rankId}
        advancementName={rank.name ?? ''}
        advancementType="rank"
        approved={status !== undefined && isAboveStatus(status, APPROVED)}
        awarded={status === AWARDED}
        completionDate={completedOn ? toDate(completedOn.slice(0, 10)) : null}
        key={rankId}
        onBeforeSave={addToRecord}
        onClose={toggleApprovalModal}
        onSuccess={finishApproval}
        visible={approvalModalVisible}
        youthName={youthName ?? ''}
        youthUserId={userId}
      />
    </>
  );
};
