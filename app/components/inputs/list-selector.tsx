/*
 * Draws a single-choice list by giving each item the same `selected` id and `handleSelect`, so the
 * choice itself stays with the parent.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { List } from '../library/list';
import { ItemSelect } from './item-select';
import type { ItemSelectProps, SelectableItem } from './item-select';

export interface ListSelectProps extends Pick<ItemSelectProps, 'handleSelect' | 'selected'> {
  items?: SelectableItem[];
  itemStyle?: StyleProp<ViewStyle>;
  checkboxStyle?: StyleProp<TextStyle>;
}

const NO_ITEMS: SelectableItem[] = [];

/**
 * `selected` also goes in as `extraData`, because `data` stays the same array when only the choice
 * changes.
 */
export const ListSelect = ({ items = NO_ITEMS, selected, handleSelect, itemStyle, checkboxStyle }: ListSelectProps) => (
  <List
    data={items}
    extraData={selected}
    itemStyle={itemStyle}
    renderItem={(item: SelectableItem) => (
      <ItemSelect checkboxStyle={checkboxStyle} handleSelect={handleSelect} item={item} selected={selected} />
    )}
  />
);

export { ListSelect as ListSelector };
