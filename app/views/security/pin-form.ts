import { TvFormBuilder } from 'kit';

export const isInteger = (value = ''): string | null => (/^\d+$/.test(value) ? null : 'notAnInteger');

const pinField = () => ({ type: 'password', isRequired: true, validators: [isInteger] });

/** Create a new form each time the screen opens, so that no PIN stays in memory. */
export const createPinForm = () =>
  TvFormBuilder.createForm({
    key: 'setPINForm',
    performTranslation: true,
    translationBaseKey: 'login.accessPin',
    fields: { setPIN: pinField(), confirmPIN: pinField() },
  });
