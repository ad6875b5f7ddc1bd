/*
 * Draws an item's image, translated name and check box, and passes the id and the item to
 * `handleSelect` when the box changes. It keeps no state: the box is checked if the item's id
 * equals `selected`, so the parent must update `selected` to move the mark.
 */
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, TextStyle } from 'react-native';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { CheckBox } from './check-box';
import { CircleImage } from '../library/circle-image';
import { useAppTheme } from '../library/use-app-theme';

export interface SelectableItem {
  id?: string;
  /** Key of the item's text. */
  name?: TextKey;
  image?: ImageSourcePropType;
}

export interface ItemSelectProps {
  item?: SelectableItem;
  selected?: string;
  handleSelect: (id: string, item: SelectableItem) => void;
  checkboxStyle?: StyleProp<TextStyle>;
}

/**
 * One shared object, so the default item stays the same between renders.
 */
const NO_ITEM: SelectableItem = {};

/** One row of a single-choice list. */
export const ItemSelect = ({ item = NO_ITEM, selected, handleSelect, checkboxStyle }: ItemSelectProps) => {
  const translate = useTranslate();
  const { TEXT } = useAppTheme();
  // An item without an id reports an empty string. It stays unchecked while `selected` is
  // undefined.
  const { id = '', name, image } = item;
  const label = name ? translate(name) : '';
  return (
    <View style={styles.row}>
      <CircleImage height={24} source={image} width={24} />
      <AppText style={[styles.name, { color: TEXT }]} textTransform="capitalize">
        {label}
      </AppText>
      <CheckBox checked={id === selected} id={id} label={label} onChange={() => handleSelect(id, item)} style={checkboxStyle} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginHorizontal: 12 },
});
