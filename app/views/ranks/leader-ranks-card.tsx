/*
 * Shows up to three of a youth's ranks side by side in a card, with links to each rank and to the
 * full list. The ranks and their loading state come from the store, and getLeaderColumns decides
 * which rank goes where. If the record has never been read, a notice replaces the columns.
 */
import { Image, TouchableOpacity, View } from 'react-native';
import { LeaderCard } from 'app/components/advancement/leader-card';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { leaderCardStyles } from 'app/components/advancement/leader-card-styles';
import { getRankImage } from 'app/components/rank-image';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import { forceGetUserRanks } from 'app/state/ranks/thunks';
import { TvSubtitle, TvText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { getLeaderColumns } from './rank-choices';
import type { Column } from './rank-choices';
import { getOwnRanksList, getRanksError, isLoadingRanks, isRankRecordUnread } from './ranks-status';

/**
 * One rank with its picture, name and label. Without a rank, the label and the picture for no rank
 * remain, but the button is disabled because there are no details to open.
 */
const RankColumn = ({ rank, labelKey, size }: Column & { size: number }) => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const label = capitalizeFirstLetter(translate(labelKey));
  return (
    <TouchableOpacity
      accessibilityLabel={[rank?.name, label].filter(Boolean).join(', ')}
      accessibilityRole="button"
      disabled={!rank}
      onPress={() => navigate('RankDetails', { id: rank?.id })}
      style={leaderCardStyles.rankWrapper}
    >
      <Image resizeMode="contain" source={getRankImage(rank?.id)} style={[leaderCardStyles.sideRankImg, { width: size, height: size }]} />
      <TvText style={leaderCardStyles.rankName}>{rank?.name ?? ''}</TvText>
      <TvSubtitle style={leaderCardStyles.rankLabel}>{label}</TvSubtitle>
    </TouchableOpacity>
  );
};

/** A leader's short view of a youth's ranks. */
export const Ranks = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const scoutId = useViewedScoutId();
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const loading = useAppSelector(isLoadingRanks);
  const hasError = Boolean(useAppSelector(getRanksError));
  const isUnread = useAppSelector(isRankRecordUnread);
  // Handed to the card with the retry action, so it belongs to the ranks still on show after a
  // failed refresh.
  const fetchDate = useAppSelector((state) => getOwnRanksList(state).fetchDate);
  const [left, centre, right] = getLeaderColumns(ranks);
  const refresh = () => void dispatch(forceGetUserRanks(scoutId));
  // A side without a rank becomes an empty box with the column's style, which keeps its place in
  // the row. The centre is drawn in either case, so the card isn't blank for a youth without
  // ranks.
  const renderSide = (column: Column) =>
    column.rank ? <RankColumn {...column} size={48} /> : <View style={leaderCardStyles.rankWrapper} />;
  // Only one way to retry is offered at a time. The card's own is for an error while older ranks
  // can still be shown; an unread record has it in the notice instead. While an unread record
  // loads, the notice is held back, as it would report a failure too early.
  return (
    <LeaderCard
      loading={loading}
      onViewAll={() => navigate('RanksList')}
      retry={hasError && !isUnread && { date: fetchDate, onPress: refresh }}
      title={translate('advancements.ranks')}
    >
      {isUnread ? (
        loading ? null : (
          <UnreadNotice of="record" onRetry={refresh} />
        )
      ) : (
        <View style={leaderCardStyles.ranksContainer}>
          {renderSide(left)}
          <RankColumn {...centre} size={80} />
          {renderSide(right)}
        </View>
      )}
    </LeaderCard>
  );
};
