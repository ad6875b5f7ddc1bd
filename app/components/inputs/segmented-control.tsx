/*
 * Draws a row of joined segments, one of which is chosen. A press stores the key locally and then
 * reports it, so the highlight moves without help from the parent. The colours depend on the
 * `theme` property and on `disabled`, and the position of a segment decides which outer borders
 * and corners it gets.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface SegmentedControlProps {
  /**
   * Keys must be unique, or several segments would be highlighted at once.
   */
  values: { key: string; label: string }[];
  /** Only the initial value is used. */
  selected?: string;
  /**
   * Runs on each press, even on the segment that is already chosen, but not for the initial
   * choice.
   */
  onSelect?: (key: string) => void;
  disabled?: boolean;
  /**
   * Changes the border and the labels that aren't chosen. The chosen segment is filled with the
   * same colour in both themes.
   */
  theme?: 'primary' | 'secondary';
  id?: string | string[];
  controlContainerStyle?: StyleProp<ViewStyle>;
}

const noAction = () => undefined;

export const SegmentedControl = ({
  values,
  selected,
  onSelect = noAction,
  disabled = false,
  theme = 'primary',
  id = '',
  controlContainerStyle,
}: SegmentedControlProps) => {
  // When the control is disabled, one colour replaces the border, label and fill colours of either
  // theme. The chosen segment can still be told apart by its fill and white label.
  const { PRIMARY, BLACK, WHITE, GRAY, DISABLED, FONT_LARGE_SIZE } = useAppTheme();
  // Without `selected`, the first segment is chosen. With an empty list the key is undefined, and
  // no segment is drawn.
  const [chosenKey, setChosenKey] = useState(selected ?? values[0]?.key);
  const colors = {
    border: disabled ? DISABLED : theme === 'primary' ? PRIMARY : BLACK,
    label: disabled ? DISABLED : theme === 'primary' ? PRIMARY : GRAY,
    fill: disabled ? DISABLED : PRIMARY,
  };
  return (
    <View style={[styles.row, controlContainerStyle]}>
      {values.map(({ key, label }, index) => {
        const chosen = key === chosenKey;
        const first = index === 0;
        // A single segment is both first and last, so it gets both side borders and four rounded
        // corners.
        const last = index === values.length - 1;
        return (
          <TouchableOpacity
            accessibilityRole="tab"
            aria-selected={chosen}
            disabled={disabled}
            key={key}
            onPress={() => {
              setChosenKey(key);
              onSelect(key);
            }}
            style={[
              styles.segment,
              { borderColor: colors.border, backgroundColor: chosen ? colors.fill : WHITE },
              first && styles.first,
              last && styles.last,
            ]}
            {...getElementIds(id, key)}
          >
            <AppText
              bold
              numberOfLines={1}
              style={{ color: chosen ? WHITE : colors.label, fontSize: FONT_LARGE_SIZE, textAlign: 'center' }}
            >
              {label}
            </AppText>
          </TouchableOpacity>
        );
      })}
    </View>
  );
};

/**
 * Segments share the width equally. Only the outer ones have a side border, so neighbours don't
 * draw a double line between them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  segment: {
    flex: 1,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  first: { borderLeftWidth: 1, borderTopLeftRadius: 3, borderBottomLeftRadius: 3 },
  last: { borderRightWidth: 1, borderTopRightRadius: 3, borderBottomRightRadius: 3 },
});
