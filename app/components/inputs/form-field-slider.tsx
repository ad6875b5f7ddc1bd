/*
 * Lays out a slider row, with the icon on the left and a small label above the slider.
 */
import { View } from 'react-native';
import { FormIcon, FormLabel } from './form-parts';
import type { SliderFieldConfig, StyledRow } from './form-field.types';
import { SliderField } from './slider';

/**
 * `iconStyle` is taken out of the row because `FormIcon` expects it wrapped as `{ icon }`, while
 * `SliderField` takes the plain text style.
 */
export const FormFieldSlider = ({ iconStyle, ...row }: SliderFieldConfig & StyledRow) => (
  <View style={[row.styles.container, row.containerStyle]}>
    <FormIcon icon={row.icon} iconStyle={{ icon: iconStyle }} styles={row.styles} />
    <View style={row.styles.valueContainer}>
      <FormLabel {...row} size="small" />
      <SliderField {...row} iconStyle={iconStyle} />
    </View>
  </View>
);
