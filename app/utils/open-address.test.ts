/*
 * Checks which typed texts become an address that can be opened, and which are refused with
 * undefined.
 */
import { toOpenableAddress } from './open-address';

// A host followed by a port resembles a scheme, but its dots identify it as a web page.
// "javascript:" has no dot before its colon.
test.each([
  ['troop45.example.org', 'https://troop45.example.org'],
  [' HTTP://troop45.example.org ', 'HTTP://troop45.example.org'],
  ['troop45.example.org:8080/x', 'https://troop45.example.org:8080/x'],
  ['//maps.example.org/1', 'https://maps.example.org/1'],
  ['geo:40.1,-98.2', 'geo:40.1,-98.2'],
  ['javascript:alert(1)', undefined],
  ['java&#115;cript:alert(1)', undefined],
  ['peña.example.org?a=1', 'https://peña.example.org?a=1'],
  ['data:text/html,<script>', undefined],
  ['file:///etc/passwd', undefined],
  ['', undefined],
])('%j opens %j', (text, address) => {
  expect(toOpenableAddress(text)).toBe(address);
});
