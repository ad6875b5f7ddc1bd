/*
 * Guards against an entry being lost from the packed list.
 */
import { LIST_STATES } from './states';

test('lists all states and territories', () => expect(LIST_STATES).toHaveLength(62));
