/*
 * Checks `readHtml` by printing its blocks as short lines, which `show` builds, and comparing
 * these with the expected ones. The runs of a block are joined, so the tests don't depend on how
 * the parser splits plain text.
 */
import { readHtml } from './read-html';

/** One line per block, with its marker, text and emphasis. */
const show = (html: string): string[] =>
  readHtml(html).map(({ tag, runs, depth, marker, picture }) =>
    [
      '  '.repeat(depth) + (marker ? `${marker} ` : '') + (/^h/.test(tag) ? '# ' : ''),
      ...runs.map(({ text, bold, italic, struck, href, icon }) => {
        if (icon) return `:${icon.address}:`;
        // Shows only one property per run, and a link hides any emphasis.
        return href ? `[${text}](${href})` : bold ? `*${text}*` : italic ? `_${text}_` : struck ? `~${text}~` : text;
      }),
      picture ? `<${picture.address}>` : '',
    ].join(''),
  );

// In the nested list, opening the inner list ends the block "One", which uses up the marker "1.";
// the outer count goes on to "2." afterwards. Line breaks at the end of a block are trimmed, and a
// list item that is never closed still gives a block.
test.each([
  ['plain text', ['plain text']],
  ['<b>Adventure</b><p>Go further.</p>', ['*Adventure*', 'Go further.']],
  ['<h2 class="x">Learn</h2>Then do', ['# Learn', 'Then do']],
  ['these 14:<sup>1</sup><ol class="li-a"><li>First Aid</li><li>Camping</li></ol>', ['these 14:¹', '  a. First Aid', '  b. Camping']],
  ['<ol><li>One<ul><li>inner</li></ul></li><li>Two</li></ol>', ['  1. One', '    • inner', '  2. Two']],
  ['H<sub>2</sub>O', ['H₂O']],
  ['Hike <strike>5</strike> 3 miles, say <q>done</q>.', ['Hike ~5~ 3 miles, say “done”.']],
  ['<ul class="li-none"><li>Cup</li></ul><ol class="li-disc"><li>Bag</li></ol>', ['  Cup', '  • Bag']],
  ['Tie it <img src="https://a.org/images/icons/k.png"/> <b>twice</b>', ['Tie it :https://a.org/images/icons/k.png: *twice*']],
  ['a<br/>b<br></br><ul><li>c', ['a\nb', '  • c']],
  ['Tom &amp; Jos&eacute;  &lt;b&gt;\n said', ['Tom & José <b> said']],
  ['2 < 3 and 4 > 1', ['2 < 3 and 4 > 1']],
  ['<p>  <b>Two</b> <i>words</i> </p><p></p>', ['*Two* _words_']],
  ['<a href="https://a.org">x</a><img src="https://a.org/a.png"/>', ['[x](https://a.org)', '<https://a.org/a.png>']],
])('%s', (html, lines) => expect(show(html)).toEqual(lines));

test('trims thousands of empty lines around a text', () => {
  // Each break becomes a run of its own, and the blank after it is dropped. The break between the
  // two words must stay.
  const lines = '<br> '.repeat(20_000);
  expect(show(`${lines}one<br>two${lines}`)).toEqual(['one\ntwo']);
});

// The picture is dropped because its address is neither a web address nor an accepted image type.
// The other elements are hidden with everything inside them, so the paragraph in the object starts
// no block.
test.each([
  '<script>steal()</script>',
  '<style>p{}</style>',
  '<iframe src="https://a.org">frame</iframe>',
  '<form><input value="x"><button>Pay</button></form>',
  '<img src="javascript:steal()" onerror="steal()">',
  '<svg><script>steal()</script></svg>',
  '<object data="x"><p>y</p></object>',
])('removes %s completely', (html) => expect(show(`a${html}`)).toEqual(['a']));
