/*
 * Checks how HTML from elsewhere is reduced to markup without scripts, and how a name is reduced
 * to inline HTML.
 */
import { extractTextFromName, removeActiveContent } from './html';

// Only the offending attribute goes, while its element and text stay. "&#115;" is an encoded "s",
// so schemes must be compared after decoding. Comparison signs in plain text aren't tags and must
// survive.
test.each([
  ['<b onclick="steal()">Hi</b>', '<b>Hi</b>'],
  ['a<script>steal()</script>b', 'ab'],
  ['<a href="javascript:steal()">x</a>', '<a>x</a>'],
  ['<a href=" java&#115;cript:steal()">x</a>', '<a>x</a>'],
  ['<a href=park.example.org>x</a>', '<a href="https://park.example.org">x</a>'],
  ['<a href="https://example.org/?a=1" title="t">x</a>', '<a href="https://example.org/?a=1" title="t">x</a>'],
  ['<img src="data:text/html,x" alt="a">', '<img alt="a">'],
  ['<img src=https://example.org/a.png onerror=steal()>', '<img src=https://example.org/a.png>'],
  ['2 < 3 and 4 > 1', '2 < 3 and 4 > 1'],
])('%s becomes %s', (html, safe) => expect(removeActiveContent(html)).toBe(safe));

// A break appears between two paragraphs but not after the last one.
test('a name keeps its emphasis, lists and paragraphs, but not the layout around them', () => {
  expect(extractTextFromName('<div class="a"><p>One <b>two</b></p><p>Three</p></div>')).toBe('One <b>two</b><br/>Three');
  expect(extractTextFromName('first\nsecond')).toBe('first<br/>second');
  expect(extractTextFromName(undefined)).toBe('');
});
