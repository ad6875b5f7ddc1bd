import { keepWholeDates, padSingleDigits } from 'kit/utils/dates';
import { mask, type MaskToken } from 'kit/utils/text';

export interface MaskSpecification {
  template: string;
  pattern: Readonly<Record<string, MaskToken>>;
  placeholder: string;
  /** Changes the typed text before the template is applied. */
  complete?: (text: string) => string;
}

export interface InputMask {
  placeholder: string;
  handler: (text: string) => string;
}

/**
 * Adds the fixed characters that follow while the user types, but not while they delete, so that they can delete past
 * them.
 */
export const maskFactory = ({ template, pattern, placeholder, complete = (text) => text }: MaskSpecification): InputMask => {
  let lastLength = 0;
  return {
    placeholder,
    handler: (text) => {
      const masked = mask(complete(text), template, pattern, lastLength < text.length);
      lastLength = masked.length;
      return masked;
    },
  };
};

const DIGIT = /^\d$/;

/** Adds leading zeros at once where only one digit is possible: no month starts with 2 to 9, and no day with 4 to 9. */
const completeDate = (text: string): string =>
  padSingleDigits(text)
    .replace(/^[2-9]/, '0$&')
    .replace(/^(\d\d\/)(?=[4-9])/, '$&0');

export const dateMask = keepWholeDates(
  maskFactory({
    template: 'mM/dD/XXXX',
    pattern: {
      m: /^[01]$/,
      M: (character, written) => (written.endsWith('0') ? /^[1-9]$/ : /^[0-2]$/).test(character),
      d: /^[0-3]$/,
      D: (character, written) => {
        if (written.endsWith('0')) return /^[1-9]$/.test(character);
        return (written.endsWith('3') ? /^[01]$/ : DIGIT).test(character);
      },
      X: DIGIT,
    },
    placeholder: 'mm/dd/yyyy',
    complete: completeDate,
  }),
);

export const phoneMask = maskFactory({
  template: '(ddd) ddd-dddd',
  pattern: { d: DIGIT },
  placeholder: '(ddd) ddd-dddd',
});

export const longFormatPhoneMask = maskFactory({
  template: '+cc (ddd) ddd-dddd',
  pattern: { d: DIGIT, c: /^[ \d]$/ },
  placeholder: '+CC (ddd) ddd-dddd',
});
