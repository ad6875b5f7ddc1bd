/*
 * Lays out a switch row with the icon, the label and a toggle on the right; it keeps no state and
 * passes the form's `value` straight to the toggle.
 */
import { View } from 'react-native';
import { FormIcon, FormLabel } from './form-parts';
import type { StyledRow, SwitchFieldConfig } from './form-field.types';
import { ToggleSwitch } from './switch';

export const FormFieldSwitch = (row: SwitchFieldConfig & StyledRow) => (
  <View style={[row.styles.container, row.containerStyle]}>
    <FormIcon {...row} />
    <FormLabel {...row} />
    <View style={row.styles.rightAction}>
      <ToggleSwitch color={row.color} disabled={row.disabled} id={row.id} label={row.label} onChange={row.onChange} value={row.value} />
    </View>
  </View>
);
