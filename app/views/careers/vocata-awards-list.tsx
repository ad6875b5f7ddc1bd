/*
 * Lists the awards of the career programme and lets the user enter the day on which each was
 * earned. The screen merges two award lists from the store, narrows them by search text and
 * filters, and gives each remaining award to an AwardRow. A row keeps the picked day to itself
 * until the button is pressed; submit then dispatches it together with the viewed scout and
 * organization. The busy state, errors and the saved date reach the row as fields of its award.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { InputDatePicker } from 'app/components/inputs/input-date-picker';
import { Layout } from 'app/components/frame/layout';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { SearchBar } from 'app/components/inputs/search-bar';
import { Spinner } from 'app/components/library/spinner';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { careerImageOf } from 'app/components/pictures/career-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { filter } from 'app/state/advancements/list-helpers';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import type { AdvancementEntry } from 'app/state/advancements/types';
import { getVocataAwards } from 'app/state/awards/selectors';
import { forceGetAwards, forceGetUserAwards, setUserAwardStatus } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getViewedOrganizationGuid } from 'app/state/user/selectors';
import { formatDateForAPI } from 'app/utils/dates';
import { TvBodyText, TvButton, TvCard } from 'kit';
import { useChange } from '../advancement/use-change';
import type { SelectableFilter } from '../advancement/tile-list';
import { UnreadAwards } from '../awards/unread-awards';
import { AwardDate } from './award-date';

/** The width of an icon and a complete date. If there is less room, the button moves below. */
const DATE_WIDTH = 112;

/**
 * The row is memoized, so onSubmit needs a stable identity, or every row renders again with the
 * screen.
 */
interface AwardRowProps {
  award: AdvancementEntry;
  /** The day as "YYYY-MM-DD". */
  onSubmit: (award: AdvancementEntry, day: string) => void;
}

/**
 * Shows either the stored date or a picker with a button, never both. A date that is already
 * stored can't be changed from here.
 */
const AwardRow = memo(function AwardRow({ award, onSubmit }: AwardRowProps) {
  const translate = useTranslate();
  const { openModal } = useNavigate();
  const { FONT_SIZE_SCALE } = useAppTheme();
  const { id, name, dateEarned, error, modalLoading = false } = award;
  // The picked day is a draft that exists only in this row. It starts as the stored date, which
  // may be missing.
  const [day, setDay] = useState(dateEarned);
  // useState takes dateEarned only as its first value, so a date that arrives later has to be
  // copied in. It then replaces a day that was picked but not submitted.
  useChange(dateEarned, () => setDay(dateEarned));
  // Only a non-empty string can form the key of a message. A cleared error or another kind of
  // value opens no dialog.
  useChange(error, () => {
    if (typeof error === 'string' && error) {
      openModal('StateDialog', { variant: 'error', message: translate(`myAdvancements.vocata.errors.${error}`) });
    }
  });
  // The date field's minimum width grows with the font: at a scale of 1.5 it is 112 × 1.5 = 168.
  // The picker offers no day after today. The button stays disabled until there is a day and while
  // modalLoading is set, so the same date isn't submitted again during a request.
  return (
    <TvCard style={styles.card}>
      <View accessibilityLabel={name} role="group" style={styles.row}>
        <Image resizeMode="contain" source={careerImageOf(id)} style={styles.picture} />
        <View style={styles.content}>
          <TvBodyText numberOfLines={2}>{name}</TvBodyText>
          {dateEarned ? (
            <AwardDate award={award} />
          ) : (
            <View style={styles.entry}>
              <View style={[styles.date, { minWidth: DATE_WIDTH * FONT_SIZE_SCALE }]}>
                <InputDatePicker
                  containerStyle={styles.dateBox}
                  icon="event"
                  id="submitted-date"
                  inputStyle={styles.dateInput}
                  maximumDate={new Date()}
                  onChange={(date) => setDay(formatDateForAPI(date))}
                  placeholder={translate('myAdvancements.vocata.date')}
                  value={day}
                />
              </View>
              <TvButton
                disabled={!day || modalLoading}
                label={translate('global.submit')}
                onPress={() => onSubmit(award, day)}
                size="small"
              />
            </View>
          )}
        </View>
      </View>
      {modalLoading ? <Spinner style={styles.busy} /> : null}
    </TvCard>
  );
});

/** The awards of the career programme, each with a field for the date when it was earned. */
export const VocataAwards = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { lawEnforcementAwards, vocataAwards, loading = false } = useAppSelector(getVocataAwards);
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const scoutId = useViewedScoutId();
  const organizationGuid = useAppSelector(getViewedOrganizationGuid);
  const [query, setQuery] = useState('');
  // Built once per visit from the shared options. The copies carry the selection, so the
  // configuration itself stays unchanged.
  const [filters, setFilters] = useState(() =>
    advancementListConfig.vocataAwardFilters.map((option): SelectableFilter => ({ ...option, selected: false })),
  );
  // Merging and filtering run again only if a list, the search text or a filter changes, not when
  // only loading does.
  const shown = useMemo(
    () => filter([...vocataAwards, ...lawEnforcementAwards], query, filters),
    [filters, lawEnforcementAwards, query, vocataAwards],
  );
  const online = useAppSelector(({ app }) => app.online);
  // Read again, because another device may have recorded a date first.
  useChange(online, () => {
    // Going offline is a change too, but there is nothing to read then.
    if (online) void dispatch(forceGetUserAwards(scoutId));
  });
  // Reads the scout's records and the general award list, as the rows combine data about both.
  const refresh = () => {
    void dispatch(forceGetUserAwards(scoutId));
    void dispatch(forceGetAwards());
  };
  // The identity stays the same until the scout or the organization changes, which lets the
  // memoized rows skip a render while the user types in the search bar.
  const submit = useCallback(
    ({ id, userAwardId }: AdvancementEntry, day: string) =>
      void dispatch(setUserAwardStatus(id, userAwardId, scoutId, day, organizationGuid)),
    [dispatch, organizationGuid, scoutId],
  );
  const title = translate('myAdvancements.vocata.awards');
  // The text for an empty list waits until the record has been read, because an empty list says
  // nothing before that.
  return (
    <Layout id="vocata-awards" isScoutScreen leftAction={<GoBackBtn />} title={title}>
      <ScrollViewRefresh onRefresh={refresh} refreshing={loading} showsEveryLoad>
        <SearchBar
          filterImmediately={false}
          filterInline
          filters={filters}
          onFiltersChange={setFilters}
          onQueryChange={setQuery}
          placeholder={translate('myAdvancements.vocata.filter')}
          query={query}
          renderSectionHeader={false}
          resultsType={title}
        />
        <View style={styles.list}>
          <UnreadAwards />
          {shown.map((award) => (
            <AwardRow award={award} key={award.id} onSubmit={submit} />
          ))}
          {shown.length === 0 && !isUnread ? (
            <TvBodyText style={styles.empty}>{translate('myAdvancements.vocata.noVocataAwards')}</TvBodyText>
          ) : null}
        </View>
      </ScrollViewRefresh>
    </Layout>
  );
};

/**
 * The entry's flexWrap works together with the minimum width of the date field: without wrapping,
 * the button couldn't move below. The busy style lies over the whole card, so the spinner covers
 * the picture, the name and the field.
 */
const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
  card: { padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 56, height: 56 },
  content: { flex: 1, gap: 8 },
  entry: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  date: { flex: 1 },
  /** High enough to press with a finger. */
  dateBox: { minHeight: 44, borderRadius: 8 },
  dateInput: { minHeight: 42 },
  busy: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(128, 128, 128, 0.3)' },
  empty: { textAlign: 'center', padding: 24 },
});
