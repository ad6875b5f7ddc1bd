/*
 * Shows the notification history in two tabs, unread and read, and lets the user narrow both by
 * type and by scout. The history lives in the store: refresh dispatches its loading, and the
 * screen renders the entries, error and loading state that the store then holds. Entries are
 * sorted first, then filtered, and only then split into the two tabs, so one set of filters
 * governs both. The filter dialog edits a draft, which reaches the lists only when the user
 * applies it.
 */
import { useCallback, useMemo, useState } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCheckboxGroupInput, TvIcon, TvTabs } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { contentColumn } from 'app/components/library/content-column';
import { ReadFailure } from 'app/components/library/read-failure';
import { Spinner } from 'app/components/library/spinner';
import { useTranslate } from 'app/i18n/utils-provider';
import { useWhenShown } from 'app/components/frame/when-settled';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { loadScoutWithNotification } from 'app/state/notifications/actions';
import { getReadNotifications, getUnreadNotifications, isSameId, sortNotifications, toClick } from 'app/state/notifications/history';
import { getNotificationsHistory, markAllAsRead } from 'app/state/notifications/history-thunks';
import type { NotificationHistory, NotificationRecord } from 'app/state/notifications/types';
import { MultiSelectScout } from './multi-select-scout';
import { Notification } from './notification';

type Entries = readonly NotificationRecord[];

/**
 * An empty list means no restriction on that side, so NO_FILTERS lets each entry through.
 */
interface Filters {
  types: readonly string[];
  scouts: readonly string[];
}

/** The titles that the service gives to the notifications of each type. */
const TYPES = ['Advancements', 'Settings'] as const;
const NO_FILTERS: Filters = { types: [], scouts: [] };
/**
 * Used while the store has no history, so that the destructuring in the screen still works.
 * Entries and error are then undefined, and loading falls back to false.
 */
const NO_HISTORY: NotificationHistory = {};

/**
 * Values within one list are alternatives, but an entry has to satisfy both lists. With types
 * ['Settings'] and scouts [], it keeps the entries titled "Settings" for any scout; choosing a
 * scout as well also requires a matching userId. A missing title counts as '', which is not one of
 * the offered types, so such an entry drops out as soon as a type is chosen.
 */
const filterNotifications = (entries: Entries, { types, scouts }: Filters): Entries =>
  entries.filter(
    ({ title, data }) =>
      (types.length === 0 || types.includes(title ?? '')) &&
      (scouts.length === 0 || scouts.some((userId) => isSameId(userId, data?.userId))),
  );

/**
 * FlatList expects strings as keys, hence the conversion.
 */
const keyOf = ({ id }: NotificationRecord): string => String(id);

/** The notifications of the last 30 days. */
export const NotificationsCenter = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const { entries, error, loading = false } = useAppSelector(({ notifications }) => notifications.history) ?? NO_HISTORY;
  const profiles = useAppSelector((state) => state.profiles);
  // The lists use filters, while the inputs of the dialog show and change draft. Each edit builds
  // a new object, so editing a draft that was applied earlier doesn't alter the filters in use.
  const [filters, setFilters] = useState(NO_FILTERS);
  const [draft, setDraft] = useState(NO_FILTERS);
  const [isFiltering, setIsFiltering] = useState(false);

  const refresh = useCallback(() => void dispatch(getNotificationsHistory()), [dispatch]);
  useWhenShown(refresh);

  // Memoised in two steps, so that a change of filters repeats the filtering but not the sorting.
  const sorted = useMemo(() => sortNotifications(entries), [entries]);
  const shown = useMemo(() => filterNotifications(sorted, filters), [filters, sorted]);
  // Only the record is needed here: toClick turns it into the payload that
  // loadScoutWithNotification takes.
  const open = useCallback(
    (_id: unknown, notification: NotificationRecord) => void dispatch(loadScoutWithNotification(toClick(notification))),
    [dispatch],
  );
  const applyFilters = () => {
    setFilters(draft);
    setIsFiltering(false);
  };
  // Runs for the close button and for the dialog's own onClose. Without resetting the draft, the
  // dialog would reopen with choices that aren't in force.
  const dropEdits = () => {
    setDraft(filters);
    setIsFiltering(false);
  };

  // An empty list shows a spinner while loading, a blank text after an error, and the given text
  // otherwise. The text stays blank after an error because an empty list then doesn't prove that
  // there are no notifications. The failure and its retry go in the header, above any entries that
  // are still held. The spinner belongs to the empty list only, so a reload leaves existing rows
  // visible.
  const renderList = (list: Entries, nothing: string) => (
    <FlatList
      ListEmptyComponent={loading ? <Spinner /> : <TvBodyText style={styles.nothing}>{error ? '' : nothing}</TvBodyText>}
      ListHeaderComponent={error ? <ReadFailure message={translate('notificationsCenter.error')} onRetry={refresh} /> : null}
      contentContainerStyle={[contentColumn, styles.list]}
      data={list}
      keyExtractor={keyOf}
      renderItem={({ item }) => <Notification notification={item} onPress={open} />}
      style={styles.fill}
    />
  );
  // The refs must equal the keys of the tab contents below, and they also complete the text keys,
  // as in "notificationsCenter.unread".
  const titles = (['unread', 'read'] as const).map((ref) => ({ ref, label: translate(`notificationsCenter.${ref}`) }));
  return (
    <Layout id="notifications-center" leftAction={<GoBackBtn />} title={translate('notificationsCenter.sceneTitle')}>
      <View style={styles.fill}>
        <TvTabs
          contents={{
            unread: renderList(getUnreadNotifications(shown), translate('notificationsCenter.noUnread')),
            read: renderList(getReadNotifications(shown), translate('notificationsCenter.noRead')),
          }}
          headerStyle={styles.tabs}
          rightAdornment={
            <View style={styles.actions}>
              <TvButton
                label={translate('notificationsCenter.clearAll')}
                mode="text"
                onPress={() => void dispatch(markAllAsRead())}
                size="small"
                style={styles.clear}
              />
              <Pressable
                accessibilityLabel={translate('notificationsCenter.filterBy')}
                accessibilityRole="button"
                onPress={() => setIsFiltering(true)}
                style={[styles.filter, { backgroundColor: filters.types.length > 0 ? colors.informative : '#6B6D6E' }]}
                testID="filter-notifications"
              >
                <TvIcon color="#FFFFFF" name="filter-list" />
              </Pressable>
            </View>
          }
          titleStyle={[styles.title, { color: readableColor(colors.informative, colors.background) }]}
          titles={titles}
        />
        <BottomModal label={translate('notificationsCenter.filterBy')} onClose={dropEdits} visible={isFiltering}>
          <View style={contentColumn}>
            <TvCheckboxGroupInput
              label={translate('notificationsCenter.filterBy')}
              name="filterGroup"
              onChange={(types) => setDraft({ ...draft, types: types as string[] })}
              options={TYPES.map((type) => ({ value: type, label: translate(`notificationsCenter.type.${type}`) }))}
              value={draft.types}
            />
            <MultiSelectScout
              onSelectedItemsChange={(scouts) => setDraft({ ...draft, scouts })}
              profiles={profiles}
              selectedItems={draft.scouts}
            />
            <TvButton label={capitalizeFirstLetter(translate('global.search'))} onPress={applyFilters} size="large" style={styles.search} />
            <TvButton label={capitalizeFirstLetter(translate('global.close'))} mode="text" onPress={dropEdits} size="small" />
          </View>
        </BottomModal>
      </View>
    </Layout>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  tabs: { paddingHorizontal: 12, paddingVertical: 8 },
  // Narrow enough for both tabs and the actions to fit on one line, also on small phones.
  title: { ...fonts.bold, paddingHorizontal: 10 },
  actions: { flexDirection: 'row', alignItems: 'center' },
  clear: { marginHorizontal: 0 },
  filter: { padding: 8, borderRadius: 8 },
  list: { gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  nothing: { textAlign: 'center', marginTop: 32 },
  search: { marginTop: 16 },
});
