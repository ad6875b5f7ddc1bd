import { View } from 'react-native';
import { FormIcon, FormLabel } from './form-parts';
import type { CustomFieldConfig, StyledRow } from './form-field.types';

/** A row with content from the screen. */
export const FormFieldCustom = (row: CustomFieldConfig & StyledRow) => (
  <View style={[row.styles.container, row.containerStyle]}>
    <FormIcon {...row} />
    <FormLabel {...row} />
    {typeof row.children === 'function' ? row.children(row) : row.children}
  </View>
);
