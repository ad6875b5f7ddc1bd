/*
 * Checks how release notes become rows, with indented bullets, blank lines and stars inside a
 * line.
 */
import { releaseNotesLines } from './release-notes';

test.each([
  ['* Faster\n  * Fixes', ['- Faster', '- Fixes']],
  ['New start\nMore badges', ['New start', '-More badges']],
  ['First\n\nThird * star', ['First', '-', '-Third - star']],
])('splits %j into rows', (notes, rows) => expect(releaseNotesLines(notes)).toEqual(rows));
