/*
 * Connects the shared `RecordPanel` to the merit badges. The store gives the record, and the
 * callbacks refresh it, open one badge or open the list with the chosen filters. `memo` skips a
 * render caused by the parent if the props are the same.
 */
import { memo } from 'react';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import { useTranslate } from 'app/i18n/utils-provider';
import { getMeritBadgesForPanel } from 'app/state/merit-badges/selectors';
import { forceGetMeritBadges, forceGetUserMeritBadges } from 'app/state/merit-badges/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { PanelProps } from '../advancement/panels';
import { RecordPanel } from '../advancement/record-panel';

/**
 * Defined once, so that `RecordPanel` gets the same array on each render.
 */
const DETAILS_FLAG = ['advancements', 'meritBadges', 'details'] as const;

export const MeritBadgesPanel = memo(function MeritBadgesPanel(props: PanelProps) {
  const { navigate } = props.navigation;
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const record = useAppSelector(getMeritBadgesForPanel);
  return (
    <RecordPanel
      {...props}
      detailsFlag={DETAILS_FLAG}
      images={meritBadgeImages}
      onRefresh={(scoutId) => {
        // Starts both requests at once: the given scout's badges and the general list. Neither
        // result is awaited.
        void dispatch(forceGetUserMeritBadges(scoutId));
        void dispatch(forceGetMeritBadges());
      }}
      openDetails={(entry) => navigate('MeritBadgeDetails', entry)}
      openList={(filters) => navigate('MeritBadgesList', { filters })}
      record={record}
      seeAllId="see-all-merit-badges-button"
      title={translate('myAdvancements.meritBadges.title')}
      type="meritBadge"
    />
  );
});
