import { useMemo, useState } from 'react';
import type { Dispatch, SetStateAction } from 'react';

export interface Filter {
  name: string;
  group?: string | null;
}

export type FilterSelection = Record<string, boolean>;

/** Returns the selection, its setter, the position of each filter by name, and whether any filter is selected. */
export const useFilters = (
  filters: readonly Filter[],
  initialSelectedFilters: readonly string[],
): [FilterSelection, Dispatch<SetStateAction<FilterSelection>>, Record<string, number>, boolean] => {
  const [selection, setSelection] = useState<FilterSelection>(() =>
    Object.fromEntries(filters.map(({ name }) => [name, initialSelectedFilters.includes(name)])),
  );
  const positions = useMemo(() => Object.fromEntries(filters.map(({ name }, position) => [name, position])), [filters]);
  const isAnySelected = useMemo(() => Object.values(selection).some(Boolean), [selection]);
  return [selection, setSelection, positions, isAnySelected];
};

/**
 * Groups the filters, in the order of each group's first filter. `others` are those without a group: first undefined, then
 * null, then empty.
 */
export const groupFilters = <T extends Filter>(filters: readonly T[]) => {
  const groups = new Map<string, T[]>();
  for (const filter of filters) {
    if (filter.group) groups.set(filter.group, [...(groups.get(filter.group) ?? []), filter]);
  }
  const others = [undefined, null, ''].flatMap((missing) => filters.filter(({ group }) => group === missing));
  return { groups: [...groups.entries()], others };
};

/** The selected filters in their original order. */
export const getSelectedFilters = <T extends Filter>(filters: readonly T[], selection: FilterSelection): T[] =>
  filters.filter(({ name }) => selection[name] === true);
