/*
 * Checks each pattern of the reference form against texts it must accept, which give null, and
 * texts it must refuse, which give `invalid`.
 */
import { checks } from './reference-form';

test.each<[keyof typeof checks, string[], string[]]>([
  ['zip5', ['75001', '75001-1234', '75001 1234', ''], ['7500', '75001-123', 'A5001']],
  ['phone', ['2145550100', '214.555.0100', '(214) 555-0100'], ['5550100', '2145550100 x1', '++2145550100']],
  ['state', ['TX', 'tx', 'TX '], ['T', 'Texas', '  ']],
  [
    'city',
    ['Dallas', 'St. Paul', 'Winston-Salem', 'New York', 'San José', 'San Jose\u0301', "O'Fallon", "Coeur d'Alene", 'Kāneʻohe'],
    ['Sector 7', 'a@b'],
  ],
  ['email', ['jo@example.org', 'o’neil@example.org', "o'neil@example.org"], ['jo@', 'jo example.org']],
])('%s accepts %j and refuses %j', (field, good, bad) => {
  // Both lists are compared in one go, so a failure shows every value that went wrong.
  expect([good.map((value) => checks[field](value)), bad.map((value) => checks[field](value))]).toEqual([
    good.map(() => null),
    bad.map(() => 'invalid'),
  ]);
});
