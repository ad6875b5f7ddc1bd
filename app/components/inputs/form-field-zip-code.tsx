/*
 * Edits a zip code in two parts, `code` and `ext`, which the form holds and not this row. Each
 * edit reports a whole new object, and the inputs change only when the form passes it back as
 * `value`.
 */
import { TextInput, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import { FormIcon, FormLabel } from './form-parts';
import type { StyledRow, ZipCode, ZipCodeFieldConfig } from './form-field.types';

/**
 * Stands in for a missing `value`. Edits copy it into a new object, so the shared constant stays
 * empty.
 */
const NO_CODE: ZipCode = {};

export const FormFieldZipCode = (row: ZipCodeFieldConfig & StyledRow) => {
  // `showExtension` affects only the display: typing 12 over { code: '1', ext: '99' } reports {
  // code: '12', ext: '99' } either way.
  const { value = NO_CODE, onChange, name = '', showExtension = false, placeholder = '', disabled = false, styles } = row;
  const translate = useTranslate();
  // Includes the hidden extension, so that it isn't lost.
  const edit = (part: keyof ZipCode) => (text: string) => onChange({ ...value, [part]: text }, name);
  // Both inputs spread this first and add their own props after it. `as const` keeps 'numeric' a
  // literal type, since `keyboardType` doesn't accept just any string.
  const common = {
    allowFontScaling: false,
    editable: !disabled,
    keyboardType: 'numeric' as const,
    placeholderTextColor: styles.placeholder,
    style: [styles.valueZipCode, row.valueStyle],
    underlineColorAndroid: 'transparent',
  };

  return (
    <View style={[styles.container, row.containerStyle]}>
      <FormIcon {...row} />
      <View style={styles.valueContainer}>
        <FormLabel {...row} size="small" />
        <View style={styles.zipContainer}>
          <TextInput
            {...common}
            accessibilityLabel={row.label || placeholder || undefined}
            onChangeText={edit('code')}
            placeholder={placeholder}
            returnKeyType="done"
            value={value.code ?? ''}
            {...getElementIds('formField', 'zipCode', row.id ?? name)}
          />
          {showExtension ? (
            <>
              <AppText style={styles.hyphen}>-</AppText>
              <TextInput
                {...common}
                accessibilityLabel={translate('formField.placeholder.zipExtension')}
                onChangeText={edit('ext')}
                placeholder={translate('formField.placeholder.zipExtension')}
                returnKeyType="next"
                value={value.ext ?? ''}
                {...getElementIds('formField', 'zipCode', row.id ?? name, 'ext')}
              />
            </>
          ) : null}
        </View>
      </View>
    </View>
  );
};
