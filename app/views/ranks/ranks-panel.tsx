/*
 * Draws the dashboard's rank panel from the store. getPanelRanks turns the ranks, the current and
 * the next one into four parts: a hero for the header, a held rank, a note and the other ranks for
 * the grid. RankTile draws both the held rank and the grid cells, and leaves out missing or
 * disabled ranks. The loading, error and unread flags then decide which parts appear and whether a
 * retry is offered. This panel dispatches nothing until the user asks for a refresh.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import type { DashboardPanelStyles } from 'app/components/advancement/dashboard-panel';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { AppText } from 'app/components/library/app-text';
import { Grid } from 'app/components/library/grid';
import { RankBadge } from 'app/components/library/rank-badge';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useFlag } from 'app/components/flags';
import { getRankImage } from 'app/components/rank-image';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { DISABLED } from 'app/state/advancements/status';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getCurrentRank, getNextRank, getUserRanksForCurrentProgram } from 'app/state/ranks/selectors';
import { forceGetUserRanks } from 'app/state/ranks/thunks';
import { programSelector } from 'app/state/user/selectors';
import { TvBodyText } from 'kit';
import { DETAILS_FLAG, RankHero } from './rank-hero';
import { exists, getPanelRanks } from './rank-choices';
import type { MaybeRank } from './rank-choices';
import { getOwnRanksList, getRanksError, isLoadingRanks, isRankRecordUnread } from './ranks-status';

/** The dashboard styles that this panel uses. */
export interface RanksPanelStyles extends DashboardPanelStyles {
  /**
   * Travels with the styles and picks the rank image for tiles and hero; the tiles take their
   * colours from useAppTheme instead.
   */
  nightMode?: boolean;
  rankHeadContainer?: StyleProp<ViewStyle>;
  rankHeadImage?: StyleProp<ImageStyle>;
  rankHeadBadge?: StyleProp<ViewStyle>;
  rankImage?: StyleProp<ImageStyle>;
  badge?: StyleProp<ViewStyle>;
  rankColumn?: StyleProp<ViewStyle>;
  grid?: StyleProp<ViewStyle>;
  note?: StyleProp<TextStyle>;
}

/**
 * Replaces styles.rankImage for the held rank, so that its image stays small beside the text
 * whatever size the grid uses.
 */
const HELD = { width: 56, height: 56 };
/**
 * Added after styles.badge in the style array, so these values win over the dashboard's own width
 * and alignment.
 */
const ALONE = { alignSelf: 'center', width: '100%', maxWidth: 200 } as const;

interface TileProps {
  rank: MaybeRank;
  styles: RanksPanelStyles;
  isHead?: boolean;
  /** True if this is the only rank ahead. It is then shown in the middle of the panel. */
  isAlone?: boolean;
}

/**
 * One rank as a badge. The head variant hides the details, since the rank's name or a note stands
 * beside it in the panel.
 */
const RankTile = ({ rank, styles, isHead = false, isAlone = false }: TileProps) => {
  const { navigate } = useNavigate();
  const program = useAppSelector(programSelector);
  const { STATUS_COLORS, TEXT } = useAppTheme();
  // Without this flag the tile gets no onPress and can't open RankDetails.
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const isUnread = useAppSelector(isRankRecordUnread);
  // This return has to stay below the hooks: React needs the same hooks in the same order on each
  // render, and a rank may become disabled between two renders.
  if (!exists(rank) || rank.status === DISABLED) return null;
  // Rounded once so that the badge and its label agree: 99.6 gives 100 and "100%".
  const progress = Math.round(rank.progress);
  return (
    <RankBadge
      details={!isHead && !isUnread}
      hideLogo={false}
      image={getRankImage(rank.id, styles.nightMode)}
      imageStyle={isHead ? HELD : styles.rankImage}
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

/** The ranks on the youth dashboard: the held one, the one in progress and those ahead. */
export const RanksPanel = memo(function RanksPanel({ styles }: { styles: RanksPanelStyles }) {
  // memo compares the styles prop by reference, so a parent that builds a new styles object per
  // render defeats it. Store changes read by the selectors below still cause a render.
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const scoutId = useViewedScoutId();
  // The empty default covers a user without a programme code: the panel then uses the general
  // title and isn't treated as junior.
  const { code = '' } = useAppSelector(programSelector);
  const ranks = useAppSelector(getUserRanksForCurrentProgram);
  const current = useAppSelector(getCurrentRank);
  const next = useAppSelector(getNextRank);
  const loading = useAppSelector(isLoadingRanks);
  const hasError = Boolean(useAppSelector(getRanksError));
  const isUnread = useAppSelector(isRankRecordUnread);
  // Handed to the retry option, so the error can be shown together with the date of the list in
  // the store.
  const fetchDate = useAppSelector((state) => getOwnRanksList(state).fetchDate);
  const isTablet = useAppSelector(({ device }) => device.isTablet);

  const isJunior = code === PROGRAM_CODES.SPRIG_TREVANA;
  const { hero, isHeroNext, held, others, note: text } = getPanelRanks({ ranks, current, next, programCode: code });
  // The note is held back while ranks load or are unread, since it would be drawn from incomplete
  // data. The held rank's name takes its place if there is one.
  const note = loading || isUnread ? undefined : text;
  // Fetches the scout's own ranks only, unlike the refresh of the rank list screen, which also
  // fetches the definitions.
  const refresh = () => void dispatch(forceGetUserRanks(scoutId));

  // An unread record suppresses the error's retry, because the unread notice brings its own. The
  // grid is skipped for an empty list, so the column count is at least 1: three ranks on a tablet
  // give min(6, 3) = 3 columns, and six on a phone give min(4, 6) = 4. In the note, note[0]
  // completes the text key and note[1] holds the values to fill in.
  return (
    <DashboardPanel
      header={
        hero ? <RankHero imageStyle={styles.rankHeadImage} isNext={isHeroNext} nightMode={styles.nightMode} rank={hero} /> : undefined
      }
      headerStyle={styles.rankHeadContainer}
      loading={loading}
      onSeeAll={() => navigate('RanksList')}
      seeAllId="see-all-ranks-button"
      retry={hasError && !isUnread && { date: fetchDate, onPress: refresh }}
      styles={styles}
      title={translate(isJunior ? 'myAdvancements.ranks.sprigTitle' : 'myAdvancements.ranks.title')}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {held || note ? (
        <View style={own.held}>
          {held ? <RankTile isHead rank={held} styles={styles} /> : null}
          <TvBodyText style={own.note}>
            {note ? (
              <AppText size="large" style={styles.note}>
                {translate(`myAdvancements.ranks.note.${note[0]}`, note[1] as never)}
              </AppText>
            ) : (
              held?.name
            )}
          </TvBodyText>
        </View>
      ) : null}
      {others.length === 0 || (isUnread && !loading) ? null : (
        <Grid
          columnStyle={styles.rankColumn}
          // With more columns than ranks, the ranks would be small and on the left.
          columns={Math.min(isTablet ? 6 : 4, others.length)}
          data={others}
          keyId={`rank-${code}`}
          maxRows={1}
          renderCell={(rank) => <RankTile isAlone={others.length === 1} rank={rank} styles={styles} />}
          scrollEnabled={false}
          style={styles.grid}
        />
      )}
    </DashboardPanel>
  );
});

/**
 * Layout that is the same on all dashboards; whatever varies comes in through the styles prop.
 */
const own = StyleSheet.create({
  held: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  note: { flex: 1 },
});
