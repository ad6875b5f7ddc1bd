/*
 * Connects the awards in the store to the shared RecordPanel of the dashboard. The panel calls
 * back with a scout id to refresh, with an entry to open its details and with filters to open the
 * list.
 */
import { memo } from 'react';
import { awardImages } from 'app/components/pictures/awards';
import { useTranslate } from 'app/i18n/utils-provider';
import { getAwardsForPanel } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { PanelProps } from '../advancement/panels';
import { RecordPanel } from '../advancement/record-panel';

const DETAILS_FLAG = ['advancements', 'awards', 'details'] as const;

export const AwardsPanel = memo(function AwardsPanel(props: PanelProps) {
  // The function is taken off the navigation object and called on its own, so it must not rely on
  // "this".
  const { navigate } = props.navigation;
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const record = useAppSelector(getAwardsForPanel);
  // The incoming props are spread first, so the values set below win over props of the same name.
  return (
    <RecordPanel
      {...props}
      detailsFlag={DETAILS_FLAG}
      images={awardImages}
      keepsActions
      onRefresh={(scoutId) => {
        void dispatch(forceGetUserAwards(scoutId));
        void dispatch(forceGetAwards());
      }}
      openDetails={(entry) => navigate('AwardDetails', entry)}
      openList={(filters) => navigate('Awards', { filters })}
      record={record}
      seeAllId="see-all-awards-button"
      title={translate('myAdvancements.awards.title')}
      type="award"
    />
  );
});
