/*
 * Draws the dashboard panel for the current den of the viewed scout: cards with counts and a row
 * for each adventure that the panel selector returns. Cards, favourites and the link to all
 * adventures open the list with different preset filters, while rows open the details if the flag
 * allows it. An unread record replaces the counts with a notice; other errors put a retry into the
 * panel. Both ways of retrying run the same refresh.
 */
import { memo } from 'react';
import type { PanelProps } from '../advancement/panels';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useFlag } from 'app/components/flags';
import { BadgeRow } from 'app/components/library/badge-row';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { adventureImages } from 'app/components/pictures/adventures';
import { useTranslate } from 'app/i18n/utils-provider';
import { getUserAdvancementsSelector, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getAdventuresForPanel, getAdventuresHelpers, getAdventuresStatusAmount } from 'app/state/adventures/selectors';
import { forceGetAdventures, forceGetUserAdventures } from 'app/state/adventures/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { useDenTitle } from './den-look';

const DETAILS_FLAG = ['advancements', 'adventures', 'details'] as const;
const getOwnList = getUserAdvancementsSelector('adventure');

/**
 * Each name serves as the key into the amounts and as the end of a translation key, and the
 * filters are preselected in the list. Pressing the card "required", for example, shows
 * amounts.required and opens the list with required, approved and completed selected.
 */
const COUNTS = [
  { name: 'required', filters: ['required', 'approved', 'completed'] },
  { name: 'elective', filters: ['elective', 'approved', 'completed'] },
  { name: 'awarded', filters: ['awarded'] },
] as const;

/** The den's adventures on the youth dashboard: the completed ones and those in progress. */
export const AdventuresPanel = memo(function AdventuresPanel({ styles, navigation, getId }: PanelProps) {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const scoutId = useViewedScoutId();
  const { loading = false, error } = useAppSelector(getAdventuresHelpers);
  const isUnread = useAppSelector((state) => isRecordUnread('adventure', state));
  const fetchDate = useAppSelector((state) => getOwnList(state).fetchDate);
  const amounts = useAppSelector(getAdventuresStatusAmount);
  const { adventuresForPanel, favorites, hasFavorites, currentDen } = useAppSelector(getAdventuresForPanel);
  const title = useDenTitle(currentDen);

  const refresh = () => {
    void dispatch(forceGetUserAdventures(scoutId));
    void dispatch(forceGetAdventures());
  };

  // The outer call only builds the press handler, so openList() in the JSX does not navigate
  // during rendering. Without an argument the filters are undefined, and the list then starts with
  // none selected.
  const openList = (filters?: readonly string[]) => () => navigation.navigate('AdventuresList', { filters });
  // The test id contains the translated title and caption, so it changes with the language and the
  // den.
  const cards = COUNTS.map(({ name, filters }) => {
    const caption = translate(`myAdvancements.${name}`);
    return { caption, count: amounts[name], onPress: openList(filters), testID: getId(title, caption) };
  });
  // The retry of the panel requires that the record is not unread, so it never appears together
  // with the notice. With the details flag off, rows have neither a press handler nor a bookmark.
  return (
    <DashboardPanel
      cards={isUnread ? undefined : cards}
      loading={loading}
      onFavorites={hasFavorites ? openList(['favorites']) : undefined}
      onSeeAll={openList()}
      retry={Boolean(error) && !isUnread && { date: fetchDate, onPress: refresh }}
      seeAllId="see-all-adventures-button"
      styles={styles}
      title={title}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {adventuresForPanel.map(({ id, name, status, progress, imageUrl200 }) => (
        <BadgeRow
          bookmark={hasDetails && favorites[id] === true}
          image={adventureImages[id]}
          imageUrl={imageUrl200}
          key={id}
          name={name}
          onPress={hasDetails ? () => navigation.navigate('AdventureDetails', { id, name, status }) : undefined}
          progress={progress}
          progressColor={STATUS_COLORS[status]}
        />
      ))}
    </DashboardPanel>
  );
});
