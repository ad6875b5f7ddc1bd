import { FlatList } from 'react-native';
import type { FlatListProps } from 'react-native';

export interface GridListProps<Item> extends FlatListProps<Item> {
  /** Cells side by side. */
  numColumns?: number;
}

/** The platform's list, laid out in a grid of cells. */
export const GridList = <Item,>({ numColumns = 2, ...props }: GridListProps<Item>) => (
  // The platform cannot change the count of columns of a list that is shown.
  <FlatList {...props} key={numColumns} numColumns={numColumns} />
);
