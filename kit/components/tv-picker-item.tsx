/*
 * Adapts a selectable item to a segment that shares the width of its row equally with its
 * neighbours. The container, touch area and label each get their own style, and selection adds a
 * background to the container and a bold, readable colour to the label.
 */
import type { ComponentProps } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';
import { TvSelectableItem } from './tv-selectable-item';

type ItemProps = ComponentProps<typeof TvSelectableItem>;

export interface TvPickerItemProps extends Omit<ItemProps, 'onPress' | 'selected' | 'containerStyle' | 'labelStyle'> {
  /**
   * Only true counts as selected; null and undefined are treated like false.
   */
  selected?: boolean | null;
  onPress?: ItemProps['onPress'];
  /**
   * Merged last and only while the segment is selected, so it can override the accent background.
   */
  selectedStyle?: StyleProp<ViewStyle>;
}

/**
 * The selected label's colour is derived against the accent colour because that is the background
 * behind it.
 */
const createStyles = ({ colors, fonts }: TvTheme) => ({
  segment: { flex: 1, minHeight: 40 } as ViewStyle,
  selected: { backgroundColor: colors.accent } as ViewStyle,
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' } as ViewStyle,
  label: { textAlign: 'center' } as TextStyle,
  selectedLabel: { color: readableColor(colors.label, colors.accent), fontFamily: fonts.bold.fontFamily } as TextStyle,
});

/**
 * Lets a segment be created without a handler, as TvPicker does. Being shared, it also keeps the
 * same identity between renders.
 */
const doNothing = () => undefined;

/** A segment of a picker. */
export const TvPickerItem = ({
  value,
  selected,
  children,
  onPress = doNothing,
  selectedStyle,
  allowDeselect = true,
  style: _style,
  ...itemProps
}: TvPickerItemProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  const isSelected = selected === true;
  return (
    <TvSelectableItem
      {...itemProps}
      value={value}
      selected={isSelected}
      onPress={onPress}
      allowDeselect={allowDeselect}
      containerStyle={isSelected ? [styles.segment, styles.selected, selectedStyle] : styles.segment}
      style={styles.touchable}
      labelStyle={[styles.label, isSelected && styles.selectedLabel]}
    >
      {children}
    </TvSelectableItem>
  );
};
