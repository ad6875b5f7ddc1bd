/*
 * Draws a labelled row of radio buttons and keeps the chosen value in its own state. A press on a
 * button or on the text beside it leads to `choose`, which looks up the option by its `keyName`,
 * stores its value and reports it. The buttons hold no state, and each one is told in every render
 * whether its option has the current value.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { RadioButton } from './radio-button';
import { AppText } from '../library/app-text';
import { onGround } from '../library/on-ground';
import { useAppTheme } from '../library/use-app-theme';

export interface RadioOption<Value> {
  /**
   * Must be unique in the group, because a press is traced back to its option by this name.
   */
  keyName: string;
  label: string;
  /**
   * Compared by identity. Options with object values must therefore keep the same objects between
   * renders, or the chosen button loses its mark.
   */
  value: Value;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
}

export interface RadioGroupProps<Value> {
  options: RadioOption<Value>[];
  label?: string;
  /**
   * The parent decides when to show this message. The group doesn't check whether a choice was
   * made.
   */
  showRequiredLabel?: boolean;
  /**
   * Runs only when the value changes, and not for the default value.
   */
  onChange?: (value: Value) => void;
  /** Only used when the group mounts. */
  defaultValue?: Value;
  containerStyle?: StyleProp<ViewStyle>;
  radioGroupContainerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** Radio buttons side by side, one of which can be chosen. */
export const RadioGroup = <Value,>({
  options,
  label = '',
  showRequiredLabel = false,
  onChange,
  defaultValue,
  containerStyle,
  radioGroupContainerStyle,
  labelStyle,
}: RadioGroupProps<Value>) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  const { PRIMARY, FORM_FIELD_ERROR_TEXT } = theme;
  const [value, setValue] = useState(defaultValue);

  // The first argument is ignored. A button reports `!selected`, which is false when the chosen
  // one is pressed, but a choice can't be cleared that way.
  const choose = (_selected: boolean, keyName: string) => {
    const option = options.find((candidate) => candidate.keyName === keyName);
    // With the value 1 chosen, pressing its button again ends here, while pressing the button for
    // 2 stores and reports 2.
    if (!option || option.value === value) return;
    // The value is wrapped because React would call a plain function value as an updater instead
    // of storing it.
    setValue(() => option.value);
    onChange?.(option.value);
  };

  // The visible text of each option enlarges the area to press. It is kept from screen readers and
  // from the tab order, since the button beside it already carries the same label.
  return (
    <View accessibilityLabel={label} accessibilityRole="radiogroup" style={containerStyle}>
      <AppText style={[styles.label, { color: onGround(PRIMARY, theme) }, labelStyle]}>{label}</AppText>
      <View style={[styles.row, radioGroupContainerStyle]}>
        {options.map((option) => (
          <View key={option.keyName} style={styles.option}>
            <RadioButton
              color={option.color}
              containerStyle={option.containerStyle}
              keyName={option.keyName}
              label={option.label}
              onSelect={choose}
              selected={option.value === value}
              style={option.style}
            />
            <Pressable accessible={false} onPress={() => choose(true, option.keyName)} tabIndex={-1}>
              <AppText size="large">{option.label}</AppText>
            </Pressable>
          </View>
        ))}
      </View>
      {showRequiredLabel ? (
        <AppText style={[styles.required, { color: FORM_FIELD_ERROR_TEXT }]}>{`${label} ${translate('global.isRequired')}`}</AppText>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  label: { marginLeft: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 },
  option: { flexDirection: 'row', alignItems: 'center', marginRight: 24 },
  required: { marginTop: 12 },
});
