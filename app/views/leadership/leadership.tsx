/*
 * Shows the leadership record in full: the total number of days, then the current and the past
 * positions in separate lists. The data comes from selectors on the store, and nothing is fetched
 * or changed here. When the selector reports the record as unread, a single replacement takes the
 * place of the total and both lists. Position rows are shared with the panel on the profile, while
 * the days for each rank appear only in this view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvCaption, TvCard, TvH1, TvSubtitle2 } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getCurrentPositions, getPastPositions, totalLeadershipDaysSelector } from 'app/state/leadership/selectors';
import type { LeadershipGroup } from 'app/state/leadership/types';
import { PositionRow, useDays } from './position-row';
import { isLeadershipUnread, UnreadLeadership } from './unread-leadership';

/**
 * The container is marked accessible so that a screen reader treats caption, label and number as
 * one element and doesn't stop at a bare number.
 */
const TotalDays = () => {
  const translate = useTranslate();
  const total = useAppSelector(totalLeadershipDaysSelector);
  return (
    <View accessible style={styles.total}>
      <TvCaption>{translate('myLeadership.sceneTitle').toUpperCase()}</TvCaption>
      <TvSubtitle2 style={styles.tight}>{`${translate('myLeadership.totalDays')}:`}</TvSubtitle2>
      <TvH1 style={styles.tight}>{String(total)}</TvH1>
    </View>
  );
};

/**
 * The heading stays when there are no positions, and only the card is left out, since an empty
 * card would still show its frame. A line separates neighbours but doesn't follow the last
 * position: three positions get two lines. Below a position come its ranks with their own days,
 * where a missing rank name becomes an empty text and missing days count as 0. The place is part
 * of the key of a rank so that two entries with the same rankId stay distinct.
 */
const PositionsList = ({ titleKey, positions }: { titleKey: TextKey; positions: readonly LeadershipGroup[] }) => {
  const translate = useTranslate();
  const days = useDays();
  const { alpha, colors } = useTvThemeMode();
  return (
    <>
      <TvSubtitle2 aria-level={2} role="heading" style={styles.heading}>
        {translate(titleKey)}
      </TvSubtitle2>
      {positions.length > 0 ? (
        <TvCard style={styles.card}>
          {positions.map((position, index) => (
            <View
              key={position.id}
              style={[
                styles.position,
                index < positions.length - 1 && { borderBottomWidth: 1, borderBottomColor: alpha(colors.text, 0.12) },
              ]}
            >
              <PositionRow position={position} />
              {position.rankPositions.map(({ rank = '', rankId, numberOfDaysInPosition = 0 }, place) => (
                <View key={`${rankId}-${place}`} style={styles.rank}>
                  <TvCaption style={styles.rankName}>{rank}</TvCaption>
                  <TvCaption>{days(numberOfDaysInPosition)}</TvCaption>
                </View>
              ))}
            </View>
          ))}
        </TvCard>
      ) : null}
    </>
  );
};

/** All leadership positions of the viewed youth. */
export const Leadership = () => {
  const translate = useTranslate();
  const current = useAppSelector(getCurrentPositions);
  const past = useAppSelector(getPastPositions);
  // Checked before the lists, because empty lists and a total of zero would otherwise look like a
  // real record.
  const isUnread = useAppSelector(isLeadershipUnread);
  return (
    <Layout id="leadership" isScoutScreen leftAction={<GoBackBtn />} title={capitalizeFirstLetter(translate('myLeadership.sceneTitle'))}>
      <ScrollView contentContainerStyle={[contentColumn, styles.content]}>
        {isUnread ? (
          <UnreadLeadership />
        ) : (
          <>
            <TotalDays />
            <PositionsList positions={current} titleKey="myLeadership.currentPositions" />
            <PositionsList positions={past} titleKey="myLeadership.pastPositions" />
          </>
        )}
      </ScrollView>
    </Layout>
  );
};

/**
 * The left padding of 52 for a rank lines it up with the position name above: 40 for the picture
 * plus the gap of 12 in PositionRow. Change them together.
 */
const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 32 },
  total: { alignItems: 'center', gap: 4, paddingVertical: 8 },
  tight: { marginBottom: 0 },
  heading: { marginTop: 16 },
  card: { paddingHorizontal: 16 },
  position: { paddingVertical: 12, gap: 6 },
  rank: { flexDirection: 'row', gap: 12, paddingLeft: 52 },
  rankName: { flex: 1 },
});
