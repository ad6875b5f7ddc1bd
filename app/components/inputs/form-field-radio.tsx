import { View } from 'react-native';
import { FormIcon, FormLabel, LabelTouch } from './form-parts';
import type { RadioFieldConfig, StyledRow } from './form-field.types';
import { RadioButton } from './radio-button';

export const FormFieldRadio = (row: RadioFieldConfig & StyledRow) => {
  const { position = 'left', selected = false, disabled, onSelect, keyName = '', color, checkboxContainerStyle, styles } = row;
  const button = (
    <RadioButton
      color={color}
      containerStyle={[position === 'left' && styles.leftRadio, checkboxContainerStyle]}
      disabled={disabled}
      keyName={keyName}
      label={row.label}
      onSelect={onSelect}
      selected={selected}
    />
  );
  return (
    <View style={[styles.container, row.containerStyle]}>
      {position === 'left' ? button : <FormIcon {...row} />}
      <LabelTouch disabled={disabled} onPress={() => onSelect?.(!selected, keyName)} styles={styles}>
        <FormLabel {...row} />
      </LabelTouch>
      {position === 'left' ? null : button}
    </View>
  );
};
