/*
 * Shows the current choice as the header of an accordion and the possible choices as a list in its
 * body. A press on an item flips a collapse signal for the accordion and then hands the item to
 * the caller. The component does not store the choice: the caller has to send it back through
 * `label` and `selectedImage`.
 */
import { memo, useCallback, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { Accordion } from '../library/accordion';
import { AppText } from '../library/app-text';
import { CircleImage } from '../library/circle-image';
import { List } from '../library/list';

export interface DropDownChoice {
  /**
   * A translation key, not the text to show; the item translates it.
   */
  name: TextKey;
  image?: ImageSourcePropType;
}

export interface DropDownSelectorProps<Choice extends DropDownChoice> {
  handlePress: (choice: Choice) => void;
  items?: readonly Choice[];
  label?: string;
  placeholder?: string;
  selectedImage?: ImageSourcePropType;
  itemStyle?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
}

interface DropDownItemProps {
  item: DropDownChoice;
  onPress: () => void;
}

const DropDownItem = ({ item, onPress }: DropDownItemProps) => {
  const translate = useTranslate();
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.item}>
      {item.image ? (
        <CircleImage backgroundColor="transparent" height={18} source={item.image} width={18} wrapperStyle={styles.picture} />
      ) : null}
      <AppText textTransform="capitalize">{translate(item.name)}</AppText>
    </TouchableOpacity>
  );
};

/**
 * One shared array, so that a missing `items` prop does not give the list new data on each render.
 */
const NO_CHOICES: readonly never[] = [];

/** A list of choices that collapses after the user has picked one. The caller shows the choice in `label`. */
const Selector = <Choice extends DropDownChoice>({
  handlePress,
  items = NO_CHOICES,
  label = '',
  placeholder = '',
  selectedImage,
  itemStyle,
  separatorStyle,
}: DropDownSelectorProps<Choice>) => {
  // A signal that flips with each pick: the first pick passes `true`, the second `false`. The
  // accordion thus gets a changed value even if the same item is picked twice.
  const [forceCollapse, setForceCollapse] = useState(false);
  // Stays the same as long as `handlePress` does. A caller that passes a new function on each
  // render makes a new `renderItem` each time.
  const renderItem = useCallback(
    (item: Choice) => (
      <DropDownItem
        item={item}
        onPress={() => {
          // The update works from the current value, so `renderItem` does not depend on
          // `forceCollapse` and survives the flip.
          setForceCollapse((current) => !current);
          handlePress(item);
        }}
      />
    ),
    [handlePress],
  );
  // The inner list does not scroll by itself; it takes its place in the accordion's body.
  return (
    <Accordion
      bodyStyle={styles.body}
      forceCollapse={forceCollapse}
      headerStyle={styles.header}
      label={label}
      labelStyle={styles.label}
      placeholder={placeholder}
      placeholderStyle={styles.label}
      source={selectedImage}
    >
      <List
        data={items}
        itemStyle={itemStyle}
        renderItem={renderItem}
        scrollEnabled={false}
        separatorStyle={[styles.separator, separatorStyle]}
      />
    </Accordion>
  );
};

/**
 * `memo` drops the type parameter. The cast brings it back, so `handlePress` still receives the
 * caller's own choice type.
 */
export const DropDownSelector = memo(Selector) as typeof Selector;

const styles = StyleSheet.create({
  header: { height: 48 },
  label: { marginHorizontal: 0 },
  body: { paddingHorizontal: 0 },
  separator: { backgroundColor: '#EFEFEF' },
  item: { flexDirection: 'row', alignItems: 'center' },
  picture: { marginRight: 5 },
});
