import { memo, useCallback, useMemo } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { FlatList, View, useWindowDimensions } from 'react-native';
import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';
import { useAppTheme } from './use-app-theme';

interface Filler {
  mock: true;
  id: string;
}

export interface GridProps<Item> extends Omit<FlatListProps<Item>, 'data' | 'renderItem' | 'keyExtractor' | 'numColumns'> {
  data: readonly Item[];
  renderCell: (item: Item, index: number) => ReactNode;
  columns?: number;
  /** The maximum number of rows. 0 shows all items. */
  maxRows?: number;
  /** Also called for the empty cells of the last row. */
  keyExtractor?: (item: Item, index: number) => string;
  columnStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  /** A new value mounts a new list instead of updating the old one. */
  keyId?: string;
  nightMode?: boolean;
}

/** Uses the id, so that a cell moves with its item when the grid is filtered. Items without an id use their index. */
export const defaultKeyExtractor = (item: unknown, index: number): string => {
  const { id, userAwardId } = (item ?? {}) as { id?: unknown; userAwardId?: unknown };
  if (id === undefined && userAwardId === undefined) return `index:${index}`;
  // A scout can earn the same award more than once.
  return `id:${[id, userAwardId].filter(Boolean).join('-')}`;
};

const isFiller = (item: unknown): item is Filler => (item as Partial<Filler> | null)?.mock === true;

/** The visible items, with empty cells that complete the last row. */
export const gridCells = <Item,>(data: readonly Item[], columns: number, maxRows = 0): (Item | Filler)[] => {
  const visible = maxRows ? data.slice(0, maxRows * columns) : data;
  const missing = (columns - (visible.length % columns)) % columns;
  return [...visible, ...Array.from({ length: missing }, (_, place): Filler => ({ mock: true, id: `mock-${place}` }))];
};

/** Returns the wanted number of columns, or fewer if the cells would be too narrow. */
export const columnsThatFit = (wanted: number, width: number, cellWidth: number): number =>
  Math.max(1, Math.min(wanted, Math.floor(width / cellWidth)));

/** The same for a grid that is narrower than the window by `around`. Large text needs wider cells. */
export const useColumns = (wanted: number, cellWidth: number, around = 0): number => {
  const { FONT_SIZE_SCALE } = useAppTheme();
  return columnsThatFit(wanted, useWindowDimensions().width - around, cellWidth * Math.max(1, FONT_SIZE_SCALE));
};

interface RenderItemProps {
  item: unknown;
  index: number;
  renderCell: (item: never, index: number) => ReactNode;
  nightMode: boolean;
  extraData: unknown;
}

const RenderItem = memo(function RenderItem({ item, index, renderCell }: RenderItemProps) {
  return renderCell(item as never, index);
});

const GridList = <Item,>({
  data,
  renderCell,
  columns = 4,
  maxRows,
  keyExtractor = defaultKeyExtractor,
  initialNumToRender = 12,
  style,
  columnStyle,
  itemStyle,
  keyId,
  nightMode = false,
  extraData,
  ...listProps
}: GridProps<Item>) => {
  const { isTablet, GRID_PADDING_HORIZONTAL, GRID_GUTTER_HORIZONTAL } = useAppTheme();
  const cells = useMemo(() => gridCells(data, columns, maxRows), [data, columns, maxRows]);
  const keyOf = keyExtractor as (item: Item | Filler, index: number) => string;
  const renderItem = useCallback(
    ({ item, index }: { item: Item | Filler; index: number }) =>
      isFiller(item) ? (
        <View style={[{ flex: 1, padding: isTablet ? 21 : 15 }, itemStyle]} />
      ) : (
        <RenderItem extraData={extraData} index={index} item={item} nightMode={nightMode} renderCell={renderCell} />
      ),
    [extraData, isTablet, itemStyle, nightMode, renderCell],
  );
  const row: ViewStyle = {
    paddingHorizontal: GRID_PADDING_HORIZONTAL - GRID_GUTTER_HORIZONTAL,
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    width: '100%',
  };
  return (
    <FlatList
      // Tiles are expensive to render. Three screens ahead are enough for fast scrolling, and a search has fewer tiles to remove.
      windowSize={7}
      {...(listProps as Partial<FlatListProps<Item | Filler>>)}
      columnWrapperStyle={columns > 1 ? [row, columnStyle] : undefined}
      data={cells}
      extraData={extraData}
      initialNumToRender={initialNumToRender}
      // A list can't change its number of columns after it has mounted.
      key={`${keyId ?? 'grid'}-${columns}`}
      keyExtractor={keyOf}
      numColumns={columns}
      renderItem={renderItem}
      style={[{ flexDirection: 'column' }, style]}
    />
  );
};

/** A grid of equal cells. Only the rows near the visible area are rendered. */
export const Grid = memo(GridList) as <Item>(props: GridProps<Item>) => ReactElement;
