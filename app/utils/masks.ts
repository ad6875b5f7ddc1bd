type CharacterTest = RegExp | ((character: string, written: string) => boolean);

export interface MaskSpecification {
  template: string;
  pattern: Readonly<Record<string, CharacterTest>>;
  placeholder: string;
}

export interface InputMask {
  placeholder: string;
  handler: (text: string) => string;
}

const accepts = (test: CharacterTest, character: string, written: string): boolean =>
  typeof test === 'function' ? test(character, written) : test.test(character);

const applyMask = (text: string, { template, pattern }: MaskSpecification, growing: boolean): string => {
  let place = 0;
  let written = '';
  const literal = (): string | undefined => {
    const next = template[place];
    return next !== undefined && !Object.hasOwn(pattern, next) ? next : undefined;
  };
  const writeLiterals = (): void => {
    for (let next = literal(); next !== undefined; next = literal()) {
      written += next;
      place += 1;
    }
  };
  for (const character of text) {
    writeLiterals();
    const test = pattern[template[place] ?? ''];
    if (!test) break;
    if (accepts(test, character, written)) {
      written += character;
      place += 1;
    }
  }
  if (growing) writeLiterals();
  return written;
};

/** Typing adds the literals that follow; deleting leaves them away, so the user is never held up by them. */
export const maskFactory = (specification: MaskSpecification): InputMask => {
  let lastLength = 0;
  return {
    placeholder: specification.placeholder,
    handler: (text) => {
      const masked = applyMask(text, specification, lastLength < text.length);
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
