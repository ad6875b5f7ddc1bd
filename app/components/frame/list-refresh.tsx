/*
 * Joins a list to the pull-to-refresh wrapper. The wrapper hands its state and refresh control to
 * the inner component, which draws the messages first and the list below them. The control goes to
 * the list itself, so the pull is made on the rows, and the messages stay in place while the rows
 * scroll.
 */
import { memo } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { List } from '../library/list';
import type { ListProps } from '../library/list';
import { RefreshNotices } from './refresh-notices';
import type { RefreshNoticesProps } from './refresh-notices';
import { refreshScroll } from './refresh-scroll';
import type { RefreshedContainerProps, RefreshProps } from './refresh-scroll';

export interface ListRefreshProps<Row = unknown> extends RefreshNoticesProps, Pick<ListProps<Row>, 'type' | 'noItemsLabel' | 'listProps'> {
  data?: readonly Row[];
  renderItem?: (item: Row, index: number) => ReactNode;
  header?: ReactElement;
  footer?: ReactElement;
  itemStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** False for a list inside another scroll view. */
  scrollEnabled?: boolean;
  id?: string;
}

/**
 * One shared array for renders without data. A fresh empty array each time would look like changed
 * data to the list.
 */
const NO_ROWS: readonly unknown[] = [];
/**
 * Stands in for a missing renderItem, so the list has a function to call; null draws nothing for
 * the row.
 */
const drawNothing = () => null;

const RefreshableList = memo(function RefreshableList(props: ListRefreshProps & RefreshedContainerProps) {
  const { data = NO_ROWS, renderItem = drawNothing } = props;
  return (
    <View style={styles.fill}>
      <RefreshNotices {...props} />
      <List
        data={data}
        footer={props.footer}
        header={props.header}
        itemStyle={props.itemStyle}
        listProps={props.listProps}
        noItemsLabel={props.noItemsLabel}
        refreshControl={props.refreshControl}
        renderItem={renderItem}
        scrollEnabled={props.scrollEnabled}
        style={props.style}
        testId={props.id}
        type={props.type}
      />
    </View>
  );
});

/** A list with pull to refresh. */
export const ListRefresh = refreshScroll<ListRefreshProps>(RefreshableList) as <Row>(
  props: ListRefreshProps<Row> & RefreshProps,
) => ReactElement;

/**
 * Lets the list take the height that the messages leave.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
