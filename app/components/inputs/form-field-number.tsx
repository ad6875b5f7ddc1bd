import { useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { TvHelperText, TvInputText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { countDecimals } from 'app/utils/decimals';
import { getElementIds } from '../library/test-ids';
import { FormIcon, KitField } from './form-parts';
import type { NumberFieldConfig, StyledRow, ValidatingField } from './form-field.types';
import { readNumber, toNumber } from './number-text';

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
  const [text, setText] = useState(String(value));
  const [message, setMessage] = useState<string>();
  const [valid, setValid] = useState<boolean>();

  // A new `value` replaces the typed number.
  const [seenValue, setSeenValue] = useState(value);
  if (value !== seenValue) {
    setSeenValue(value);
    if (value !== toNumber(text)) setText(String(value));
  }

  /** Ignores invalid input, so that the field always shows the number that will be saved. */
  const refuse = (typed: string): string => {
    const isBegun = /^-?[.,]?$/.test(typed) && (decimalPlaces > 0 || !/[.,]/.test(typed));
    const isNumber = readNumber(typed) !== undefined && countDecimals(typed) <= decimalPlaces;
    return isBegun || isNumber ? typed : text;
  };
  const edit = (accepted: string) => {
    if (accepted === text) return;
    setText(accepted);
    // An empty field reports 0. Otherwise, the form would save the previous number.
    onChange(toNumber(accepted), name);
  };

  const validate = (): boolean => {
    const number = toNumber(text);
    let problem: string | undefined;
    if (number < min) problem = translate('validator.numberShouldBeGreater', { number: min });
    else if (number > max) problem = translate('validator.numberShouldBeSmaller', { number: max });
    setMessage(problem);
    setValid(!problem);
    return !problem;
  };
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
        mask={refuse}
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
