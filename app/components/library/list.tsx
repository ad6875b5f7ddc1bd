/*
 * Renders a styled, virtualised list from plain data and a render function. The type and the theme
 * decide the look of rows and separators. `List` memoises that look and its callbacks, then hands
 * each item to a memoised `Row`, which is skipped while its properties stay the same. This only
 * helps if callers keep `renderItem`, `itemProps` and `itemStyle` stable between renders.
 */
import { memo, useCallback, useMemo } from 'react';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { FlatList, View } from 'react-native';
import type { FlatListProps, StyleProp, ViewStyle } from 'react-native';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { contentColumn } from './content-column';
import { ListEmptyItem } from './list-empty-item';
import { useAppTheme } from './use-app-theme';

export type ListType = 'white' | 'gray' | 'card';

type RenderRow<Item, ItemProps> = (item: Item, index: number, itemProps: ItemProps) => ReactNode;

export interface ListProps<Item, ItemProps = object> {
  data: readonly Item[];
  renderItem: RenderRow<Item, ItemProps>;
  type?: ListType;
  /** Passed unchanged to `renderItem` as the third argument. */
  itemProps?: ItemProps;
  itemStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * Takes the place of the default caption, in which case `noItemsLabel` has no effect.
   */
  EmptyComponent?: ComponentType | ReactElement;
  noItemsLabel?: string;
  header?: ReactElement;
  footer?: ReactElement;
  horizontal?: boolean;
  scrollEnabled?: boolean;
  /**
   * Pass state here that `renderItem` reads from outside its arguments. Otherwise rows with
   * unchanged items keep showing the old state.
   */
  extraData?: unknown;
  refreshControl?: ReactElement;
  listKey?: string;
  /** Any properties of the `FlatList`. They override those above. */
  listProps?: Partial<FlatListProps<Item>>;
  testId?: string;
}

/**
 * One shared object for the defaults. A literal `{}` there would be a new value in each render and
 * would make every row render again.
 */
const NOTHING = {};

/**
 * White rows are divided by a line of height 1. Gray rows and cards have their own background and
 * are set apart by empty gaps of 6 and 26.
 */
const rowStyles: Record<ListType, (theme: AppTheme) => { row: ViewStyle; separator: ViewStyle }> = {
  white: (theme) => ({
    row: { marginHorizontal: theme.PADDING_HORIZONTAL, paddingVertical: 12 },
    separator: { height: 1, backgroundColor: theme.BACKGROUND_DARKEN },
  }),
  gray: (theme) => ({
    row: {
      marginHorizontal: theme.PADDING_HORIZONTAL,
      backgroundColor: theme.BACKGROUND_DARKEN,
      borderRadius: 3,
      padding: theme.PADDING_VERTICAL,
    },
    separator: { height: 6 },
  }),
  card: (theme) => ({
    row: {
      marginHorizontal: theme.PADDING_HORIZONTAL,
      backgroundColor: theme.BACKGROUND,
      borderRadius: 3,
      paddingVertical: 26,
      paddingHorizontal: 12,
      boxShadow: '0px 3px 6px rgba(0, 0, 0, 0.16)',
    },
    separator: { height: 26 },
  }),
};

interface RowProps {
  item: unknown;
  index: number;
  itemProps: unknown;
  /**
   * The `never` types let a render function for any item type fit here. The casts in `Row` are
   * therefore unchecked, and `List` must pass matching values.
   */
  renderItem: (item: never, index: number, itemProps: never) => ReactNode;
  style: StyleProp<ViewStyle>;
  /**
   * Not read by the row. A new value makes the memo's comparison fail, so the row renders again.
   */
  extraData: unknown;
}

const Row = memo(function Row({ item, index, itemProps, renderItem, style }: RowProps) {
  return <View style={style}>{renderItem(item as never, index, itemProps as never)}</View>;
});

/** Uses the item's key, else its id, else its index. */
export const listKeyOf = (item: unknown, index: number): string => {
  // The fallback object lets a null item reach its index instead of throwing.
  const { key, id } = (item ?? {}) as { key?: string | number; id?: string | number };
  return String(key || id || index);
};

/**
 * Renders few rows at a time, so that they fit into one frame, and two screens ahead in both directions, so that none are
 * missing while the user scrolls.
 */
const PACE = { maxToRenderPerBatch: 2, updateCellsBatchingPeriod: 16, windowSize: 5 };

/** A list of rows in the same style. Only the rows near the visible area are rendered. */
export const List = <Item, ItemProps = object>({
  data,
  renderItem,
  type = 'white',
  itemProps = NOTHING as ItemProps,
  itemStyle,
  contentStyle,
  separatorStyle,
  style,
  EmptyComponent,
  noItemsLabel,
  header,
  footer,
  horizontal = false,
  scrollEnabled = true,
  extraData = NOTHING,
  refreshControl,
  listProps,
  testId = '',
}: ListProps<Item, ItemProps>) => {
  const theme = useAppTheme();
  const look = useMemo(() => rowStyles[type](theme), [theme, type]);
  // Memoised because a new array in each render would count as a changed `style` for every row.
  const rowStyle = useMemo(() => [look.row, itemStyle], [look, itemStyle]);
  const renderRow = useCallback(
    ({ item, index }: { item: Item; index: number }) => (
      <Row extraData={extraData} index={index} item={item} itemProps={itemProps} renderItem={renderItem} style={rowStyle} />
    ),
    [extraData, itemProps, renderItem, rowStyle],
  );
  // The list uses this function as a component type. A new function in each render would make
  // React unmount and mount every separator again.
  const Separator = useCallback(() => <View style={[look.separator, separatorStyle]} />, [look, separatorStyle]);
  const empty = useMemo(() => EmptyComponent ?? <ListEmptyItem label={noItemsLabel} />, [EmptyComponent, noItemsLabel]);
  return (
    <FlatList
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={empty}
      ListFooterComponent={footer}
      ListHeaderComponent={header}
      contentContainerStyle={[!horizontal && contentColumn, contentStyle]}
      data={data}
      extraData={extraData}
      horizontal={horizontal}
      keyExtractor={listKeyOf}
      refreshControl={refreshControl as FlatListProps<Item>['refreshControl']}
      renderItem={renderRow}
      scrollEnabled={scrollEnabled}
      style={style}
      testID={`${testId}-list-testId`}
      {...PACE}
      {...listProps}
    />
  );
};
