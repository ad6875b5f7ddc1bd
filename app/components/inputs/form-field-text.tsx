/*
 * Draws a text row whose content belongs to the form: typed text goes out through `onChange` and
 * shows once it comes back as `value`. Emoji are removed before the text is checked or reported.
 * Checks run on each edit, on blur and when a screen calls `validate`, and a message shows only
 * while the displayed text is the one that was checked.
 */
import { useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { TextInput, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { stripEmoji } from 'app/utils/strip-emoji';
import { getElementIds } from '../library/test-ids';
import { FormErrorMessage, FormIcon, FormLabel } from './form-parts';
import type { StyledRow, TextFieldConfig, ValidatingField } from './form-field.types';

interface Check {
  text: string;
  message?: string;
}

export const FormFieldText = (row: TextFieldConfig & StyledRow & { ref?: Ref<ValidatingField> }) => {
  const {
    value,
    onChange,
    required = false,
    customValidation,
    keyboardType = 'default',
    placeholder = '',
    disabled = false,
    name = '',
    id,
    styles,
    ref,
  } = row;
  const translate = useTranslate();
  // The input is controlled. The result of a check only applies to the text that was checked.
  const text = String(value ?? '');
  const [check, setCheck] = useState<Check>();

  const edit = (typed: string) => {
    const clean = stripEmoji(typed);
    const message = customValidation?.(clean) || undefined;
    setCheck({ text: clean, message });
    // A text that fails the custom check is reported as empty: with a digits-only check, typing a1
    // calls `onChange('', name)`.
    onChange(message ? '' : clean, name);
  };

  const validate = (): boolean => {
    // An empty required text gets the standard message without reaching the custom check, while an
    // empty optional text still goes through it.
    const message = required && text === '' ? translate('validator.required') : customValidation?.(text) || undefined;
    setCheck({ text, message });
    return !message;
  };
  // Without a dependency list the handle is renewed after each render, so `validate` works on the
  // current text and not on an older one.
  useImperativeHandle(ref, () => ({ validate }));

  return (
    <View style={[styles.container, disabled && styles.readOnly, row.containerStyle]}>
      <FormIcon {...row} />
      <View style={styles.valueContainer}>
        <FormLabel {...row} size="small" />
        <TextInput
          accessibilityLabel={row.label || placeholder}
          allowFontScaling={false}
          editable={!disabled}
          keyboardType={keyboardType}
          onChangeText={edit}
          onBlur={validate}
          placeholder={placeholder}
          placeholderTextColor={styles.placeholder}
          style={[styles.value, text ? undefined : styles.emptyValue, row.valueStyle]}
          underlineColorAndroid="transparent"
          value={text}
          {...getElementIds('formField', 'text', id ?? name)}
        />
        <FormErrorMessage message={check?.text === text ? check.message : undefined} styles={styles} />
      </View>
    </View>
  );
};
