/*
 * Draws a filter button and a sort button, each present only if it has something to offer, and
 * opens one panel at a time in a popup window. The popup covers the whole window, so the row of
 * buttons is measured in window coordinates and the panel starts at its lower edge. Filter changes
 * pass through this component to the caller and also decide the button's colour, while a chosen
 * order goes straight to the caller and comes back as `selectedSort`.
 */
import { memo, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { PopupWindow } from 'kit/components/popup-window';
import { useTranslate } from 'app/i18n/utils-provider';
import { Button } from '../library/button';
import type { ButtonProps } from '../library/button';
import { contentColumn } from '../library/content-column';
import { FiltersList } from './filters-list';
import type { FilterRecord } from './filters-list';
import { useAppTheme } from '../library/use-app-theme';
import { SortOrderList } from './sort-order-list';
import type { SelectedSort, SortOption } from './sort-order-list';

export interface FiltersAndSortProps<Filter extends FilterRecord> {
  filters?: readonly Filter[];
  onFiltersChange?: (filters: Filter[], anyFilterSelected: boolean) => void;
  /**
   * If false, the panel also closes when the filter list reports its result.
   */
  filterImmediately?: boolean;
  renderSectionHeader?: boolean;
  sortOptions?: readonly SortOption[];
  /** An empty object means that no order was chosen. */
  selectedSort?: Partial<SelectedSort>;
  onSortSelected?: (selected: SelectedSort) => void;
  groupSortOrder?: boolean;
  /**
   * Shows the buttons without labels. The names then go to screen readers instead.
   */
  filterInline?: boolean;
  /** `null` colours the buttons by their state. Any object, even an empty one, gives them fixed colours. */
  buttonCustomProps?: Partial<ButtonProps> | null;
  buttonContainerStyle?: StyleProp<ViewStyle>;
}

type Panel = 'filter' | 'sort';

/**
 * In ms. Several layout events and presses within this time lead to one measurement.
 */
const MEASURE_DELAY = 100;
/**
 * Shared defaults keep the same reference between renders, unlike literals in the parameter list.
 */
const NO_FILTERS: readonly never[] = [];
const NO_OPTIONS: readonly SortOption[] = [];
const NO_SORT: Partial<SelectedSort> = {};
const noAction = () => undefined;

/**
 * Counts keys, not values: `{}`, `null` and `undefined` mean unsorted, and an object with any key
 * means sorted.
 */
export const isSorted = (sort: Partial<SelectedSort> | null | undefined): boolean => Object.keys(sort ?? {}).length > 0;

const FilterAndSortButtons = <Filter extends FilterRecord>({
  filters = NO_FILTERS,
  onFiltersChange = noAction,
  filterImmediately = true,
  renderSectionHeader = true,
  sortOptions = NO_OPTIONS,
  selectedSort = NO_SORT,
  onSortSelected = noAction,
  groupSortOrder = false,
  filterInline = false,
  buttonCustomProps = {},
  buttonContainerStyle,
}: FiltersAndSortProps<Filter>) => {
  const translate = useTranslate();
  const { BACKGROUND_DARKEN, PADDING_HORIZONTAL } = useAppTheme();
  // One value for both panels, so they cannot be open together. `undefined` means closed.
  const [open, setOpen] = useState<Panel>();
  // Taken from the filters on the first render. After that, it follows what the filter list
  // reports, not new `filters` props.
  const [anyFilterSelected, setAnyFilterSelected] = useState(() => filters.some(({ selected }) => selected));
  // In window coordinates. `bottom` is the lower edge of the button row, where the panel begins.
  const [place, setPlace] = useState({ x: 0, width: 0, bottom: 0 });
  const row = useRef<View>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Stops a waiting measurement when the component unmounts.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Measures the row after a pause. A row at y 100 with a height of 38 gives a `bottom` of 138,
  // which becomes the height of the upper veil. The ref may be empty by then, hence the `?.`.
  const measure = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => row.current?.measureInWindow((x, y, width, height) => setPlace({ x, width, bottom: y + height })),
      MEASURE_DELAY,
    );
  };
  const close = () => setOpen(undefined);
  // A press on the button of the open panel closes it; a press on the other button switches
  // panels.
  const toggle = (panel: Panel) => {
    // The row can move without a layout event of its own, for example when a parent scrolls, so
    // its place is read again on each press. The panel opens with the last known place and is
    // corrected when the measurement arrives.
    measure();
    setOpen((shown) => (shown === panel ? undefined : panel));
  };

  // The colours of one button. It is spread after the button's other props, so custom props can
  // replace those too, even `onPress`.
  const look = (panel: Panel, active: boolean): Partial<ButtonProps> => {
    // `null` has to be passed explicitly: a missing prop becomes `{}` and selects the fixed
    // colours. A `color` in the custom props wins over `custom`.
    if (buttonCustomProps !== null) return { color: 'custom', ...buttonCustomProps };
    // Active filters or a chosen order take precedence over the colour of an open panel.
    if (active) return { color: 'filterResults' };
    return { color: open === panel ? 'filterSelected' : 'filter' };
  };
  // The close button is between the two buttons. If there is no room there, it covers the one that opened the panel.
  const closeSide = !filterInline ? 'center' : open === 'sort' ? 'flex-end' : 'flex-start';
  // The caller's style comes last and can override the margins.
  const rowStyle = [styles.row, filterInline ? styles.rowInline : styles.rowBelow, buttonContainerStyle];

  // The popup stacks three parts: a veil down to the lower edge of the row, the panel, and a
  // second veil for the rest. In the upper veil, a row with the measured `x` and `width` is pushed
  // to the bottom, which puts the close button level with the original buttons. A press on either
  // veil closes the panel.
  return (
    <>
      <View onLayout={measure} ref={row} style={rowStyle}>
        {filters.length > 0 ? (
          <Button
            accessibilityLabel={filterInline ? translate('global.filter') : undefined}
            iconRight="filter-list"
            id="open-filter"
            label={filterInline ? undefined : translate('global.filter')}
            onPress={() => toggle('filter')}
            size="small"
            uppercase={false}
            {...look('filter', anyFilterSelected)}
          />
        ) : null}
        <View style={styles.gap} />
        {sortOptions.length > 0 ? (
          <Button
            accessibilityLabel={filterInline ? translate('global.sortBy') : undefined}
            iconRight="sort"
            id="sortOption-open"
            label={filterInline ? undefined : translate('global.sortBy')}
            onPress={() => toggle('sort')}
            size="small"
            uppercase={false}
            {...look('sort', isSorted(selectedSort))}
          />
        ) : null}
      </View>
      <PopupWindow
        accessibilityLabel={translate(open === 'sort' ? 'global.sortBy' : 'global.filter')}
        animationType="none"
        onRequestClose={close}
        visible={open !== undefined}
      >
        <Pressable
          accessibilityLabel={translate('global.close')}
          onPress={close}
          style={[styles.veil, styles.top, { height: place.bottom }]}
          tabIndex={-1}
          testID="filters-veil"
        >
          <View style={[styles.row, { marginLeft: place.x, width: place.width, justifyContent: closeSide }]}>
            <Button
              accessibilityLabel={translate('global.close')}
              color="filter"
              iconRight="close"
              id={['closeModal', open ?? '']}
              onPress={close}
              size="small"
            />
          </View>
        </Pressable>
        <View style={[styles.panel, { backgroundColor: BACKGROUND_DARKEN }]}>
          {open === 'filter' ? (
            <ScrollView contentContainerStyle={[contentColumn, { paddingHorizontal: PADDING_HORIZONTAL, paddingVertical: 12 }]}>
              <FiltersList
                filterImmediately={filterImmediately}
                filters={filters}
                onFiltersChange={(next, anySelected) => {
                  // The caller hears of the new filters before the button changes its colour and
                  // the panel closes.
                  onFiltersChange(next, anySelected);
                  setAnyFilterSelected(anySelected);
                  // With immediate filtering the panel stays open, so the user can change several
                  // filters in a row.
                  if (!filterImmediately) close();
                }}
                renderSectionHeader={renderSectionHeader}
              />
            </ScrollView>
          ) : null}
          {open === 'sort' ? (
            <SortOrderList group={groupSortOrder} onSortSelected={onSortSelected} selected={selectedSort} sortOptions={sortOptions} />
          ) : null}
        </View>
        <Pressable
          accessibilityLabel={translate('global.close')}
          onPress={close}
          style={[styles.veil, styles.bottom]}
          tabIndex={-1}
          testID="filters-veil-bottom"
        />
      </PopupWindow>
    </>
  );
};

/** The filter and sort buttons, and the panel that opens below them. */
export const FiltersAndSort = memo(FilterAndSortButtons) as typeof FilterAndSortButtons;

/**
 * `row` also shapes the close button's row inside the veil, so its height of 38 keeps both
 * aligned. The panel may shrink while the lower veil keeps at least 48, which leaves room to press
 * outside a long panel.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 38 },
  rowInline: { marginLeft: 8 },
  rowBelow: { marginTop: 4 },
  gap: { flex: 1 },
  veil: { backgroundColor: '#00000030' },
  top: { justifyContent: 'flex-end' },
  panel: { flexShrink: 1, boxShadow: '0px 2px 4px rgba(0, 0, 0, 0.16)' },
  bottom: { flexGrow: 1, minHeight: 48 },
});
