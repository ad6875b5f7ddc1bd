/*
 * Renders one advancement type on the youth dashboard from a record prepared by the caller. Load
 * state, errors and the fetch date come from the store by type, while entries, favourites and
 * counts come from the record. The cards, the favourites button and the link to the whole list all
 * lead to openList and differ only in their filters. Badge rows lead to the details instead,
 * provided the details flag is on.
 */
import type { ImageSourcePropType } from 'react-native';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { useFlag } from 'app/components/flags';
import { BadgeRow } from 'app/components/library/badge-row';
import { useAppTheme } from 'app/components/library/use-app-theme';
import type { FlagKeys } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { getHelpersFor, getUserAdvancementsSelector, isRecordUnread, type PanelRecord } from 'app/state/advancements/panel-helpers';
import type { AdvancementEntry, AdvancementType } from 'app/state/advancements/types';
import { useAppSelector, useViewedScoutId } from 'app/state/hooks';
import type { PanelProps } from './panels';

interface RecordPanelProps extends PanelProps {
  type: AdvancementType;
  title: string;
  seeAllId: string;
  /**
   * With this flag off, rows can't be pressed and lose their bookmark, but the list can still be
   * opened.
   */
  detailsFlag: FlagKeys;
  /** Keeps the buttons beside the title while the list loads. */
  keepsActions?: boolean;
  record: PanelRecord<AdvancementEntry>;
  /**
   * Partial, because an id may have no bundled picture. The row then gets an undefined image and
   * still receives the entry's image address.
   */
  images: Readonly<Partial<Record<number, ImageSourcePropType>>>;
  onRefresh: (scoutId: string) => void;
  /**
   * An empty array asks for the whole list.
   */
  openList: (filters: string[]) => void;
  openDetails: (entry: Pick<AdvancementEntry, 'id' | 'name' | 'status'>) => void;
}

/** One kind on the youth dashboard: counts that open the list, entries in progress, and a way to start a new one. */
export const RecordPanel = (props: RecordPanelProps) => {
  const {
    type,
    title,
    seeAllId,
    detailsFlag,
    keepsActions = false,
    record,
    images,
    onRefresh,
    openList,
    openDetails,
    styles,
    getId,
  } = props;
  const translate = useTranslate();
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(detailsFlag));
  // Refreshing applies to the scout being viewed, who need not be the signed-in user.
  const scoutId = useViewedScoutId();
  const { loading = false, error } = useAppSelector(getHelpersFor[type]);
  const isUnread = useAppSelector((state) => isRecordUnread(type, state));
  const fetchDate = useAppSelector((state) => getUserAdvancementsSelector(type)(state).fetchDate);
  const { entries, favorites, hasFavorites, progress } = record;

  // The caption also goes into the test id, so that id changes with the translation. Without a
  // count the card is a plain action, as for starting something new.
  const card = (caption: string, filters: string[], count?: number) => ({
    caption,
    count,
    onPress: () => openList(filters),
    testID: getId(title, caption),
  });
  const refresh = () => onRefresh(scoutId);
  // While the record is unread, the two counting cards are left out and only the start card
  // remains. Retry is offered after an error on a record that was read before; an unread one gets
  // the notice instead, and both wait for loading to end. The progress card opens completed
  // entries together with those in progress, since completed ones still await approval.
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
      loading={loading && !keepsActions}
      onFavorites={hasFavorites ? () => openList(['favorites']) : undefined}
      onSeeAll={() => openList([])}
      retry={Boolean(error) && !loading && !isUnread && { date: fetchDate, onPress: refresh }}
      seeAllId={seeAllId}
      styles={styles}
      title={title}
    >
      {isUnread && !loading ? <UnreadNotice of="record" onRetry={refresh} /> : null}
      {entries.map(({ id, name, status, progress: done, imageUrl200 }) => (
        <BadgeRow
          bookmark={hasDetails && favorites[id] === true}
          image={images[id]}
          imageUrl={imageUrl200 as string | undefined}
          key={id}
          name={name}
          onPress={hasDetails ? () => openDetails({ id, name, status }) : undefined}
          progress={done}
          progressColor={STATUS_COLORS[status]}
        />
      ))}
    </DashboardPanel>
  );
};
