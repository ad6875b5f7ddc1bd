/*
 * Runs both closing functions against a fake navigation state. Each table row gives the open
 * routes, the routes left after `closeDialogs`, or undefined if nothing may be dispatched, and
 * whether `closeLoader` goes back.
 */
import { closeDialogs, closeLoader } from './close-dialogs';
import { goBack, navigationRef } from './navigation-ref';

jest.mock('./navigation-ref', () => ({ navigationRef: { current: null }, goBack: jest.fn() }));

const screen = { name: 'Main' };
const dialog = (type: string) => ({ name: 'TvAppModal', params: { type } });
const loader = dialog('Loader');

test.each([
  ['a loader above a screen', [screen, loader], [screen], true],
  ['a dialog that replaced the loader', [screen, dialog('ErrorModal')], [screen], false],
  ['a screen above a loader', [screen, loader, { name: 'Login' }], [screen, { name: 'Login' }], false],
  ['a screen alone', [screen], undefined, false],
  ['a dialog without a screen', [loader], undefined, true],
])('closes all dialogs, and the loader only when it is on top: %s', (_, routes, left, isLoaderClosed) => {
  const dispatch = jest.fn();
  // The state never changes, so `closeLoader` below still sees the original routes, not those left
  // by the reset.
  navigationRef.current = { getRootState: () => ({ key: 'root', routes }), dispatch } as never;
  closeDialogs();
  // The index must point to the last remaining route, such as 1 for Main and Login.
  const resets = left ? [{ type: 'RESET', target: 'root', payload: { routes: left, index: left.length - 1 } }] : [];
  expect(dispatch.mock.calls.flat()).toMatchObject(resets);
  expect(dispatch).toHaveBeenCalledTimes(resets.length);

  // All rows share this mock, so calls from earlier rows would otherwise be counted.
  jest.mocked(goBack).mockReset();
  closeLoader();
  expect(goBack).toHaveBeenCalledTimes(isLoaderClosed ? 1 : 0);
});
