/*
 * Lists the palms of the viewed scout by name, with each row leading to the details screen that
 * awards use too. Palms have no read of their own: the thunks for the scout's awards are
 * dispatched on opening, on a change of scout and, in their forced form, on a refresh. Errors
 * appear above the list, and a record that could not be read is handled by UnreadAwards.
 */
import { useCallback, useEffect } from 'react';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { BadgeRow } from 'app/components/library/badge-row';
import { ErrorMessage } from 'app/components/library/error-message';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { awardImages } from 'app/components/pictures/awards';
import { useTranslate } from 'app/i18n/utils-provider';
import { afterInteractions } from 'app/platform/after-interactions';
import { useNavigate } from 'app/services/navigation-ref';
import { sort } from 'app/state/advancements/list-helpers';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getPalms } from 'app/state/awards/selectors';
import { forceGetUserAwards, getUserAwards } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { UnreadAwards } from './unread-awards';

/** All palms on the viewed scout's record. */
export const PalmList = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { STATUS_COLORS } = useAppTheme();
  const scoutId = useViewedScoutId();
  const { entries, loading = false, error } = useAppSelector(getPalms);
  // The unread state is that of the award record, as the palms are part of it.
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  // The read is handed to afterInteractions instead of being dispatched directly in the effect. A
  // new scout id runs the effect again.
  useEffect(() => {
    afterInteractions(() => void dispatch(getUserAwards(scoutId)));
  }, [dispatch, scoutId]);
  const refresh = useCallback(() => void dispatch(forceGetUserAwards(scoutId)), [dispatch, scoutId]);
  // The sort helper receives a copy, so the array from the selector keeps its order. The screen
  // name "palms" makes the details use the palm texts and leave out the bookmark. The empty item
  // requires a record that is not unread; otherwise an unread record would look like one without
  // palms.
  return (
    <Layout id="palm-list" isScoutScreen leftAction={<GoBackBtn />} scoutSelector title={translate('palms.sceneTitle')}>
      <ErrorMessage inline message={error ? translate(`palms.error.${String(error)}`) : ''} />
      <ScrollViewRefresh onRefresh={refresh} refreshing={loading} showsEveryLoad>
        <Panel title={translate('palms.listTitle')}>
          {sort('name', [...entries]).map(({ id, name, status, progress }) => (
            <BadgeRow
              image={awardImages[id]}
              key={id}
              name={name}
              onPress={() => navigate('AwardDetails', { id, status, screenName: 'palms' })}
              progress={progress}
              progressColor={STATUS_COLORS[status]}
            />
          ))}
          {entries.length === 0 && !isUnread ? <ListEmptyItem /> : null}
          <UnreadAwards />
        </Panel>
      </ScrollViewRefresh>
    </Layout>
  );
};
