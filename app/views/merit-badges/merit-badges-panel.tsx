import { memo } from 'react';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useFlag } from 'app/components/flags';
import { BadgeRow } from 'app/components/library/badge-row';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getMeritBadgesForPanel, getMeritBadgesHelpers } from 'app/state/merit-badges/selectors';
import { forceGetMeritBadges, forceGetUserMeritBadges } from 'app/state/merit-badges/thunks';
import type { PanelProps } from '../advancement/panels';

const DETAILS_FLAG = ['advancements', 'meritBadges', 'details'];
const getOwnList = getUserAdvancementsSelector('meritBadge');

/** The youth dashboard's view of the merit badges: what is in work, and the way to a new one. */
export const MeritBadgesPanel = memo(function MeritBadgesPanel({ styles, navigation, getId }: PanelProps) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const { loading = false, error } = useAppSelector(getMeritBadgesHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('meritBadge', state));
  const fetchDate = useAppSelector((state) => getOwnList(state).fetchDate);
  const { favorites, hasFavorites, meritBadgesForPanel, progress } = useAppSelector(getMeritBadgesForPanel);
  const title = translate('myAdvancements.meritBadges.title');

  const openList = (...filters: string[]) => () => navigation.navigate('MeritBadgesList', { filters });
  const card = (caption: string, filters: string[], count?: number) => ({
    caption,
    count,
    onPress: openList(...filters),
    testID: getId(title, caption),
  });
  const refresh = () => {
    void dispatch(forceGetUserMeritBadges(userId));
    void dispatch(forceGetMeritBadges());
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
      loading={loading}
      onFavorites={hasFavorites ? openList('favorites') : undefined}
      onSeeAll={openList()}
      retry={Boolean(error) && !isUnread && { date: fetchDate, onPress: refresh }}
      seeAllId="see-all-merit-badges-button"
      styles={styles}
      title={title}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {meritBadgesForPanel.map(({ id, name, status, progress: done, imageUrl200 }) => (
        <BadgeRow
          bookmark={hasDetails && favorites[id] === true}
          image={meritBadgeImages[id]}
          imageUrl={imageUrl200}
          key={id}
          name={name}
          onPress={hasDetails ? () => navigation.navigate('MeritBadgeDetails', { id, name, status }) : undefined}
          progress={done}
          progressColor={STATUS_COLORS[status]}
        />
      ))}
    </DashboardPanel>
  );
});
