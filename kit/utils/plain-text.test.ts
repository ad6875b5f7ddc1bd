/*
 * Checks that hidden elements vanish with their content, other tags become blanks, and entities
 * are decoded last, so a decoded "<" isn't removed as a tag.
 */
import { readPlainText } from './plain-text';

test.each([
  ['<p>Tie <b>two</b> knots&nbsp;&amp; a <i>lashing</i>.</p>', 'Tie two knots & a lashing.'],
  ['Cook a meal<sup>2</sup><br/>outdoors<script>alert(1)</script>', 'Cook a meal outdoors'],
  ['Ten &#39;miles&#x2019; &unknown; 5 &lt; 6', "Ten 'miles’ &unknown; 5 < 6"],
  ['Hike <strike>5</strike> 3 miles', 'Hike 3 miles'],
  ['', ''],
])('%s reads as %s', (html, expected) => expect(readPlainText(html)).toBe(expected));
