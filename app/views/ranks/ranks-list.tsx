/*
 * Shows the viewed scout's ranks as rows on a scrollable screen. Ranks, next rank, loading and
 * error flags come from the store; the screen holds no state of its own and just dispatches thunks
 * that fill the store again. It loads after the screen has settled and whenever the scout changes,
 * while a pull or the retry button uses the forced thunks. The junior programme gets two panels,
 * split by what the next rank makes eligible, and other programmes get one. A tap on an open row
 * passes the rank's id to RankDetails.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { BadgeRow } from 'app/components/library/badge-row';
import { ErrorMessage } from 'app/components/library/error-message';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { getRankImage } from 'app/components/rank-image';
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES } from 'app/config/programs';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getNextRank, getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import { forceGetRanks, forceGetUserRanks, getRanks, getUserRanks } from 'app/state/ranks/thunks';
import { isWorkingRank } from 'app/state/ranks/transforms';
import type { UserRank } from 'app/state/ranks/types';
import { getRanksError, isLoadingRanks, isRankRecordUnread } from './ranks-status';
import { FENNICK, LANTERN_CREST, getRankToEarn } from './rank-choices';
import { useRankStatusText } from './rank-status-text';

/**
 * Compared with String(programId) below, so a programme id held as a number still matches.
 */
const JUNIOR_PROGRAM = PROGRAM_ID_BY_CODES[PROGRAM_CODES.SPRIG_TREVANA];

/** The rank of the scout's den, once they have started it. The last two ranks are open at the same time. */
const getEligibleIds = ({ id, status, progress }: Partial<UserRank>): number[] => {
  // The id is compared with undefined, not tested for truth, so an id of 0 would still count. An
  // empty result puts all ranks in the second panel, where rows can't be opened.
  if (id === undefined || !isWorkingRank({ status, progress })) return [];
  return id === FENNICK ? [FENNICK, LANTERN_CREST] : [id];
};

interface RankRowProps {
  rank: UserRank;
  isNext: boolean;
  /**
   * Left out for a rank that can't be opened; the row then has no link arrow either.
   */
  onPress?: () => void;
}

const RankRow = ({ rank, isNext, onPress }: RankRowProps) => {
  const translate = useTranslate();
  const { nightMode, STATUS_COLORS } = useAppTheme();
  const describe = useRankStatusText();
  // An unread record gives null and an empty label instead of numbers, so the row doesn't present
  // 0% as the scout's real progress. Otherwise a progress of 66.6 is shown as 67, and an approval
  // or completion date takes precedence over the word for "next".
  const isUnread = useAppSelector(isRankRecordUnread);
  return (
    <BadgeRow
      image={getRankImage(rank.id, nightMode)}
      imageSize={48}
      imageUrl={rank.imageUrl200 as string | undefined}
      name={rank.name}
      onPress={onPress}
      progress={isUnread ? null : Math.round(rank.progress)}
      progressColor={STATUS_COLORS[rank.status]}
      showLinkArrowIcon={Boolean(onPress)}
      subLabel={isUnread ? '' : describe(rank, isNext ? translate('global.next') : '')}
    />
  );
};

/** All ranks of the viewed programme: the earned ones, the next one and its progress. */
export const RanksList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const scoutId = useViewedScoutId();
  const programId = useAppSelector(({ user }) => user.program?.id);
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const nextRank = useAppSelector(getNextRank);
  // Its id decides which row is labelled as next. Eligibility further down is worked out from
  // nextRank instead, so the two can point to different ranks.
  const toEarn = getRankToEarn(ranks, nextRank);
  const loading = useAppSelector(isLoadingRanks);
  const hasError = Boolean(useAppSelector(getRanksError));
  const isUnread = useAppSelector(isRankRecordUnread);

  // The arrow has no braces, so whatever whenSettled returns goes to React as the effect's
  // cleanup. With braces and no return, that would be lost.
  useEffect(
    () =>
      whenSettled(() => {
        void dispatch(getUserRanks(scoutId));
        void dispatch(getRanks());
      }),
    [dispatch, scoutId],
  );

  // Shared by the pull gesture and the unread notice. It fetches both the scout's ranks and the
  // rank definitions, because the loading and error flags cover both lists.
  const refresh = () => {
    void dispatch(forceGetUserRanks(scoutId));
    void dispatch(forceGetRanks());
  };

  // A plain function, not a component: defined inside the render, a component would be a new type
  // each time and its rows would remount. An empty list still shows the panel with its title.
  const renderPanel = (titleKey: TextKey, shown: readonly UserRank[], isOpen = true) => (
    <Panel title={translate(titleKey)}>
      {shown.length > 0
        ? shown.map((rank) => (
            <View key={rank.id}>
              <RankRow
                isNext={rank.id === toEarn.id}
                onPress={isOpen ? () => navigate('RankDetails', { id: rank.id }) : undefined}
                rank={rank}
              />
            </View>
          ))
        : null}
    </Panel>
  );

  // Both panels filter with the same test, so a rank lands in exactly one of them. If the next
  // rank is FENNICK and is being worked on, the first panel holds FENNICK and LANTERN_CREST and
  // the second holds the rest.
  const eligibleIds = getEligibleIds(nextRank);
  const isEligible = ({ id }: UserRank): boolean => eligibleIds.includes(id);
  return (
    <Layout id="ranks-list" isScoutScreen leftAction={<GoBackBtn />} title={translate('ranks.title')}>
      {isUnread && !loading ? (
        <View style={styles.unread}>
          <UnreadNotice of="record" onRetry={refresh} />
        </View>
      ) : null}
      <ErrorMessage inline message={hasError && !isUnread ? translate('ranks.error.getRanksFailed') : ''} />
      <ScrollViewRefresh onRefresh={refresh} refreshing={loading} showsEveryLoad>
        {String(programId) === JUNIOR_PROGRAM ? (
          <>
            {renderPanel('ranks.eligibleRanks', ranks.filter(isEligible))}
            {renderPanel(
              'ranks.ineligibleRanks',
              ranks.filter((rank) => !isEligible(rank)),
              false,
            )}
          </>
        ) : (
          renderPanel('ranks.listTitle', ranks)
        )}
      </ScrollViewRefresh>
    </Layout>
  );
};

const styles = StyleSheet.create({ unread: { marginHorizontal: 16, marginTop: 16 } });
