/*
 * Lists each sort option twice, once per direction, and marks the row of the current order. A
 * press stores the order locally, which moves the mark, and reports it to the parent. The rows are
 * the same in both layouts, and `group` only decides whether they appear in a plain list or under
 * section headers. After mounting, a new `selected` property has no effect.
 */
import { memo, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { groupSortList } from 'app/state/advancements/list-helpers';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { List } from '../library/list';
import { useAppTheme } from '../library/use-app-theme';
import { SectionList } from '../library/section-list';

export interface SortOption {
  /** The property to sort the rows by. */
  orderBy: string;
  /**
   * Together with `orderBy`, this identifies an option. It also picks the wording of the
   * directions.
   */
  type: string;
  [field: string]: unknown;
}

export interface SelectedSort extends SortOption {
  direction: 'asc' | 'desc';
}

export interface SortOrderListProps {
  sortOptions: readonly SortOption[];
  onSortSelected: (selected: SelectedSort) => void;
  /**
   * Any part may be missing, but a row is marked only if property, type and direction all match.
   */
  selected?: Partial<SelectedSort>;
  group?: boolean;
}

/**
 * Sets the order of the two rows of each option.
 */
const DIRECTIONS = ['asc', 'desc'] as const;

/** The available sort orders, each ascending and descending. */
export const SortOrderList = memo(function SortOrderList({
  sortOptions,
  onSortSelected,
  selected: firstSelected,
  group = false,
}: SortOrderListProps) {
  const translate = useTranslate();
  const { FILTER_SELECTED } = useAppTheme();
  const [selected, setSelected] = useState(firstSelected);

  const choose = (option: SortOption, direction: SelectedSort['direction']) => {
    // The copy keeps any extra fields of the option, so the parent gets them back along with the
    // direction.
    const sort = { ...option, direction };
    setSelected(sort);
    onSortSelected(sort);
  };

  // Returns two rows for one option. The direction is enough as a key, because it only has to be
  // unique within this pair.
  const drawOption = (option: SortOption) =>
    DIRECTIONS.map((direction) => {
      // With "name", "text" and "asc" selected, the descending row for "name" stays unmarked.
      const chosen = selected?.orderBy === option.orderBy && selected.type === option.type && selected.direction === direction;
      const property = translate(`sorting.properties.${option.orderBy}`);
      return (
        <TouchableOpacity
          accessibilityRole="radio"
          aria-checked={chosen}
          key={direction}
          onPress={() => choose(option, direction)}
          style={styles.row}
          testID={`sort-${option.orderBy}-${option.type}-${direction}`}
        >
          <AppText size="large" style={styles.label} textTransform="capitalize">
            {`${property} [${translate(`sorting.types.${option.type}.${direction}`)}]`}
          </AppText>
          {chosen ? <Icon name="check-circle" size={16} style={{ color: FILTER_SELECTED }} /> : null}
        </TouchableOpacity>
      );
    });

  // The data doesn't change when a row is pressed, so `extraData` tells the lists to draw the mark
  // again. The section list wraps each option in an object with `item`, while the plain list hands
  // it to `drawOption` directly.
  return group ? (
    <SectionList
      data={groupSortList(sortOptions)}
      extraData={selected}
      headerUppercase={false}
      itemStyle={styles.grouped}
      listType="filterList"
      renderItem={({ item }) => drawOption(item as SortOption)}
    />
  ) : (
    <List data={sortOptions} extraData={selected} renderItem={drawOption} />
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 40 },
  label: { flex: 1 },
  grouped: { paddingHorizontal: 24 },
});
