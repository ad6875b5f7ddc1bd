/** Removes leading zeros: "0045" becomes "45", and "Troop 0045" becomes "Troop 45". A number that is zero keeps one. */
export const removeLeadingZeros = (text: string): string => text.replace(/(^|\s)0+(?=\w)/g, '$1');
