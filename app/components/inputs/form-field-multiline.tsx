import { useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { TextInput, View } from 'react-native';
import { stripEmoji } from 'app/utils/strip-emoji';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import type { MultilineFieldConfig, StyledRow, ValidatingField } from './form-field.types';

export const FormFieldMultiline = ({
  value,
  onChange,
  label = '',
  labelTransform = 'upperCase',
  labelStyle,
  placeholder = '',
  placeholderTextColor,
  disabled = false,
  name = '',
  id,
  containerStyle,
  valueContainerStyle,
  valueStyle,
  styles,
  ref,
}: MultilineFieldConfig & StyledRow & { ref?: Ref<ValidatingField> }) => {
  const [text, setText] = useState(String(value ?? ''));
  useImperativeHandle(ref, () => ({ validate: () => true }), []);
  return (
    <View style={[styles.containerMultiline, containerStyle]}>
      {label ? (
        <AppText style={[styles.labelMultiline, labelStyle]} textTransform={labelTransform}>
          {`${label}:`}
        </AppText>
      ) : null}
      <View style={[styles.valueMultilineContainer, valueContainerStyle]}>
        <TextInput
          accessibilityLabel={label || placeholder}
          allowFontScaling={false}
          editable={!disabled}
          multiline
          onChangeText={(typed) => {
            const clean = stripEmoji(typed);
            setText(clean);
            onChange(clean, name);
          }}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor || styles.placeholder}
          style={[styles.valueMultiline, valueStyle]}
          underlineColorAndroid="transparent"
          value={text}
          {...getElementIds('formField', 'textMultiline', id ?? name)}
        />
      </View>
    </View>
  );
};
