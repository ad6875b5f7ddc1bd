/*
 * Picks the component for a row by its `type` and gives it the styles for the current theme and
 * flags. The hooks run before the switch, so their order stays the same when a row changes its
 * kind. Date, multiline, number and text rows also receive an inner ref, to which they attach
 * their `validate`; the outer handle looks there when a screen asks for `field`.
 */
import { useImperativeHandle, useMemo, useRef } from 'react';
import type { Ref } from 'react';
import { useAppTheme } from '../library/use-app-theme';
import { FormFieldAddress } from './form-field-address';
import { FormFieldButton } from './form-field-button';
import { FormFieldCheckBox } from './form-field-check-box';
import { FormFieldCustom } from './form-field-custom';
import { FormFieldDate } from './form-field-date';
import { FormFieldEmail } from './form-field-email';
import { FormFieldLink } from './form-field-link';
import { FormFieldMultiline } from './form-field-multiline';
import { FormFieldNumber } from './form-field-number';
import { FormFieldPhone } from './form-field-phone';
import { FormFieldRadio } from './form-field-radio';
import { FormFieldSelect } from './form-field-select';
import { FormFieldSelectModal } from './form-field-select-modal';
import { FormFieldSlider } from './form-field-slider';
import { formFieldStyles } from './form-field-styles';
import { FormFieldSwitch } from './form-field-switch';
import { FormFieldText } from './form-field-text';
import type { FormFieldConfig, FormFieldHandle, ValidatingField } from './form-field.types';
import { FormFieldUploadImage } from './form-field-upload-image';
import { FormFieldZipCode } from './form-field-zip-code';
import { FormRemoteSearchSelect } from './form-remote-search-select';

export type FormFieldProps = FormFieldConfig & { ref?: Ref<FormFieldHandle> };

/** One row of a form. Screens validate it with `field.validate()` of its ref. */
export const FormField = ({ ref, ...row }: FormFieldProps) => {
  const config = row as FormFieldConfig;
  const theme = useAppTheme();
  const { underline, overline, disabled } = config;
  // Keyed by the flags and the theme alone, so typing, which changes only `value`, reuses the same
  // styles. A new flag that affects the styles must be added to the list as well.
  const styles = useMemo(() => formFieldStyles({ underline, overline, disabled }, theme), [theme, underline, overline, disabled]);

  // Filled by the mounted row if it accepts a ref. React sets it back to null when that row
  // unmounts, for instance because `type` changed.
  const field = useRef<ValidatingField>(null);
  useImperativeHandle(
    ref,
    () => ({
      // A getter, because the handle is created once: it looks up the current row at each access,
      // where a plain property would keep the row of the first render. `null` becomes `undefined`
      // to match the optional `field`.
      get field() {
        return field.current ?? undefined;
      },
    }),
    [],
  );

  // In each case `styles` follows the spread, so a property of that name in the row can't replace
  // it.
  switch (config.type) {
    case 'address':
      return <FormFieldAddress {...config} styles={styles} />;
    case 'button':
      return <FormFieldButton {...config} styles={styles} />;
    case 'checkBox':
      return <FormFieldCheckBox {...config} styles={styles} />;
    case 'custom':
      return <FormFieldCustom {...config} styles={styles} />;
    case 'date':
      return <FormFieldDate {...config} ref={field} styles={styles} />;
    case 'email':
      return <FormFieldEmail {...config} styles={styles} />;
    case 'link':
      return <FormFieldLink {...config} styles={styles} />;
    case 'multiline':
      return <FormFieldMultiline {...config} ref={field} styles={styles} />;
    case 'number':
      return <FormFieldNumber {...config} ref={field} styles={styles} />;
    case 'phone':
      return <FormFieldPhone {...config} styles={styles} />;
    case 'radio':
      return <FormFieldRadio {...config} styles={styles} />;
    case 'select':
      return <FormFieldSelect {...config} styles={styles} />;
    case 'selectModal':
      return <FormFieldSelectModal {...config} styles={styles} />;
    case 'remoteSearchSelect':
      return <FormRemoteSearchSelect {...config} styles={styles} />;
    case 'slider':
      return <FormFieldSlider {...config} styles={styles} />;
    case 'switch':
      return <FormFieldSwitch {...config} styles={styles} />;
    case 'text':
      return <FormFieldText {...config} ref={field} styles={styles} />;
    case 'uploadImage':
      return <FormFieldUploadImage {...config} styles={styles} />;
    case 'zipCode':
      return <FormFieldZipCode {...config} styles={styles} />;
    // Reached only if the data doesn't follow the types; such a row draws nothing.
    default:
      return null;
  }
};
