import type { PanelProps } from '../advancement/panels';
import { leaderCardStyles } from 'app/components/advancement/leader-card-styles';
import { PanelListItem } from 'app/components/advancement/panel-list-item';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { LastRefresh } from 'app/components/frame/last-refresh';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getAdventuresHelpers, getDenAdventuresProgress } from 'app/state/adventures/selectors';
import { forceGetUserAdventures } from 'app/state/adventures/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { TvActivityIndicator, TvButton, TvCard, TvH3, TvList } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';

const getOwnList = getUserAdvancementsSelector('adventure');

const ROWS = [
  { title: 'global.active', count: 'inProgress', filters: ['inProgress'] },
  { title: 'global.pending', count: 'completed', filters: ['completed'] },
  { title: 'global.approved', count: 'approved', filters: ['approved', 'awarded'] },
] as const;

/** A leader's short view of a youth's adventures. */
export const Adventures = ({ navigation }: PanelProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const { loading = false, error } = useAppSelector(getAdventuresHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('adventure', state));
  const fetchDate = useAppSelector((state) => getOwnList(state).fetchDate);
  const progress = useAppSelector(getDenAdventuresProgress);
  const kind = translate('advancements.adventures');
  const refresh = () => void dispatch(forceGetUserAdventures(userId));

  return (
    <TvCard style={leaderCardStyles.card}>
      <TvH3 style={leaderCardStyles.cardTitle}>{capitalizeFirstLetter(kind)}</TvH3>
      {loading ? <TvActivityIndicator /> : null}
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {isUnread ? null : (
        <TvList.Section>
          {ROWS.map(({ title, count, filters }, place) => (
            <PanelListItem
              description={`${progress[count]} ${kind}`}
              isLast={place === ROWS.length - 1}
              key={title}
              onPress={() => navigation.navigate('AdventuresList', { filters })}
              title={capitalizeFirstLetter(translate(title))}
            />
          ))}
        </TvList.Section>
      )}
      {error && !loading && !isUnread ? <LastRefresh date={fetchDate} onPress={refresh} /> : null}
      <TvButton
        label={capitalizeFirstLetter(translate('global.startNew'))}
        mode="outlined"
        onPress={() => navigation.navigate('AdventuresList', { filters: ['notStarted'] })}
        style={leaderCardStyles.cardButton}
      />
      <TvButton
        label={capitalizeFirstLetter(translate('global.viewAll'))}
        onPress={() => navigation.navigate('AdventuresList')}
        style={leaderCardStyles.cardButton}
      />
    </TvCard>
  );
};
