import { View } from 'react-native';
import { CheckBox } from './check-box';
import { FormIcon, FormLabel, LabelTouch } from './form-parts';
import type { CheckBoxFieldConfig, StyledRow } from './form-field.types';

export const FormFieldCheckBox = (row: CheckBoxFieldConfig & StyledRow) => {
  const { position = 'left', label = '', checked, onChange, name = '', disabled, color, checkboxColor, styles } = row;
  const left = position === 'left';
  const box = (
    <CheckBox
      checked={checked}
      color={left ? checkboxColor : color}
      containerStyle={[left && styles.leftCheckBox, row.checkboxContainerStyle]}
      disabled={disabled}
      id={label}
      label={label}
      name={name}
      onChange={(value) => onChange(value, name)}
    />
  );
  return (
    <View style={[styles.container, row.containerStyle]}>
      {left ? box : <FormIcon {...row} />}
      <LabelTouch disabled={disabled} onPress={() => onChange(!checked, name)} styles={styles}>
        <FormLabel {...row} />
      </LabelTouch>
      {left ? null : box}
    </View>
  );
};
