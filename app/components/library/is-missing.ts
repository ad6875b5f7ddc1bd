/** Services and screens mark "nothing here" by an absent value, an empty text, list or record alike. */
export const isMissing = (value: unknown): boolean => {
  if (value === undefined || value === null || value === '') return true;
  return typeof value === 'object' && Object.keys(value).length === 0;
};
