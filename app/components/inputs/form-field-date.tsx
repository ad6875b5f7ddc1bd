import { useEffect, useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { TvDatePicker } from 'kit';
import { useFormatDate, useFormatTime, useTranslate } from 'app/i18n/utils-provider';
import { addCurrentTimeToDate, toDate } from 'app/utils/dates';
import { getElementIds } from '../library/test-ids';
import { KitField } from './form-parts';
import type { DateFieldConfig, StyledRow, ValidatingField } from './form-field.types';

const readDate = (value: DateFieldConfig['value']): Date | undefined => {
  if (value === undefined || value === null || value === '') return undefined;
  const date = new Date(toDate(value));
  return Number.isNaN(date.getTime()) ? undefined : date;
};

export const FormFieldDate = ({
  value = '',
  mode = 'date',
  returnUTC = false,
  minDate,
  maxDate,
  placeholder = '',
  label = '',
  name = '',
  id,
  disabled = false,
  onChange,
  containerStyle,
  styles,
  ref,
}: DateFieldConfig & StyledRow & { ref?: Ref<ValidatingField> }) => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const formatTime = useFormatTime();

  // The field follows the date in `value`. Without one, it keeps the date that it shows.
  const given = readDate(value);
  const [shown, setShown] = useState(given);
  if (given && given.getTime() !== shown?.getTime()) setShown(given);

  useImperativeHandle(ref, () => ({ validate: () => true }), []);

  // Reports the date once on mount, so that the form saves the shown date even if the user never touches the row.
  useEffect(() => {
    onChange(value === '' || value === undefined ? null : value, name);
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const pick = (picked: Date) => {
    const date = mode === 'date' ? addCurrentTimeToDate(new Date(picked)) : picked;
    setShown(date);
    onChange(returnUTC ? date.toISOString() : date, name);
  };

  const format = (date?: Date | null) => {
    if (!date) return '';
    return mode === 'datetime' ? `${formatDate(date)} ${translate('global.at')} ${formatTime(date)}` : formatDate(date);
  };

  return (
    <KitField containerStyle={containerStyle} styles={styles}>
      <TvDatePicker
        {...getElementIds('formField', 'date', id ?? name)}
        formatter={format}
        label={label}
        mode={mode}
        onChange={pick}
        pickerProps={{ disabled, minimumDate: minDate, maximumDate: maxDate }}
        placeholder={placeholder || translate('global.selectDate')}
        value={shown}
      />
    </KitField>
  );
};
