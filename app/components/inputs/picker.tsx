/*
 * Draws a field with the label of the current choice, and opens a list of all records when it is
 * pressed. The choice is local state that starts from `selected`, and each change goes through
 * `choose`, which stores the value and reports it to the parent. The list works with string keys,
 * so a picked key is translated back to its record before it is stored.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { formFieldStyles } from './form-field-styles';
import { OptionListModal } from './option-list-modal';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';

export interface PickerValue {
  label: string;
  value: string | number;
}

export interface SelectProps {
  /**
   * While this is missing or empty, nothing is drawn.
   */
  values: PickerValue[];
  /** Only the initial value is used. Afterwards, the picker keeps its own choice. */
  selected: string | number;
  /**
   * Also runs without a press, when the first record is selected automatically.
   */
  onChange: (value: string | number, name: string, record: PickerValue) => void;
  name?: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
}

/** A single choice from a list of labelled values. */
export const Select = ({ values, selected, onChange, name = '', style, disabled = false }: SelectProps) => {
  const { FORM_FIELD_TEXT } = useAppTheme();
  const [value, setValue] = useState(selected);
  const [open, setOpen] = useState(false);

  // Shared by the list and by the automatic selection, so the field and the parent learn of the
  // same value.
  const choose = (record: PickerValue) => {
    setValue(record.value);
    onChange(record.value, name, record);
  };

  // If there is still no choice on the second render, the first record is selected and reported.
  const drawn = useRef(false);
  // There is no dependency list, so this runs after every render. The first run only sets `drawn`,
  // which gives the parent one more render to supply values.
  useEffect(() => {
    const [first] = values ?? [];
    // The last check prevents a loop: if the first value is itself an empty string, choosing it
    // would leave `value` empty and report it again after each render.
    if (drawn.current && !value && first && first.value !== value) choose(first);
    drawn.current = true;
  });

  // This return has to stay below the hooks, because React needs the same hooks in each render.
  if (!values?.length) return null;
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={[styles.field, disabled && styles.disabled, style]}
        testID={`picker-${name}`}
      >
        <AppText numberOfLines={1} size="large" style={styles.text}>
          {values.find((record) => record.value === value)?.label ?? ''}
        </AppText>
        <Icon name="arrow-drop-down" size={20} style={{ color: FORM_FIELD_TEXT }} />
      </TouchableOpacity>
      {open ? (
        <OptionListModal
          onCancel={() => setOpen(false)}
          onSelect={({ key }) => {
            setOpen(false);
            // The key of the value 3 is "item-3". Looking up the record, rather than cutting the
            // key, gives back the number 3 and not the text "3".
            const record = values.find((entry) => `item-${entry.value}` === key);
            if (record) choose(record);
          }}
          options={values.map((record) => ({ key: `item-${record.value}`, label: record.label }))}
          selectedKey={`item-${value}`}
          styles={formFieldStyles()}
          title=""
        />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  text: { flexShrink: 1 },
  disabled: { opacity: 0.5 },
});
