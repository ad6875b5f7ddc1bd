/*
 * Shows the history of the viewed scout in sections by year and programme, with search, filters
 * and a sort by date. Once the screen has settled, `loadHistory` fills the store, and selectors
 * return the sections, the loading state and the error. `arrangeHistory` then applies the local
 * filters, query and direction. If nothing remains, `EmptyHistory` decides what to say. Pressing
 * an entry opens its detail screen, and pressing a summary row opens the yearly summary.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAlert } from 'kit';
import { capitalize } from 'kit/utils/text';
import { UnreadNotice } from 'app/components/advancement/unread-notice';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { SearchBar } from 'app/components/inputs/search-bar';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { SectionList } from 'app/components/library/section-list';
import type { SelectedSort } from 'app/components/inputs/sort-order-list';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { RefreshControl } from 'app/platform/refresh-control';
import { useNavigate } from 'app/services/navigation-ref';
import type { HistoryEntry } from 'app/state/advancements/history';
import { GENERAL_PROGRAM, arrangeHistory, getHistoryFilters, getHistorySections } from 'app/state/advancements/history-sections';
import {
  getEmptyHistoryState,
  getHistoryError,
  hasUnreportedGap,
  isHistoryLoading,
  loadHistory,
} from 'app/state/advancements/history-loads';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { programSelector } from 'app/state/user/selectors';
import { setUserProgram } from 'app/state/user/thunks';
import { HistoryItem, HistorySummary, historyTypes } from './history-rows';

/**
 * The date is the only order on offer, so the user's choice comes down to the direction.
 */
const BY_DATE = [{ type: 'date', orderBy: 'date' }];

/**
 * Until all lists have been read, nobody knows whether the history is empty. A search still says that it has no match, if the
 * errors of the missing lists are shown above.
 */
const EmptyHistory = ({ hasNoMatch }: { hasNoMatch: boolean }) => {
  const dispatch = useAppDispatch();
  const state = useAppSelector(getEmptyHistoryState);
  const hasGap = useAppSelector(hasUnreportedGap);
  // This check comes first, so that neither a message nor a notice flashes up while the answer is
  // still awaited. What is left after the next check is a record with unread lists, for which the
  // notice offers a forced reload.
  if (state === 'awaited') return null;
  if (state === 'empty' || (hasNoMatch && !hasGap)) return <ListEmptyItem />;
  return (
    <View style={styles.unread}>
      <UnreadNotice of="record" onRetry={() => dispatch(loadHistory(true))} />
    </View>
  );
};

/** Everything that the viewed scout has completed, year by year. */
export const TrevanaHistory = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { navigate, openModal } = useNavigate();
  const theme = useAppTheme();
  const [filters, setFilters] = useState(getHistoryFilters);
  const [query, setQuery] = useState('');
  // Undefined until the user chooses, which counts as `desc`.
  const [sortOption, setSortOption] = useState<SelectedSort>();

  const scoutId = useViewedScoutId();
  const programs = useAppSelector(({ profiles }) => profiles[scoutId]?.programs);
  const { code } = useAppSelector(programSelector);
  const sections = useAppSelector(getHistorySections);
  const loading = useAppSelector(isHistoryLoading);
  const error = useAppSelector(getHistoryError);
  // Only serves as a dependency of the effect below, which runs again when the connection is lost
  // as well as when it returns. What `whenSettled` returns is the effect's cleanup.
  const online = useAppSelector(({ app }) => app.online);

  // Reads again when another scout is chosen or the network returns. Otherwise, the history would stay blank.
  useEffect(() => whenSettled(() => dispatch(loadHistory())), [dispatch, online, scoutId]);

  // The title joins the year and the programme, such as 2022 and the translated programme name.
  // `trim` removes the space that would remain if one of the two were blank.
  const data = useMemo(
    () =>
      arrangeHistory(sections, filters, query, sortOption?.direction ?? 'desc').map((section) => ({
        ...section,
        title: `${section.year} ${capitalize(translate(`program.${section.program}`))}`.trim(),
      })),
    [filters, query, sections, sortOption, translate],
  );

  // Arranges the sections again with the same filters but without the query, to tell a failed
  // search from a history that is blank anyway. If the query leaves 0 sections and the filters
  // alone leave 3, the search has no match; if the filters alone leave 0, the search isn't the
  // reason. The second pass only runs when `data` is empty, and the direction doesn't affect the
  // count.
  const hasNoMatch = data.length === 0 && arrangeHistory(sections, filters, '', 'desc').length > 0;

  const openEntry = useCallback(
    ({ advancementType, id, program }: HistoryEntry) => {
      // A type that has no row in `historyTypes`, or a row without a route, has no detail screen.
      // Pressing such an entry does nothing, and the programme stays as it is.
      const route = historyTypes[advancementType]?.route;
      if (!route) return;
      // Switch the programme first, because the detail screens read it when they open.
      const own = programs?.find(({ programCode }) => programCode === program);
      // Switches only if the scout belongs to the entry's programme and it isn't the current one.
      // The dispatch isn't awaited, so navigation follows at once.
      if (own && program !== code) void dispatch(setUserProgram({ id: own.programId }));
      navigate(route, { id });
    },
    [code, dispatch, navigate, programs],
  );
  const openSummary = useCallback((program: string) => openModal('Summary2022', { program }), [openModal]);
  // Decides whether an entry can be pressed. Entries of the general programme always can; others
  // need a match among the scout's programmes. As long as the profile isn't in the store,
  // `programs` is undefined and those others get no `onPress`.
  const isOwnProgram = (program: string) => program === GENERAL_PROGRAM || programs?.some(({ programCode }) => programCode === program);

  // The alert has the error as its key, so a different error mounts a new alert instead of reusing
  // one that may have been dismissed. Rows of the type `summary` go to their own component,
  // because they open a modal for a whole programme rather than a single entry.
  return (
    <Layout id="trevana-history" isScoutScreen leftAction={<GoBackBtn />} scoutSelector title={translate('trevanaHistory.sceneTitle')}>
      {error ? <TvAlert key={error} message={translate(`trevanaHistory.error.${error}`)} timeForAutoDismiss={0} variant="error" /> : null}
      <SectionList
        contentStyle={styles.content}
        data={data}
        emptyComponent={<EmptyHistory hasNoMatch={hasNoMatch} />}
        header={
          <SearchBar
            filterImmediately={false}
            filters={filters}
            groupSortOrder
            onFiltersChange={setFilters}
            onQueryChange={setQuery}
            onSortSelected={setSortOption}
            query={query}
            selectedSort={sortOption}
            sortOptions={BY_DATE}
          />
        }
        headerUppercase={false}
        refreshControl={
          <RefreshControl
            colors={[theme.REFRESH_CONTROL_ICON_COLOR]}
            label={translate('refresh.action')}
            labelStyle={{ color: theme.TEXT }}
            onRefresh={() => dispatch(loadHistory(true))}
            progressBackgroundColor={theme.REFRESH_CONTROL_BACKGROUND}
            refreshing={loading}
            tintColor={theme.REFRESH_CONTROL_ICON_COLOR}
          />
        }
        renderItem={({ item }) =>
          item.advancementType === 'summary' ? (
            <HistorySummary onPress={openSummary} row={item} />
          ) : (
            <HistoryItem entry={item} onPress={isOwnProgram(item.program) ? openEntry : undefined} />
          )
        }
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  unread: { marginHorizontal: 24, marginTop: 16 },
});
