/** @jest-environment node */
import 'fake-indexeddb/auto';
import { keyValueStore } from './key-value-store.web';

// Results are matched to keys by position, so a missing key must yield null instead of shortening
// the list.
test('stores texts by key, and reads several in the requested order', async () => {
  await Promise.all([keyValueStore.set('a', '1'), keyValueStore.set('b', '2')]);
  expect(await keyValueStore.getMany(['b', 'missing', 'a'])).toEqual(['2', null, '1']);
  await keyValueStore.removeMany(['a']);
  expect(await keyValueStore.keys()).toEqual(['b']);
});
