/*
 * Runs the approval thunk against the store with a mocked request, and checks what a refusal
 * because of earlier unsent writes leaves in the state.
 */
import { requestApproval } from 'app/api/approvals';
import { EarlierWritesError } from 'app/services/outbox/waiting-writes';
import { store } from '../store';
import { approveAdvancements } from './approval';

jest.mock('app/platform/key-value-store');
jest.mock('app/api/approvals', () => ({ requestApproval: jest.fn() }));

test('names the ticks on this device that must be sent before an approval', async () => {
  // Both writes concern scout 203 and rank 7, so one entry with two numbers is expected, not two
  // entries.
  const queued = [1518, 1517].map((id) => ({
    id,
    input: 'https://services.test/advancements/v2/youth/ranks/7/requirements',
    init: { method: 'POST', body: JSON.stringify([{ userId: 203, requirements: [{ id }] }]) },
  }));
  jest.mocked(requestApproval).mockRejectedValue(new EarlierWritesError(queued));
  await store.dispatch(approveAdvancements('ranks', []));
  expect(store.getState().advancements.approvalError).toEqual({ waitsFor: [{ name: 'Zenith Scout', numbers: ['7', '6'], userId: '203' }] });
});
