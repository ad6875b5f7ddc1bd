/*
 * Shows one rank of the current program and lets the user step through the others. The route gives
 * the rank to start with, and a local selection then follows the arrows. The selected id is looked
 * up in the program's list for the carousel, its neighbours and the note, and again in the store
 * for the detailed record with its requirements. DetailsFrame receives that record together with
 * callbacks for reading, submitting and approving, which dispatch thunks for the viewed scout; the
 * results come back through the selectors.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorMessage } from 'app/components/library/error-message';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { isRecordAwaited } from 'app/state/advancements/panel-helpers';
import { isMosselTrevana } from 'app/state/advancements/program-rules';
import { DISABLED } from 'app/state/advancements/status';
import type { RequirementChanges } from 'app/state/advancements/types';
import { errorCode } from 'app/services/http-errors';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserRankById } from 'app/state/ranks/rank-details';
import { getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import {
  ensureRankOnRecord,
  getRankRequirements,
  getUserRankRequirements,
  updateRankOffline,
  updateUserRankRequirements,
} from 'app/state/ranks/thunks';
import type { RankEntry, UserRank } from 'app/state/ranks/types';
import { programSelector } from 'app/state/user/selectors';
import { denColorKey } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';
import { DetailsFrame } from '../advancement/details-frame';
import { useChange } from '../advancement/use-change';
import { getDisabledRequirements } from './disabled-requirements';
import { findShownRank } from './rank-choices';
import { RankCarousel } from './rank-carousel';
import { getForcedRequirementStatus, getOwnRanksList, isLoadingRanks } from './ranks-status';

/**
 * Stands in while the list is empty. As a single shared object it keeps the same identity between
 * renders.
 */
const NO_RANK: Partial<UserRank> = {};

const useRankNote = (ranks: readonly UserRank[], place: number): string => {
  const translate = useTranslate();
  const rank = ranks[place];
  // This reason comes first: a rank outside the den shows it even if the previous rank is missing
  // too.
  if (rank?.rankNotInDen) return translate('ranks.rankNotInDen');
  // A missing rank also ends here, so the line below can rely on having one.
  if (!rank?.previousRankRequired || rank.previousRankEarned) return '';
  // The previous rank is simply the neighbour in the list, so the order of the list matters: at
  // place 2 the text names ranks[1]. At place 0 there is no neighbour and the name stays blank.
  return translate('ranks.requiredPreviousRankNotEarned', { rank: rank.name, prevRank: ranks[place - 1]?.name ?? '' });
};

/** Reads a rank's requirements: the scout's own if the rank is on their record, otherwise those of the catalogue. */
const useReadRank = (rankId: number | undefined, isOnRecord: boolean) => {
  const dispatch = useAppDispatch();
  const scoutId = useViewedScoutId();
  const programId = useAppSelector(programSelector).id;
  // The function changes only with the rank, program, scout or source, so code that depends on its
  // identity isn't triggered by every render.
  const read = useCallback(() => {
    // Without any ranks there is no id to ask for.
    if (rankId === undefined) return;
    void dispatch(isOnRecord ? getUserRankRequirements(scoutId, rankId, programId) : getRankRequirements(rankId, programId));
  }, [dispatch, isOnRecord, programId, rankId, scoutId]);

  // After a visit to a required adventure or badge, more requirements may be complete than before.
  const isFocused = useIsFocused();
  // Losing focus is a change as well, so the callback checks the direction and reads only on the
  // way back.
  useChange(isFocused, () => {
    if (isFocused) read();
  });
  return read;
};

/** One rank with its requirements, and arrows to the previous and next rank. */
export const RankDetails = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const startInRankId = useRouteParams('RankDetails').id;
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const program = useAppSelector(programSelector);
  const scoutId = useViewedScoutId();
  const loading = useAppSelector(isLoadingRanks);
  const updating = useAppSelector((state) => getOwnRanksList(state).updating || state.ranks.all.updating) ?? false;
  // A flag that was never set counts as not loaded.
  const isLoadedFromRecord = useAppSelector((state) => getOwnRanksList(state).ranksLoadedFromRecord === true);
  const isAwaited = useAppSelector((state) => isRecordAwaited('rank', state));
  const { nightMode, RANK_COLORS, RANK_FONT_COLORS } = useAppTheme(true);

  // Keep the id instead of the position, because the list may arrive or change while the screen is open.
  const [selection, setSelection] = useState({ startInRankId, rankId: startInRankId });
  // Setting state while rendering makes React render again at once, before the old rank is drawn.
  // Someone who opened rank 3, moved to 5 and then follows a link to 8 sees 8. The stored start id
  // then equals the route's, which ends the repetition.
  if (selection.startInRankId !== startInRankId) setSelection({ startInRankId, rankId: startInRankId });

  // Accepts an id as text too, and gives 0 if the list doesn't contain it, so place is never
  // negative.
  const place = findShownRank(ranks, selection.rankId);
  const shown = ranks[place] ?? NO_RANK;
  // At either end of the list the neighbour is undefined, and that hides the arrow.
  const [previous, next] = [ranks[place - 1], ranks[place + 1]];
  const select = (target?: UserRank) => {
    // Keeps the route's start id in the selection; with any other value the check above would undo
    // the step at the next render.
    if (target) setSelection({ startInRankId, rankId: target.id });
  };

  // The entry from the list feeds the carousel, while this record feeds the frame with
  // requirements, dates, footer and errors.
  const rank = useAppSelector((state) => getUserRankById(state, shown.id));
  const { id, status } = rank;
  const worksAhead = isMosselTrevana(program.code);
  // A blocked rank is read from the catalogue even if it is on the scout's record, except in
  // programs where scouts work ahead.
  const read = useReadRank(id, rank.isInYouthRecord === true && (status !== DISABLED || worksAhead));
  // Always sends the record of the latest render, because rank is among the dependencies.
  const submit = useCallback(
    (changes: RequirementChanges) => dispatch(updateUserRankRequirements(scoutId, rank as RankEntry, program.id, changes)),
    [dispatch, program.id, rank, scoutId],
  );

  const rankNote = useRankNote(ranks, place);
  const disabledRequirements = useMemo(() => getDisabledRequirements(ranks), [ranks]);
  // Other programs have no den colour, and the carousel then uses its own background.
  const denColor = program.code === PROGRAM_CODES.SPRIG_TREVANA ? RANK_COLORS[denColorKey(shown.name)] : undefined;
  // Starts from the den's font colour, or from the den colour itself if there is none, and adapts
  // it to be readable on the den colour. Without a den colour it stays undefined.
  const denTextColor = denColor && readableColor(RANK_FONT_COLORS[denColorKey(shown.name)] ?? denColor, denColor);

  // In the advancement object, id, modalLoading and dateCompleted must follow the spread, or the
  // record's own values would replace them. While the record is awaited, neither the notice nor a
  // forced status appears, because a record that is still on its way is no failure.
  return (
    <DetailsFrame
      advancement={{
        ...rank,
        id: id ?? Number(startInRankId),
        modalLoading: updating,
        // Lists of ranks only contain the date when a rank was earned. Without it, approving would date the rank today.
        dateCompleted: rank.dateCompleted || rank.dateEarned,
      }}
      disabledRequirements={disabledRequirements}
      error={rank.error ? translate(`ranks.error.${String(errorCode(rank.error))}`) : ''}
      footer={rank.footer}
      forcedRequirementStatus={isAwaited ? '' : getForcedRequirementStatus(status, isLoadedFromRecord, worksAhead)}
      hasBookmark={false}
      headerBackgroundColor={denColor}
      headerTextColor={denTextColor}
      id="rank-details"
      kindTitle={translate('ranks.detailsTitle')}
      loading={loading}
      notice={
        <ErrorMessage inline message={!isLoadedFromRecord && !loading && !isAwaited ? translate('ranks.error.notLoadedFromRecord') : ''} />
      }
      onBeforeApproval={() => dispatch(ensureRankOnRecord(scoutId, rank as RankEntry, program.id))}
      onOfflineNoticeRead={() => id !== undefined && dispatch(updateRankOffline(id, scoutId, program.id))}
      onSubmit={submit}
      read={read}
      renderHead={(approval) => (
        <>
          <RankCarousel
            hideNextBtn={!next}
            hidePrevBtn={!previous}
            nightMode={nightMode}
            onNext={() => select(next)}
            onPrevious={() => select(previous)}
            program={program}
            rank={shown}
            rankNote={rankNote}
            tint={denColor}
          />
          {approval ? <View style={styles.approval}>{approval}</View> : null}
        </>
      )}
      title={translate('ranks.detailsTitle')}
      type="rank"
    >
      {id === undefined ? <View /> : undefined}
    </DetailsFrame>
  );
};

const styles = StyleSheet.create({ approval: { alignItems: 'center', marginTop: 4 } });
