/*
 * Checks when typed text starts a new search, and which entries the open list shows.
 */
import { listEntries, needsSearch } from './remote-search-choice';

test('searches again only when the text no longer extends the last search', () => {
  let last = '';
  // "ab" searches because "a" is shorter than two characters. "abc" and the second "ab" both start
  // with "ab", so they don't.
  const searched = ['a', 'ab', 'abc', 'ab', 'x'].filter((text) => {
    if (!needsSearch(text, last)) return false;
    last = text;
    return true;
  });
  expect(searched).toEqual(['a', 'ab', 'x']);
});

test('starts the list with the hidden typed entry, and filters it only on request', () => {
  const options = [{ value: 1, label: 'Pine Lake' }, { value: 2, label: 'Red Rock' }, { value: 3 }];
  const typed = { value: 'new', label: 'Pine', visible: false };
  // The query is in lower case because only the labels are lowered for the comparison.
  const choice = { valueObject: typed, query: 'pine' };
  expect(listEntries(options, { ...choice, applyFilter: true }, 'new')).toEqual([typed, options[0]]);
  expect(listEntries(options, { ...choice, applyFilter: false }, 'new')).toEqual([typed, ...options]);
  expect(listEntries([], { ...choice, applyFilter: false }, 'new')).toEqual([typed]);
});
