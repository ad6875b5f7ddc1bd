/*
 * Runs `closeScoutScreens` against a fake root state with two nested tab stacks, and compares each
 * dispatched action by its type and the key of the stack it targets.
 */
import { closeScoutScreens } from './close-scout-screens';
import { getRootNavRef } from './navigation-ref';

jest.mock('./navigation-ref', () => ({ getRootNavRef: jest.fn() }));

const stack = (key: string, ...names: string[]) => ({ key, routes: names.map((name) => ({ name })) });

test.each([
  ['others are open', ['ScoutMain', 'StoreFront', 'StoreFrontCheckout'], 'scout'],
  ['it is already on top', ['ScoutMain'], undefined],
  ['no scout is open', ['SearchScout', 'ConnectScout'], undefined],
])('returns to the first screen of the scout when %s', (_case, names, target) => {
  const dispatch = jest.fn();
  // The Events stack also holds two screens, so a search that took the first deep stack would
  // target `events` and fail the first case.
  const tabs = [
    { name: 'Events', state: stack('events', 'EventsMain', 'Event') },
    { name: 'Scouts', state: stack('scout', ...names) },
  ];
  jest
    .mocked(getRootNavRef)
    .mockReturnValue({ getRootState: () => ({ routes: [{ name: 'Main', state: { routes: tabs } }] }), dispatch } as never);
  closeScoutScreens();
  expect(dispatch.mock.calls.map(([action]) => [action.type, action.target])).toEqual(target ? [['POP_TO_TOP', target]] : []);
});
