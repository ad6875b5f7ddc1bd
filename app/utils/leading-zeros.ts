/** "0045" and "Troop 0045" lose their zeros; a number that is zero keeps one. */
export const removeLeadingZeros = (text: string): string => text.replace(/(^|\s)0+(?=\w)/g, '$1');
