import { TvFormBuilder } from 'kit';

export const isInteger = (value = ''): string | null => (/^\d+$/.test(value) ? null : 'notAnInteger');

const pinField = () => ({ type: 'password', isRequired: true, validators: [isInteger] });

/** A new form for each opening of a screen: a PIN must not stay in memory. */
export const createPinForm = () =>
  TvFormBuilder.createForm({
    key: 'setPINForm',
    performTranslation: true,
    translationBaseKey: 'login.accessPin',
    fields: { setPIN: pinField(), confirmPIN: pinField() },
  });
