import { memo } from 'react';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useFlag } from 'app/components/flags';
import { BadgeRow } from 'app/components/library/badge-row';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { awardImages } from 'app/components/pictures/awards';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getAwardsForPanel, getAwardsHelpers } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { PanelProps } from '../advancement/panels';

const DETAILS_FLAG = ['advancements', 'awards', 'details'];
const getOwnList = getUserAdvancementsSelector('award');

/** The youth dashboard's view of the awards: what is in work, and the way to a new one. */
export const AwardsPanel = memo(function AwardsPanel({ styles, navigation, getId }: PanelProps) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const { loading = false, error } = useAppSelector(getAwardsHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const fetchDate = useAppSelector((state) => getOwnList(state).fetchDate);
  const { awardsForPanel, favorites, hasFavorites, progress } = useAppSelector(getAwardsForPanel);
  const title = translate('myAdvancements.awards.title');

  const openList = (...filters: string[]) => () => navigation.navigate('Awards', { filters });
  const card = (caption: string, filters: string[], count?: number) => ({
    caption,
    count,
    onPress: openList(...filters),
    testID: getId(title, caption),
  });
  const refresh = () => {
    void dispatch(forceGetUserAwards(userId));
    void dispatch(forceGetAwards());
  };

  return (
    <DashboardPanel
      cards={[
        card(translate('myAdvancements.startNow'), ['notStarted']),
        ...(isUnread
          ? []
          : [
              card(translate('myAdvancements.inProgress'), ['completed', 'inProgress'], progress.inProgress),
              card(translate('myAdvancements.approved'), ['approved', 'awarded'], progress.approved),
            ]),
      ]}
      onFavorites={hasFavorites ? openList('favorites') : undefined}
      onSeeAll={openList()}
      retry={Boolean(error) && !loading && !isUnread && { date: fetchDate, onPress: refresh }}
      seeAllId="see-all-awards-button"
      styles={styles}
      title={title}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {awardsForPanel.map(({ id, name, status, progress: done }) => (
        <BadgeRow
          bookmark={hasDetails && favorites[id] === true}
          image={awardImages[id]}
          key={id}
          name={name}
          onPress={hasDetails ? () => navigation.navigate('AwardDetails', { id, name, status }) : undefined}
          progress={done}
          progressColor={STATUS_COLORS[status]}
        />
      ))}
    </DashboardPanel>
  );
});
