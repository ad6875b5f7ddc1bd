/*
 * Tests the approval sheet with a real store and the real advancements reducer, but with mocked
 * requests, dialogs and date picker. `open` renders the sheet and returns a way to change the
 * record behind it; the tests tick boxes, save, and then look at the last request or dialog.
 * Several cases change the record before the save and check which of the leader's choices still
 * count.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { requestApproval, requestUnapproval } from 'app/api/approvals';
import { bindStore } from 'app/config/store-access';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { advancementsReducer } from 'app/state/advancements/reducer';
import { watchSaves } from 'app/state/offline/fresh-reads';
import { ApproveAdvancement } from './approve-advancement';
import type { ApproveAdvancementProps } from './approve-advancement';

jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');
jest.mock('app/platform/key-value-store');
jest.mock('app/services/navigation-ref', () => ({ openModal: jest.fn() }));
// Both return undefined unless a test says otherwise, and that counts as a successful save.
jest.mock('app/api/approvals', () => ({ requestApproval: jest.fn(), requestUnapproval: jest.fn() }));

/**
 * The youth was born on 2000-02-03, so the default completion date of 2024-05-01 lies after the
 * eighteenth birthday. Position 730 can still save it; position 12 cannot.
 */
const open = (props: Partial<ApproveAdvancementProps> = {}, { online = true, position = 730 } = {}) => {
  const fixed = {
    app: { online },
    device: {},
    settings: { user: { apiType: 'prod' } },
    user: { id: '100', personGuid: 'P', unitOrganizationGuid: 'ORG' },
    person: { positions: { P: { positions: [{ PKPositionId: position }] } } },
    profiles: { 202: { profile: { dateOfBirth: '2000-02-03' } } },
  };
  // Each fixed slice gets a reducer that ignores actions; only the advancements can change.
  const slices = Object.fromEntries(Object.entries(fixed).map(([name, slice]) => [name, () => slice]));
  const store = createStore(combineReducers({ ...slices, advancements: advancementsReducer as never }), applyMiddleware(thunk));
  bindStore(store as never);
  const onSuccess = jest.fn();
  // Starts from the defaults each time. A change does not build on the one before, so `{}` takes
  // back an earlier `approved`.
  const show = (changed: Partial<ApproveAdvancementProps>) => (
    <Provider store={store as never}>
      <UtilsProvider>
        <PaperProvider>
          <ApproveAdvancement
            advancementId={5}
            advancementName="Beacon Scout"
            advancementType="rank"
            completionDate={new Date(2024, 4, 1)}
            onClose={jest.fn()}
            onSuccess={onSuccess}
            visible
            youthName="Rowan"
            youthUserId="202"
            {...changed}
          />
        </PaperProvider>
      </UtilsProvider>
    </Provider>
  );
  const view = render(show(props));
  return { onSuccess, change: (changed: Partial<ApproveAdvancementProps>) => view.rerender(show(changed)) };
};

const press = (label: string) => fireEvent.press(screen.getByText(label));
/**
 * The async `act` lets the save's promises settle, so the requests and the last dialog can be
 * checked afterwards.
 */
const save = () => act(async () => press('Save'));
const lastDialog = () => jest.mocked(openModal).mock.lastCall;

beforeEach(() => jest.clearAllMocks());
afterEach(() => bindStore(undefined));

test('approves an advancement together with its award, dated with the local day', async () => {
  const { onSuccess } = open();
  const isRecordCurrent = watchSaves('202');
  press('Awarded');
  await save();
  // A read of the record that began before must be repeated.
  expect(isRecordCurrent()).toBe(false);
  // The completion date is midnight in local time, so a conversion to UTC would give 2024-04-30
  // east of Greenwich. The user's id '100' is sent as a number.
  const [key, body] = jest.mocked(requestApproval).mock.lastCall ?? [];
  expect([key, body]).toMatchObject([
    'ranks',
    [{ userId: '202', organizationGuid: 'ORG', ranks: [{ id: 5, dateCompleted: '2024-05-01', leaderApprovedUserId: 100, awarded: true }] }],
  ]);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(lastDialog()).toMatchObject(['StateDialog', { variant: 'confirmation', message: 'Beacon Scout Awarded' }]);
});

test('takes back the award too when a leader clears the approval', async () => {
  open({ approved: true, awarded: true });
  // One press clears both boxes, so the status goes back to Completed and no approval is sent.
  press('Approved');
  await save();
  expect(requestApproval).not.toHaveBeenCalled();
  expect(jest.mocked(requestUnapproval).mock.lastCall?.[0]).toMatchObject([
    { advancementType: 'Rank', newStatus: 'Completed', userAwardId: null },
  ]);
});

test('keeps an award that arrived while the sheet was closed', async () => {
  const { change } = open({ visible: false });
  change({ visible: false, approved: true, awarded: true });
  // The sheet opens only now, so it has to start from the record as it is, not as it was at the
  // first render.
  change({ approved: true, awarded: true });
  await save();
  expect(requestUnapproval).not.toHaveBeenCalled();
  expect(requestApproval).toHaveBeenCalledTimes(1);
});

const [COMPLETED, APPROVED, AWARDED] = [{}, { approved: true }, { approved: true, awarded: true }];

// In the steps, a text is a press and an object is a new state of the record. The last column is
// the award and the date in the approval, or the new status in an unapproval. In the third case
// the record takes over the tick and then loses it, so the tick no longer counts as the leader's
// and false is sent.
test.each([
  ['an untouched award and date', COMPLETED, ['Approved', { ...AWARDED, completionDate: new Date(2024, 5, 2) }], [true, '2024-06-02']],
  ['boxes that were ticked and cleared again', COMPLETED, ['Awarded', 'Awarded', 'Approved', AWARDED], [true, '2024-05-01']],
  ['a tick that the record has had since', COMPLETED, ['Awarded', AWARDED, COMPLETED], [false, '2024-05-01']],
  ['no approval below a ticked award', APPROVED, ['Awarded', COMPLETED], [true, '2024-05-01']],
  ['no award above a cleared approval', APPROVED, ['Approved', AWARDED], 'Completed'],
  ['an award that arrived while the approval was cleared', APPROVED, ['Approved', AWARDED, 'Approved'], [true, '2024-05-01']],
  ['an approval that was taken back below a ticked award', APPROVED, ['Awarded', COMPLETED, 'Awarded'], [false, '2024-05-01']],
])('follows a record that changes while the sheet is open: %s', async (_case, before, steps, sent) => {
  const { change } = open(before);
  steps.forEach((step) => (typeof step === 'string' ? press(step) : change(step)));
  await save();
  const [approval] = (jest.mocked(requestApproval).mock.lastCall?.[1] ?? []) as { ranks: Record<string, unknown>[] }[];
  const [unapproval] = (jest.mocked(requestUnapproval).mock.lastCall?.[0] ?? []) as { newStatus: string }[];
  const [rank] = approval?.ranks ?? [];
  // Without an unapproval, the pair from the approval is compared. If neither was sent, the pair
  // holds two undefined values and matches no case.
  expect(unapproval?.newStatus ?? [rank?.awarded, rank?.dateCompleted]).toEqual(sent);
  // The approver's id goes with an award only; an approval alone carries none.
  expect(rank?.leaderApprovedUserId ?? null).toBe(rank?.awarded ? 100 : null);
});

test('keeps the day that a leader is choosing on a phone when the record changes', async () => {
  const { change } = open();
  fireEvent(screen.getByLabelText('Completion date'), 'focus');
  // The day is picked but not yet confirmed when the record's date changes to 2 June, so Ok must
  // still apply 9 June.
  fireEvent(screen.getByTestId('dateTimePicker'), 'change', {}, new Date(2024, 5, 9));
  change({ completionDate: new Date(2024, 5, 2) });
  press('Ok');
  await save();
  expect(jest.mocked(requestApproval).mock.lastCall?.[1]).toMatchObject([{ ranks: [{ dateCompleted: '2024-06-09' }] }]);
});

// A message from the service is shown. An error without a response, or a response without a
// message, gives the general text. The offline case needs no failing request.
test.each([
  ['offline', { online: false }, undefined],
  ['Not your unit', {}, { response: { body: { message: 'Not your unit' } } }],
  ['unknown error', {}, new Error('timeOut')],
  ['unknown error', {}, { response: { body: {} } }],
])('replaces the loader with the error "%s" when a save fails', async (message, state, failure) => {
  if (failure) jest.mocked(requestApproval).mockRejectedValueOnce(failure);
  const { onSuccess } = open({}, state);
  await save();
  expect(onSuccess).not.toHaveBeenCalled();
  expect(lastDialog()).toMatchObject(['StateDialog', { variant: 'error', message: expect.stringContaining(message) }]);
});

test('refuses a completion date after the eighteenth birthday', async () => {
  open({}, { position: 12 });
  await save();
  expect(requestApproval).not.toHaveBeenCalled();
  // Not even the loader opens: the date is refused before a save starts, and the reason appears as
  // text on the screen.
  expect(openModal).not.toHaveBeenCalled();
  expect(screen.getByText(/before the 18th birthday/i)).toBeTruthy();
});
