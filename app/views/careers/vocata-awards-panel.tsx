/*
 * Shows the latest earned awards of the career programme on the dashboard, with their number and a
 * button to the complete list. Awards from two lists are merged, reduced to those with a date and
 * put in order before the first few become rows. While the award record is unread, the text about
 * the number is left out, and a spinner stands above the rows during loading.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { careerImageOf } from 'app/components/pictures/career-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { sortByDate } from 'app/state/advancements/list-helpers';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getVocataAwards } from 'app/state/awards/selectors';
import { useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { TvActivityIndicator, TvBodyText } from 'kit';
import type { PanelProps } from '../advancement/panels';
import { UnreadAwards } from '../awards/unread-awards';
import { AwardDate } from './award-date';

/**
 * Limits the rows only: with five earned awards the text says 5 and three rows appear.
 */
const SHOWN = 3;

/** The latest awards of the career programme. */
export const VocataAwardsPanel = memo(function VocataAwardsPanel({ styles: panelStyles, navigation }: PanelProps) {
  const translate = useTranslate();
  const { lawEnforcementAwards, vocataAwards, loading = false } = useAppSelector(getVocataAwards);
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const scoutId = useViewedScoutId();
  // The filter returns a new array, so sorting and reversing can't disturb the lists in the store.
  // Awards without a date are dropped first, as they have no place in an order by date.
  const completed = sortByDate(
    [...vocataAwards, ...lawEnforcementAwards].filter(({ dateEarned }) => dateEarned),
    'dateEarned',
  ).reverse();
  // The button offers to start an award only when the record has been read and holds no earned
  // one.
  return (
    <DashboardPanel
      loading={loading}
      onSeeAll={() => navigation.navigate('VocataAwardsList', { selectedUserId: scoutId })}
      seeAllId="see-all-vocata-awards-button"
      seeAllLabel={translate(isUnread || completed.length > 0 ? 'global.seeAll' : 'myAdvancements.vocata.startAward')}
      styles={panelStyles}
      title={translate('myAdvancements.vocata.awards')}
    >
      {isUnread && loading ? <TvActivityIndicator /> : <UnreadAwards />}
      {isUnread ? null : (
        <TvBodyText style={styles.text}>
          {completed.length > 0
            ? translate('myAdvancements.vocata.awardsCompleted', { completed: completed.length })
            : translate('myAdvancements.vocata.anyVocataAwardsCompleted')}
        </TvBodyText>
      )}
      {completed.slice(0, SHOWN).map((award) => (
        <View key={award.id} style={styles.row}>
          <Image resizeMode="contain" source={careerImageOf(award.id)} style={styles.picture} />
          <View style={styles.content}>
            <TvBodyText numberOfLines={2}>{award.name}</TvBodyText>
            <AwardDate award={award} />
          </View>
        </View>
      ))}
    </DashboardPanel>
  );
});

/**
 * The styles from the props are renamed to panelStyles above, since this sheet takes the name.
 */
const styles = StyleSheet.create({
  text: { paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 8 },
  picture: { width: 48, height: 48 },
  content: { flex: 1, gap: 4 },
});
