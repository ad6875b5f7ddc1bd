/*
 * Wraps React Native's section list with the app's separators, headers, empty state and row
 * background. Sections pass through unchanged: the native list calls back for each row and section
 * header, and this component wraps the results. Rows can be drawn by `renderItem` or be React
 * elements already.
 */
import type { TextKey } from 'app/i18n/texts';
import { useCallback } from 'react';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { SectionList as NativeSectionList, View } from 'react-native';
import type { RefreshControlProps, StyleProp, ViewStyle } from 'react-native';
import { contentColumn } from './content-column';
import { ListEmptyItem } from './list-empty-item';
import { useAppTheme } from './use-app-theme';
import { SectionHeader } from './section-header';

export interface ListSection<Item> {
  /**
   * Needed for a header to appear. A section with only `translateTitle` shows none, because the
   * header is rendered only when `title` isn't empty.
   */
  title?: string;
  translateTitle?: TextKey;
  data: readonly Item[];
}

export interface SectionListProps<Item> {
  data: readonly ListSection<Item>[];
  renderItem?: (row: { item: Item; index: number; section: ListSection<Item> }) => ReactNode;
  itemStyle?: StyleProp<ViewStyle>;
  listType?: 'default' | 'filterList';
  headerUppercase?: boolean;
  /**
   * Pass a stable object: a new one on each render makes a new separator component, and every
   * separator is mounted again.
   */
  separatorStyle?: StyleProp<ViewStyle>;
  emptyComponent?: ReactElement | ComponentType;
  header?: ReactElement;
  refreshControl?: ReactElement<RefreshControlProps>;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /**
   * Pass whatever the rows depend on besides `data`. The native list doesn't render again while
   * its props are shallowly equal.
   */
  extraData?: unknown;
  horizontal?: boolean;
}

// For sections whose items are already React elements.
const asItIs = <Item,>({ item }: { item: Item }): ReactNode => item as ReactNode;

/** A list divided into titled sections. */
export const SectionList = <Item,>({
  data,
  renderItem = asItIs,
  itemStyle,
  listType = 'default',
  headerUppercase = true,
  separatorStyle,
  emptyComponent = ListEmptyItem,
  header,
  refreshControl,
  contentStyle,
  style,
  extraData,
  horizontal = false,
}: SectionListProps<Item>) => {
  const { BACKGROUND, COMPONENT_SEPARATOR } = useAppTheme();
  // Memoised, because a new component on every render would mount each separator again.
  const Separator = useCallback(
    () => <View style={[{ height: 1, backgroundColor: COMPONENT_SEPARATOR }, separatorStyle]} />,
    [COMPONENT_SEPARATOR, separatorStyle],
  );
  // Row keys are positions within a section, so after a reordering the state inside a row stays
  // with its position, not with its item. Null and undefined items render no row. The centred
  // column style is left out for horizontal lists, and headers scroll away with their rows on both
  // platforms.
  return (
    <NativeSectionList<Item, ListSection<Item>>
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={emptyComponent}
      ListHeaderComponent={header}
      contentContainerStyle={[!horizontal && contentColumn, contentStyle]}
      extraData={extraData}
      horizontal={horizontal}
      keyExtractor={(_, index) => `list-item-${index}`}
      keyboardShouldPersistTaps="handled"
      refreshControl={refreshControl}
      renderItem={({ item, index, section }) =>
        item === undefined || item === null ? null : (
          <View style={[{ backgroundColor: BACKGROUND }, itemStyle]}>{renderItem({ item, index, section })}</View>
        )
      }
      renderSectionHeader={({ section: { title, translateTitle } }) =>
        title ? <SectionHeader title={title} translateTitle={translateTitle} type={listType} uppercase={headerUppercase} /> : null
      }
      sections={data as ListSection<Item>[]}
      stickySectionHeadersEnabled={false}
      style={style}
    />
  );
};
