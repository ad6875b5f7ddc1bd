import { memo } from 'react';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { AppText } from 'app/components/library/app-text';
import { BadgeRow } from 'app/components/library/badge-row';
import { Grid } from 'app/components/library/grid';
import { RankBadge } from 'app/components/library/rank-badge';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { LastRefresh } from 'app/components/frame/last-refresh';
import { useFlag } from 'app/components/flags';
import { getRankImage } from 'app/components/rank-image';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { DISABLED, IN_PROGRESS, isAboveStatus } from 'app/state/advancements/status';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getCurrentRank, getNextRank, getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import { forceGetUserRanks } from 'app/state/ranks/thunks';
import { isWorkingRank } from 'app/state/ranks/transforms';
import { programSelector } from 'app/state/user/selectors';
import { TvBodyText, TvButton, TvDualPanel } from 'kit';
import { exists, getRanksAhead, getRanksNote } from './rank-choices';
import type { MaybeRank } from './rank-choices';
import { getOwnRanksList, getRanksError, isLoadingRanks, isRankRecordUnread } from './ranks-status';

/** The entries of the dashboards' style record that this panel reads. */
export interface RanksPanelStyles {
  nightMode?: boolean;
  panelTitleContainer?: StyleProp<ViewStyle>;
  panelTitle?: StyleProp<TextStyle>;
  rankHeadContainer?: StyleProp<ViewStyle>;
  rankHeadImage?: StyleProp<ImageStyle>;
  rankHeadBadge?: StyleProp<ViewStyle>;
  rankImage?: StyleProp<ImageStyle>;
  badge?: StyleProp<ViewStyle>;
  rankColumn?: StyleProp<ViewStyle>;
  grid?: StyleProp<ViewStyle>;
  note?: StyleProp<TextStyle>;
  workingBadge?: StyleProp<ViewStyle>;
}

const ZENITH = 7;
const ALONE = { alignSelf: 'center', width: '100%', maxWidth: 200 } as const;
const DETAILS_FLAG = ['advancements', 'ranks', 'details'];

interface TileProps {
  rank: MaybeRank;
  styles: RanksPanelStyles;
  isHead?: boolean;
  /** The only rank ahead gets the middle of the panel. */
  isAlone?: boolean;
}

const RankTile = ({ rank, styles, isHead = false, isAlone = false }: TileProps) => {
  const { navigate } = useNavigate();
  const program = useAppSelector(programSelector);
  const { STATUS_COLORS, TEXT } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const isUnread = useAppSelector(isRankRecordUnread);
  if (!exists(rank) || rank.status === DISABLED) return null;
  const progress = Math.round(rank.progress);
  return (
    <RankBadge
      details={!isHead && !isUnread}
      hideLogo={false}
      image={getRankImage(rank.id, styles.nightMode)}
      imageStyle={isHead ? styles.rankHeadImage : styles.rankImage}
      name={rank.name}
      onPress={hasDetails ? () => navigate('RankDetails', { id: rank.id }) : undefined}
      opaque={!rank.dateEarned}
      program={program}
      progress={progress}
      progressColor={STATUS_COLORS[rank.status]}
      progressLabel={`${progress}%`}
      progressLabelStyle={{ color: TEXT, fontSize: 12 }}
      style={isHead ? styles.rankHeadBadge : [styles.badge, isAlone && ALONE]}
    />
  );
};

/** The youth dashboard's view of the ranks: the one held, the one in work, those ahead. */
export const RanksPanel = memo(function RanksPanel({ styles }: { styles: RanksPanelStyles }) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const { code = '' } = useAppSelector(programSelector);
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const current = useAppSelector(getCurrentRank);
  const next = useAppSelector(getNextRank);
  const loading = useAppSelector(isLoadingRanks);
  const hasError = Boolean(useAppSelector(getRanksError));
  const isUnread = useAppSelector(isRankRecordUnread);
  const fetchDate = useAppSelector((state) => getOwnRanksList(state).fetchDate);
  const isTablet = useAppSelector(({ device }) => device.isTablet);

  const isJunior = code === PROGRAM_CODES.SPRIG_TREVANA;
  const hasNote = isJunior || code === PROGRAM_CODES.SCOUTS_TRV;
  const working = hasNote && !exists(current) && exists(next) && isWorkingRank(next) ? next : undefined;
  const ahead = getRanksAhead(ranks, current, next);
  const hasZenith = ranks.some(({ id, status }) => id === ZENITH && isAboveStatus(status, IN_PROGRESS));
  const note = hasNote && !loading && !isUnread ? getRanksNote({ current, next, ahead, hasZenith, programCode: code }) : undefined;

  return (
    <TvDualPanel
      actionElements={<TvButton label={translate('global.seeAll')} mode="outlined" onPress={() => navigate('RanksList')} size="small" />}
      headerElements={
        exists(current) ? <RankTile isHead rank={current} styles={styles} /> : undefined
      }
      isLoading={loading}
      styles={{ titleContainer: styles.panelTitleContainer, title: styles.panelTitle, headerContainer: styles.rankHeadContainer }}
      title={translate(isJunior ? 'myAdvancements.ranks.sprigTitle' : 'myAdvancements.ranks.title')}
    >
      {isUnread && !loading ? <UnreadNotice of="record" /> : null}
      {hasError && !loading ? <LastRefresh date={fetchDate} onPress={() => void dispatch(forceGetUserRanks(userId))} /> : null}
      {note ? (
        <TvBodyText>
          <AppText style={styles.note}>{translate(`myAdvancements.ranks.note.${note[0]}`, note[1] as never)}</AppText>
        </TvBodyText>
      ) : null}
      {working && !loading ? (
        <BadgeRow
          imageSize={48}
          image={getRankImage(working.id, styles.nightMode)}
          name={working.name}
          onPress={() => navigate('RankDetails', { id: working.id })}
          progress={Math.round(working.progress)}
        />
      ) : null}
      {working || (isUnread && !loading) ? null : (
        <Grid
          columnStyle={styles.rankColumn}
          // Fewer ranks than places would stand small at the left.
          columns={Math.min(isTablet ? 6 : 4, Math.max(ahead.length, 1))}
          data={ahead}
          keyId={`rank-${code}`}
          maxRows={1}
          renderCell={(rank) => <RankTile isAlone={ahead.length === 1} rank={rank} styles={styles} />}
          scrollEnabled={false}
          style={styles.grid}
        />
      )}
    </TvDualPanel>
  );
});
