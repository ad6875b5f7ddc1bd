/*
 * Runs the event thunks against a real store and the real reducer, with the HTTP calls and the
 * device's key-value store mocked. The tests concentrate on timing and on partial results: answers
 * given during a read, two quick answers to one invitation, attendance lists that cover some
 * members, and catch-up work that is confirmed for some youth. Storage outlives a store, so a
 * second store within one test acts as a restart of the app.
 */
import { storage } from 'app/services/storage';
import { createTestStore, get, post, put } from '../test-store';
import type { AppAction } from '../types';
import { eventsReducer } from './reducer';
import * as thunks from './thunks';
import type { EventRow } from './types';

jest.mock('app/platform/key-value-store');

/**
 * One event with three invited members becomes three rows with the same id 7, in the order 11, 12,
 * 5. The expected arrays below rely on that order.
 */
const calendar = [
  {
    id: 7,
    name: 'Hike',
    startDate: '2024-06-14T19:30:00',
    invitedUsers: [11, 12, 5].map((userId) => ({ userId, rsvp: null, rsvpCode: '', attended: false })),
  },
];

/**
 * Member 5 is signed in and has the scouts 11 and 12. The ids are text here, as opposed to the
 * numbers in the calendar.
 */
const start = (online = true) => {
  const store = createTestStore({ app: { online }, user: { id: '5', selectedProfile: '5', scouts: ['11', '12'] } });
  return { ...store, rows: () => (store.getState().events.data ?? []) as EventRow[] };
};

beforeEach(async () => {
  post.mockResolvedValue(calendar);
  // The body of the answer isn't used.
  put.mockResolvedValue(true);
  // Without this, the calendar stored by one test would be found by the next one.
  await storage.clearKey('events');
});

test("reads the family's calendar, saves an answer for one child, and shows both after a start without a network", async () => {
  const first = start();
  await first.dispatch(thunks.getMyScoutsEvents());
  // The scouts come first and the member last, all converted to numbers.
  expect(post.mock.calls[0]?.[1]).toMatchObject({ invitedUserId: [11, 12, 5] });

  expect(await first.dispatch(thunks.updateEventRsvp(7, 12, null, 'maybe'))).toBe(true);
  expect(put.mock.calls[0]?.[1]).toEqual({ users: [{ userId: 12, rsvp: null, rsvpCode: 'maybe' }] });
  // Only the row of member 12 changes, although all three rows belong to event 7.
  expect(first.rows().map(({ rsvpCode }) => rsvpCode)).toEqual(['', 'maybe', '']);
  // The stored calendar is updated in the background.
  await new Promise((resolve) => setTimeout(resolve, 20));

  // A new store has no rows, so whatever appears now comes from storage.
  const again = start(false);
  // Both reads fail. The second one must not empty the calendar.
  await again.dispatch(thunks.getMyScoutsEvents());
  await again.dispatch(thunks.getMyScoutsEvents());
  expect(again.rows().map(({ rsvpCode }) => rsvpCode)).toEqual(['', 'maybe', '']);
  expect(again.getState().events.error).toBe('eventsOfflineMode');
  expect(await again.dispatch(thunks.updateEventRsvp(7, 11, true, 'accepted'))).toBe(false);
  // The offline answer above failed without a request, so the count is still that of the first
  // answer.
  expect(put).toHaveBeenCalledTimes(1);
});

test('keeps an answer that was given while the list was being read', async () => {
  const { dispatch, rows } = start();
  await dispatch(thunks.getMyScoutsEvents());
  // The promise below replaces this placeholder as soon as it is created, so the test decides when
  // the pending read ends.
  let answer = (_value: unknown): void => undefined;
  post.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const fetched = dispatch(thunks.getMyScoutsEvents());
  await dispatch(thunks.updateEventRsvp(7, 11, true, 'accepted'));
  const answered = { ...calendar[0], invitedUsers: [{ userId: 11, rsvp: true, rsvpCode: 'accepted' }] };
  // Later reads get the list with the answer, while the pending one still gets the old calendar.
  // The new list has a single member, so the single row expected at the end proves that the
  // calendar was read again.
  post.mockResolvedValue([answered]);
  answer(calendar);
  await fetched;
  expect(rows().map(({ userRsvp }) => userRsvp)).toEqual([true]);
});

test('counts catch-up work for youth whom the service confirms, and reports the others as a failure', async () => {
  const { dispatch, getState, rows } = start();
  await dispatch(thunks.getMyScoutsEvents());
  post.mockImplementation(async (_url, body) => {
    const { userId } = body as { userId: number };
    return { userId, advancementUpdateStatus: userId === 11 ? 'Success' : 'Closed' };
  });
  expect(await dispatch(thunks.updateEventAdvancement(7, [{ userId: 11 }, { userId: 12 }]))).toEqual([11]);
  expect(rows().map(({ isAdvancementUpdated }) => isAdvancementUpdated)).toEqual([true, false, false]);
  // Neither request was rejected, so there is no error to pass on and the thunk uses its own code.
  expect(getState().events.advancement?.[7]).toMatchObject({ loading: false, error: { message: 'unableToUpdateAdvancement' } });
});

test("marks attendance in each member's own row, and keeps the mark of members who are not on the list", async () => {
  const { dispatch, rows } = start();
  await dispatch(thunks.getMyScoutsEvents());
  // The order differs from that of the rows, so marks have to be matched by member and not by
  // position. Member 5 isn't on the list.
  get.mockResolvedValue([
    { userId: 12, attended: true },
    { userId: 11, attended: null },
  ]);
  await dispatch(thunks.getEventInvitees(7));
  expect(rows().map(({ isAttended }) => isAttended)).toEqual([false, true, false]);
});

test('changes only the marks that were sent, because another leader may have made the others in the meantime', async () => {
  const { dispatch, getState, rows } = start();
  // This list is read before the calendar below, in which member 11 is already marked as present.
  const invitees = [11, 12].map((userId) => ({ userId, attended: null }));
  get.mockResolvedValue(invitees);
  await dispatch(thunks.getEventInvitees(7));
  post.mockResolvedValue([{ ...calendar[0], invitedUsers: [{ userId: 11, attended: true }, { userId: 12 }] }]);
  await dispatch(thunks.getMyScoutsEvents());
  const mark = { userId: 12, attended: true };
  // The full list still has null for member 11. Applying it to the rows, instead of just the mark
  // that was sent, would remove the other leader's mark.
  await dispatch(thunks.updateEventInvitees(7, { users: [mark] }, [invitees[0]!, mark]));
  expect(rows().map(({ isAttended }) => isAttended)).toEqual([true, true]);
  expect(getState().events.attendance?.[7]?.data).toEqual([invitees[0], mark]);
});

test('sends two quick answers to one invitation one after the other', async () => {
  const { dispatch } = start();
  let finish = (_value: unknown): void => undefined;
  put.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const answers = [dispatch(thunks.updateEventRsvp(7, 11, true, 'accepted')), dispatch(thunks.updateEventRsvp(7, 11, false, 'rejected'))];
  // Gives the second answer enough time to go out if it didn't wait for the first.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(put).toHaveBeenCalledTimes(1);
  finish(true);
  expect(await Promise.all(answers)).toEqual([true, true]);
  // The last request carries the last answer, so the service ends up with what the member chose
  // last.
  expect(put.mock.lastCall?.[1]).toEqual({ users: [{ userId: 11, rsvp: false, rsvpCode: 'rejected' }] });
});

test('handles every action on the empty state after signing out', () => {
  const types = [
    'GET_MY_SCOUTS_EVENT',
    'GET_EVENT_STATISTICS',
    'GET_EVENT_INVITEES',
    'UPDATE_EVENT_RSVP_SUCCESS',
    'UPDATE_EVENT_ADVANCEMENT_SUCCESS',
    'CLEAR_EVENT_ADVANCEMENT_ERROR',
  ];
  // The fields that these actions normally carry are missing as well, so the reducer has to cope
  // with both gaps.
  for (const type of types) expect(() => eventsReducer({}, { type, eventId: 7, userId: 11 } as AppAction)).not.toThrow();
  // The field createdBy marks an event of this device. It is added even though the state has no
  // list yet.
  const event = { id: 'a', createdBy: 'Me', attendance: [] };
  expect(eventsReducer({}, { type: 'ADD_NEW_EVENT_SUCCESS', event } as AppAction).data).toEqual([event]);
});
