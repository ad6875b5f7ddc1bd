import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { isEmail } from './is-email';
import { FormErrorMessage, FormIcon, FormLabel } from './form-parts';
import type { EmailFieldConfig, StyledRow } from './form-field.types';

export const FormFieldEmail = (row: EmailFieldConfig & StyledRow) => {
  const { value, onChange, name = '', placeholder = '', disabled = false, styles } = row;
  const translate = useTranslate();
  const text = String(value ?? '');
  // The last address that failed the check. Any other address hasn't been checked yet.
  const [wrong, setWrong] = useState<string>();

  return (
    <View style={[styles.container, row.containerStyle]}>
      <FormIcon {...row} />
      <View style={styles.valueContainer}>
        <FormLabel {...row} size="small" />
        <TextInput
          allowFontScaling={false}
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          editable={!disabled}
          inputMode="email"
          onChangeText={(typed) => {
            setWrong(undefined);
            onChange(typed, name);
          }}
          onBlur={() => setWrong(isEmail(text) ? undefined : text)}
          placeholder={placeholder}
          placeholderTextColor={styles.placeholder}
          style={[styles.value, row.valueStyle]}
          underlineColorAndroid="transparent"
          value={text}
          {...getElementIds('formField', 'email', row.id ?? name)}
          accessibilityLabel={row.label || placeholder}
        />
        <FormErrorMessage message={wrong === text ? translate('validator.invalidEmail') : undefined} styles={styles} />
      </View>
    </View>
  );
};
