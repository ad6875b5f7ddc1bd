/*
 * Combines a search field, the filter and sort controls, and a legend that describes what is
 * applied to the list. Typed text goes to the parent through `onQueryChange`, and comes back as
 * `query` to decide on the legend and the children. The bar stores none of this itself. Properties
 * that it doesn't name are handed on to the filter and sort controls.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvSearchBar } from 'kit';
import { capitalize } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { afterInteractions } from 'app/platform/after-interactions';
import { AppText } from '../library/app-text';
import { contentColumn } from '../library/content-column';
import { onGround } from '../library/on-ground';
import { useAppTheme } from '../library/use-app-theme';
import { FiltersAndSort, isSorted } from './filters-and-sort';
import type { FiltersAndSortProps } from './filters-and-sort';
import type { FilterRecord } from './filters-list';

export interface SearchBarProps<Filter extends FilterRecord> extends FiltersAndSortProps<Filter> {
  /**
   * Called with the text as it is, without trimming, and from a callback given to
   * `afterInteractions` instead of directly.
   */
  onQueryChange: (query: string) => void;
  /** The current query of the screen. It affects the legend and the children, but not the field. */
  query?: string;
  /**
   * An empty one shows the translated word for search.
   */
  placeholder?: string;
  /** The plural name of the listed items. */
  resultsType?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * Drawn below the legend, and only while `query` isn't empty.
   */
  children?: ReactNode;
  nightMode?: boolean;
  searchBarStyle?: StyleProp<ViewStyle>;
  onCancel?: () => void;
}

/**
 * `memo` would lose the type parameter `Filter`, so the exported component is cast back to the
 * type of this function.
 */
const Bar = <Filter extends FilterRecord>({
  onQueryChange,
  query = '',
  placeholder = '',
  resultsType,
  containerStyle,
  style,
  children,
  ...buttons
}: SearchBarProps<Filter>) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // These are only read here. They stay in `buttons`, so the controls receive them too, without
  // the defaults set here.
  const { filters = [], sortOptions = [], selectedSort, filterInline = false } = buttons;

  const search = (text: string) =>
    afterInteractions(() => {
      // The animation applies to the next change of layout, so it is requested together with the
      // query that causes this change.
      onQueryChange(text);
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    });

  // A sort without a direction is described as ascending.
  const sortLegend = isSorted(selectedSort)
    ? translate('sorting.helperLegend', {
        property: translate(`sorting.properties.${selectedSort?.orderBy}`),
        direction: translate(`sorting.types.${selectedSort?.type}.${selectedSort?.direction ?? 'asc'}`),
      })
    : '';
  // One selected filter is enough, even with an empty query. The wording falls back to a general
  // word for items.
  const filterLegend =
    query !== '' || filters.some(({ selected }) => selected)
      ? translate('global.filteredResults', { resultsType: resultsType ?? translate('global.items') })
      : '';
  // Empty parts are dropped first, so the line break appears only when the list is both sorted and
  // filtered.
  const legend = [sortLegend, filterLegend].filter(Boolean).join('\n ');
  // Without filters and sort options there are no controls. Otherwise they are drawn once, either
  // beside the field or below it, depending on `filterInline`.
  const panels = filters.length > 0 || sortOptions.length > 0 ? <FiltersAndSort {...buttons} /> : null;

  return (
    <View style={[styles.bar, contentColumn, { paddingHorizontal: theme.PADDING_HORIZONTAL }, style]}>
      <View style={[styles.searchRow, containerStyle]}>
        <View style={styles.field}>
          <TvSearchBar onSearch={search} placeholder={placeholder || capitalize(translate('global.search'))} />
        </View>
        {filterInline ? panels : null}
      </View>
      {filterInline ? null : panels}
      {legend ? (
        <AppText accessibilityLiveRegion="polite" id="search-legend" style={[styles.legend, { color: onGround(theme.BLUE, theme) }]}>
          {legend}
        </AppText>
      ) : null}
      {query !== '' ? children : null}
    </View>
  );
};

/** The top of a list screen. It reports the query, the filters and the order, and the screen applies them. */
export const SearchBar = memo(Bar) as typeof Bar;

const styles = StyleSheet.create({
  bar: { paddingVertical: 12 },
  searchRow: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  legend: { textAlign: 'center', marginTop: 8 },
});
