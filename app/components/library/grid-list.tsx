import { FlatList } from 'react-native';
import type { FlatListProps } from 'react-native';

export interface GridListProps<Item> extends FlatListProps<Item> {
  numColumns?: number;
}

/** The platform's `FlatList`, laid out as a grid. */
export const GridList = <Item,>({ numColumns = 2, ...props }: GridListProps<Item>) => (
  // A `FlatList` can't change its number of columns after it has mounted. The key mounts a new one instead.
  <FlatList {...props} key={numColumns} numColumns={numColumns} />
);
