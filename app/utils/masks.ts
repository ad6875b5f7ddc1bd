import { mask, type MaskToken } from 'kit/utils/text';

export interface MaskSpecification {
  template: string;
  pattern: Readonly<Record<string, MaskToken>>;
  placeholder: string;
}

export interface InputMask {
  placeholder: string;
  handler: (text: string) => string;
}

/** Typing adds the literals that follow; deleting leaves them away, so the user is never held up by them. */
export const maskFactory = ({ template, pattern, placeholder }: MaskSpecification): InputMask => {
  let lastLength = 0;
  return {
    placeholder,
    handler: (text) => {
      const masked = mask(text, template, pattern, lastLength < text.length);
      lastLength = masked.length;
      return masked;
    },
  };
};

const DIGIT = /^\d$/;

export const dateMask = maskFactory({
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
});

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
