import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ErrorMessage } from 'app/components/library/error-message';
import { generalPlainImages } from 'app/components/library/general-images';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { isRecordAwaited } from 'app/state/advancements/panel-helpers';
import { NOT_STARTED } from 'app/state/advancements/status';
import { useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import type { UserRank } from 'app/state/ranks/types';
import { programSelector } from 'app/state/user/selectors';
import { denColorKey } from 'app/utils/theme/get-app-theme';
import { TvButton } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { getDisabledRequirements } from './disabled-requirements';
import { findShownRank } from './rank-choices';
import { RankCarousel } from './rank-carousel';
import { RankRequirements } from './rank-requirements';
import { getOwnRanksList, isLoadingRanks } from './ranks-status';

const NO_RANK: Partial<UserRank> = {};

const useRankNote = (ranks: readonly UserRank[], place: number): string => {
  const translate = useTranslate();
  const rank = ranks[place];
  if (rank?.rankNotInDen) return translate('ranks.rankNotInDen');
  if (!rank?.previousRankRequired || rank.previousRankEarned) return '';
  return translate('ranks.requiredPreviousRankNotEarned', { rank: rank.name, prevRank: ranks[place - 1]?.name ?? '' });
};

/** One rank, its requirements, and the way to the ranks beside it. */
export const RankDetails = () => {
  const translate = useTranslate();
  const startInRankId = useRouteParams('RankDetails').id;
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const program = useAppSelector(programSelector);
  const loading = useAppSelector(isLoadingRanks);
  const isLoadedFromRecord = useAppSelector((state) => getOwnRanksList(state).ranksLoadedFromRecord === true);
  const isAwaited = useAppSelector((state) => isRecordAwaited('rank', state));
  const isYouthLeader = useAppSelector(({ user }) => user.viewYouthAsLeader) ?? false;
  const { nightMode, RANK_COLORS, RANK_FONT_COLORS } = useAppTheme(true);
  const [approvalModalVisible, setApprovalModalVisible] = useState(false);

  // The id is kept, not the place: the list may arrive or change while the screen is open.
  const [selection, setSelection] = useState({ startInRankId, rankId: startInRankId });
  if (selection.startInRankId !== startInRankId) setSelection({ startInRankId, rankId: startInRankId });

  const place = findShownRank(ranks, selection.rankId);
  const rank = ranks[place] ?? NO_RANK;
  const [previous, next] = [ranks[place - 1], ranks[place + 1]];
  const select = (target?: UserRank) => {
    if (target) setSelection({ startInRankId, rankId: target.id });
  };

  const rankNote = useRankNote(ranks, place);
  const disabledRequirements = useMemo(() => getDisabledRequirements(ranks), [ranks]);
  const denColor = program.code === PROGRAM_CODES.SPRIG_TREVANA ? RANK_COLORS[denColorKey(rank.name)] : undefined;
  const denTextColor =
    denColor && readableColor(RANK_FONT_COLORS[denColorKey(rank.name)] ?? denColor, denColor);
  const toggleApprovalModal = () => setApprovalModalVisible((isVisible) => !isVisible);

  const banner = (
    <>
      <RankCarousel
        hideNextBtn={!next}
        hidePrevBtn={!previous}
        nightMode={nightMode}
        onNext={() => select(next)}
        onPrevious={() => select(previous)}
        program={program}
        rank={rank}
        rankNote={rankNote}
        tint={denColor}
      />
      {isYouthLeader && rank.id !== undefined && rank.status !== NOT_STARTED ? (
        <TvButton label={translate('myAdvancements.updateStatus')} onPress={toggleApprovalModal} style={styles.button} />
      ) : null}
    </>
  );

  return (
    <Layout
      backgroundSource={generalPlainImages.texture}
      headerBackgroundColor={denColor}
      headerTextColor={denTextColor}
      id="rank-details"
      isScoutScreen
      leftAction={<GoBackBtn color={denTextColor} />}
      title={translate('ranks.detailsTitle')}
    >
      <ErrorMessage message={!isLoadedFromRecord && !loading && !isAwaited ? translate('ranks.error.notLoadedFromRecord') : ''} />
      {rank.id === undefined ? (
        banner
      ) : (
        <RankRequirements
          approvalModalVisible={approvalModalVisible}
          disabledRequirements={disabledRequirements}
          program={program}
          rankId={rank.id}
          toggleApprovalModal={toggleApprovalModal}
        >
          {banner}
        </RankRequirements>
      )}
    </Layout>
  );
};

const styles = StyleSheet.create({ button: { alignSelf: 'center', marginTop: 12 } });
