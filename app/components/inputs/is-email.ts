/**
 * Checks whether the whole text has the form of an e-mail address, ignoring case.
 */
const GROUP = String.raw`[^<>()[\].,;:\s@"]+`;
const EMAIL = new RegExp(
  `^(?:${GROUP}(?:\\.${GROUP})*|".+")@(?:\\[\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\]|(?:[a-z\\d-]+\\.)+[a-z]{2,})$`,
  'i',
);

export const isEmail = (text: string): boolean => EMAIL.test(text);
