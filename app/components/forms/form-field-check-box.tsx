/*
 * Builds one form row from a check box, an optional icon and a label, and reports each change
 * together with the field's name.
 */
import { View } from 'react-native';
import { CheckBox } from '../library/check-box';
import { FormIcon, FormLabel } from './form-parts';
import type { CheckBoxFieldConfig, StyledRow } from './form-field.types';

export const FormFieldCheckBox = (row: CheckBoxFieldConfig & StyledRow) => {
  const { position = 'left', label = '', checked, onChange, name = '', disabled, color, checkboxColor, styles } = row;
  // The box takes the icon's place on the left. On the right it follows the label and wears
  // `color` instead of `checkboxColor`.
  const left = position === 'left';
  const box = (
    <CheckBox
      checked={checked}
      color={left ? checkboxColor : color}
      containerStyle={row.checkboxContainerStyle}
      disabled={disabled}
      id={label}
      name={name}
      onChange={(value) => onChange(value, name)}
    />
  );
  return (
    <View style={[styles.container, row.containerStyle]}>
      {left ? box : <FormIcon {...row} />}
      <FormLabel {...row} />
      {left ? null : box}
    </View>
  );
};
