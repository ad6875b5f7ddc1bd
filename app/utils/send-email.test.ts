/*
 * Checks how recipients and options are encoded in a mail link, including empty and missing ones.
 */
import { emailLink } from './send-email';

test.each([
  [['a@b.org', 'c@d.org'], { subject: 'Two words' }, 'mailto:a%40b.org%2Cc%40d.org?subject=Two%20words'],
  ['a@b.org', { cc: [''], body: "it's" }, 'mailto:a%40b.org?cc=&body=it%27s'],
  [undefined, { subject: 'lost' }, 'mailto:'],
])('creates a mail link for %j with %j', (recipients, options, expected) => expect(emailLink(recipients, options)).toBe(expected));
