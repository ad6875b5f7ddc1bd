import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalize } from 'kit/utils/text';
import { FormFieldCheckBox } from './form-field-check-box';
import { formFieldStyles } from './form-field-styles';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { useColumns } from '../library/grid';
import { useAppTheme } from '../library/use-app-theme';

export interface FilterRecord {
  /** The group that the filter belongs to. */
  type: string;
  name: string;
  selected?: boolean;
  key?: string;
}

export interface FiltersListProps<Filter extends FilterRecord> {
  filters: readonly Filter[];
  onFiltersChange: (filters: Filter[], anySelected: boolean) => void;
  /** `false` reports the filters only when the user presses the results button. */
  filterImmediately?: boolean;
  renderSectionHeader?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Wide enough for the longest word next to its check box. */
const COLUMN_WIDTH = 180;

const byType = <Filter extends FilterRecord>(filters: readonly Filter[]): [string, Filter[]][] => {
  const groups = new Map<string, Filter[]>();
  for (const filter of filters) groups.set(filter.type, [...(groups.get(filter.type) ?? []), filter]);
  return [...groups];
};

/** Toggles one filter. Filters with the same type and name are toggled together. */
const toggleFilter = <Filter extends FilterRecord>(filters: readonly Filter[], { type, name, selected }: Filter): Filter[] =>
  filters.map((filter) => ({
    ...filter,
    selected: filter.type === type && filter.name === name ? !selected : (filter.selected ?? false),
  }));

const Filters = <Filter extends FilterRecord>({
  filters: given,
  onFiltersChange,
  filterImmediately = true,
  renderSectionHeader = true,
  style,
}: FiltersListProps<Filter>) => {
  const theme = useAppTheme();
  const columns = useColumns(2, COLUMN_WIDTH);
  const translate = useTranslate();
  const [filters, setFilters] = useState(() => [...given]);
  const [changed, setChanged] = useState(false);
  // `formFieldStyles` reads the theme itself, so it must run again when the theme changes.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  const fieldStyles = useMemo(() => formFieldStyles({}), [theme]);
  const report = (list: Filter[]) =>
    onFiltersChange(
      list,
      list.some(({ selected }) => selected),
    );
  const toggle = (filter: Filter) => {
    const next = toggleFilter(filters, filter);
    setFilters(next);
    setChanged(true);
    if (filterImmediately) report(next);
  };
  return (
    <View>
      {byType(filters).map(([type, group]) => (
        <View key={`list-${type}`}>
          {renderSectionHeader ? (
            <AppText bold id={['filterSection', type]} style={{ color: theme.TEXT, fontSize: theme.FONT_LARGE_SIZE, marginTop: 14 }}>
              {translate(`filters.section.${type}`)}
            </AppText>
          ) : null}
          <View style={[styles.columns, style]}>
            {group.map((filter) => (
              <FormFieldCheckBox
                checkboxColor={theme.TEXT}
                checkboxContainerStyle={styles.box}
                checked={filter.selected ?? false}
                containerStyle={[styles.field, columns === 2 && styles.half]}
                key={filter.key ?? filter.name}
                label={capitalize(translate(`filters.filter.${filter.name}`))}
                onChange={() => toggle(filter)}
                styles={fieldStyles}
                type="checkBox"
              />
            ))}
          </View>
        </View>
      ))}
      {filterImmediately ? null : (
        <View style={styles.results}>
          <Button
            color="filterResults"
            disabled={!changed}
            label={translate('filters.showResults')}
            onPress={() => report(filters)}
            size="small"
            uppercase={false}
          />
        </View>
      )}
    </View>
  );
};

/** Check boxes in groups. Keeps its own copy of the filters while it is mounted. */
export const FiltersList = memo(Filters) as typeof Filters;

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap' },
  field: { width: '100%', paddingHorizontal: 0 },
  half: { width: '50%' },
  box: { marginRight: -7 },
  results: { alignItems: 'center', marginTop: 14 },
});
