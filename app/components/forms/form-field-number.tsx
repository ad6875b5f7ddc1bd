/*
 * Edits a number as text and reports it as a number. The typed text is kept in its own state, so
 * that an intermediate form such as "1," can stay on the screen while the form already holds 1.
 * Range checks wait for the blur or for a parent's call, because a number is often out of range
 * while it is being typed.
 */
import { useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { TvHelperText, TvInputText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { FormIcon, KitField } from './form-parts';
import type { NumberFieldConfig, StyledRow, ValidatingField } from './form-field.types';
import { countDecimals, readNumber } from './number-text';

export const FormFieldNumber = (row: NumberFieldConfig & StyledRow & { ref?: Ref<ValidatingField> }) => {
  const {
    value = 0,
    onChange,
    min = -Infinity,
    max = Infinity,
    decimalPlaces = 0,
    selectTextOnFocus = false,
    label = '',
    name = '',
    id,
    disabled = false,
    styles,
    ref,
  } = row;
  const translate = useTranslate();
  // `value` only seeds the text. A later change of the prop doesn't alter what the field shows.
  const [text, setText] = useState(String(value));
  const [message, setMessage] = useState<string>();
  const [valid, setValid] = useState<boolean>();

  const edit = (typed: string) => {
    if (typed === '') {
      setText('');
      // Without this report a form would save the last digit typed.
      onChange(0, name);
      return;
    }
    const number = readNumber(typed);
    // Refused input leaves text and form as they were. With 0 decimal places "1.5" is dropped, but
    // "1," passes, because no digit follows the comma yet.
    if (number === undefined || countDecimals(typed) > decimalPlaces) return;
    setText(typed);
    onChange(number, name);
  };

  const validate = (): boolean => {
    // An emptied field counts as 0, the number `edit` reported for it, so it fails when `min` is
    // 1. Both limits are themselves allowed.
    const number = readNumber(text) ?? 0;
    let problem: string | undefined;
    if (number < min) problem = translate('validator.numberShouldBeGreater', { number: min });
    else if (number > max) problem = translate('validator.numberShouldBeSmaller', { number: max });
    setMessage(problem);
    setValid(!problem);
    return !problem;
  };
  // Without a dependency list the handle is renewed on every render, so a parent's call checks the
  // current text.
  useImperativeHandle(ref, () => ({ validate }));

  return (
    <KitField containerStyle={row.containerStyle} styles={styles}>
      <TvInputText
        {...getElementIds('formField', 'number', id ?? name)}
        editable={!disabled}
        hasError={message !== undefined}
        isValid={valid}
        keyboardType="numeric"
        label={label}
        leftChildren={row.icon ? <FormIcon {...row} /> : undefined}
        onBlur={validate}
        onChangeText={edit}
        selectTextOnFocus={selectTextOnFocus}
        showInlineValidation
        value={text}
      />
      {message === undefined ? null : <TvHelperText variant="error">{message}</TvHelperText>}
    </KitField>
  );
};
