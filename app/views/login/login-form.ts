import { TvFormBuilder } from 'kit';

const SHORTEST_PASSWORD = 8;

export const isLongEnough = (value = ''): string | null => (value.length < SHORTEST_PASSWORD ? 'tooShort' : null);

/** The name is sent without the blanks around it, so blanks alone are no name. */
const isFilled = (value = ''): string | null => (value.trim() === '' ? 'isEmpty' : null);

/** Create a new form each time the block opens, so that no password stays in memory. */
export const createLoginForm = () =>
  TvFormBuilder.createForm({
    key: 'landingLoginForm',
    performTranslation: true,
    translationBaseKey: 'login',
    fields: {
      username: { type: 'text', isRequired: true, validators: [isFilled] },
      password: { type: 'password', isRequired: true, validators: [isLongEnough] },
    },
  });
