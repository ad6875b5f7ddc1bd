/*
 * Runs the application's thunks against a real store with mocked requests, and checks both what is
 * sent to the service and what ends up in the slice. The cases cover saves that build on the
 * service's record, the creation of missing applications, the copy on the device, and answers that
 * arrive after the user has opened another scout. Several tests hold state outside the store, in a
 * variable that plays the service or in device storage, so the order of their steps matters.
 */
import { waitFor } from '@testing-library/react-native';
import { storage } from 'app/services/storage';
import { createTestStore, get, post, put, refusal } from '../test-store';
import type { AppAction } from '../types';
import { SWITCH_USER } from '../user/actions';
import { getMissingApplication, getZenithApplication, refreshZenithApplication, saveZenithSection } from './thunks';

jest.mock('app/platform/key-value-store');
// Returns the path unchanged, so a stored document path can be compared directly with the one in
// the slice.
jest.mock('app/platform/files', () => ({ files: { locate: (path: string) => Promise.resolve(path) } }));

/**
 * `slice` is a function because the state object is replaced on changes: a value taken here would
 * be out of date after the first dispatch.
 */
const start = (changes?: Parameters<typeof createTestStore>[0]) => {
  const store = createTestStore(changes);
  return { ...store, slice: () => store.getState().pathToZenith };
};

const view = (userId: string) => ({ type: SWITCH_USER, userId }) as AppAction;
const stored = { applicantInformation: { fullName: 'Ann Lee', userZip: '75001' }, scoutSpirit: { parent: [{ fullName: 'Jo Lee' }] } };

test('builds each save on the record at the service, and so keeps earlier saves and those of other devices', async () => {
  let held: object = stored;
  get.mockImplementation(async () => held);
  // Stores the body as the service's new record, so the next read returns what the last save
  // wrote.
  put.mockImplementation(async (_, body) => ((held = body as object), {}));
  const { dispatch } = start();
  await dispatch(getZenithApplication('42'));
  const scoutService = { projectName: 'Benches', endDateTime: '2026-02-03' };
  // Stands for a save from another device: the store read the application before this section
  // existed. A save built on the store's copy would erase it.
  held = { ...held, scoutService };
  const leaderConference = { conferenceDate: '2026-01-02' };
  const religious = { fullName: 'Kim Ash' };
  // Both saves start before either has finished. If they built on the same read, the second write
  // would drop the section of the first. The function form receives the saved section, which is
  // how the parent reference survives.
  const saves = [
    dispatch(saveZenithSection('leaderConference', leaderConference)),
    dispatch(saveZenithSection('scoutSpirit', (saved) => ({ ...saved, religious: [religious] }))),
  ];
  await expect(Promise.all(saves)).resolves.toEqual([true, true]);
  // Besides the merged sections, this pins two changes made on the way: `finishedDate` repeats
  // `endDateTime`, and a missing `unitZip` is sent as null while the known `userZip` stays.
  expect(held).toMatchObject({
    leaderConference,
    scoutService: { ...scoutService, finishedDate: '2026-02-03' },
    scoutSpirit: { ...stored.scoutSpirit, religious: [religious] },
    applicantInformation: { fullName: 'Ann Lee', userZip: '75001', unitZip: null },
  });
});

test('creates an application with the saved section for a scout who has none', async () => {
  // The code M404 is what marks an application as missing. Further down, the same status with E500
  // must not lead to a new one.
  get.mockRejectedValue(refusal(404, { errorCode: 'M404' }));
  post.mockResolvedValue({});
  const { dispatch, slice } = start();
  await expect(dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }))).resolves.toBe(true);
  expect(post.mock.calls[0]?.[1]).toEqual({
    leaderConference: { conferenceDate: '2026-01-02' },
    applicantInformation: { unitZip: null, userZip: null },
  });
  expect(slice().action).toBe('create');
});

test('creates a missing application once, for the scout whose application was read', async () => {
  get.mockRejectedValue(refusal(404, { errorCode: 'M404' }));
  post.mockResolvedValue({});
  const { dispatch, slice } = start();
  await dispatch(getZenithApplication('77'));
  // Compares the part of the address after `/youth/`, which begins with the scout's id, and so
  // proves for whom the application was created.
  expect(post.mock.calls.map(([url, body]) => [url?.split('/youth/')[1], body])).toEqual([
    ['77/zenithApplication', { applicantInformation: { unitZip: null, userZip: null } }],
  ]);
  // The failed read is still reported, although the application has been created.
  expect(slice()).toMatchObject({ error: 'getZenithApplicationFailed', loading: false });
});

test.each([
  ['a scout gets a new one', { isYouth: true }, 1],
  ['an adult gets none', { isYouth: false }, 0],
  ['nobody gets one before their profile is known', undefined, 0],
])('when users without an application open their own, %s', async (_, profile, created) => {
  get.mockRejectedValue(refusal(404, { errorCode: 'M404' }));
  post.mockResolvedValue({});
  const { dispatch, slice } = start({ user: { selectedProfile: '9' }, profiles: { 9: profile } });
  await dispatch(getZenithApplication('9'));
  expect(post).toHaveBeenCalledTimes(created);
  expect(slice()).toMatchObject({ error: 'getZenithApplicationFailed', loading: false });
});

// In each case the save resolves with false instead of rejecting. Creating an application here
// could put an almost empty record in place of one that merely couldn't be read.
test.each([
  ['the application cannot be read', true, () => get.mockRejectedValue(refusal(404, { errorCode: 'E500' }))],
  ['the answer is empty', true, () => get.mockResolvedValue(null)],
  ['the service refuses the save', true, () => (get.mockResolvedValue(stored), put.mockRejectedValue(refusal(404, { errorCode: 'E500' })))],
  ['there is no connection', false, () => undefined],
])('reports the failure and creates no application when %s', async (_, online, prepare) => {
  prepare();
  const { dispatch } = start({ app: { online } });
  await expect(dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }))).resolves.toBe(false);
  expect(post).not.toHaveBeenCalled();
});

test.each([
  ['there is no connection', false],
  ['the service fails', true],
])('shows the application stored on the device when %s', async (_, online) => {
  get.mockResolvedValue(stored);
  // This first store exists only to put the application on the device. The second one starts
  // without it and its read gets nothing from the service, so what it shows must come from
  // storage.
  await start().dispatch(getZenithApplication('42'));
  get.mockRejectedValue(refusal(404, { errorCode: 'E500' }));
  const { dispatch, slice } = start({ app: { online } });
  await dispatch(getZenithApplication('42'));
  expect(slice()).toMatchObject({ userId: '42', loading: false, application: { scoutSpirit: stored.scoutSpirit } });
  // Being offline is not reported as an error, whereas a refusal by the service is, even though
  // the stored application is shown.
  expect(slice().error ?? null).toBe(online ? 'getZenithApplicationFailed' : null);
});

test.each([
  ['replaces only the application', 'Bo Lee', () => get.mockResolvedValue({ applicantInformation: { fullName: 'Bo Lee' } })],
  ['changes nothing when the answer is empty', 'Ann Lee', () => get.mockResolvedValue(null)],
  ['creates no application when the service has none', 'Ann Lee', () => get.mockRejectedValue(refusal(404, { errorCode: 'M404' }))],
])('a refresh below an open form %s', async (_, fullName, prepare) => {
  prepare();
  // The error and the loading flag are set on purpose: an ordinary read would reset them, and the
  // comparison below shows that a refresh leaves them alone.
  const shown = { userId: '42', application: stored, error: 'updateZenithApplicationFailed', loading: true };
  const { dispatch, slice } = start({ pathToZenith: shown });
  await dispatch(refreshZenithApplication('42'));
  expect(slice()).toEqual({
    ...shown,
    application: expect.objectContaining({ applicantInformation: expect.objectContaining({ fullName }) }),
  });
  expect(post).not.toHaveBeenCalled();
});

test('ignores an answer about a scout who is no longer viewed', async () => {
  const answers: ((body: unknown) => void)[] = [];
  // Leaves each request open and keeps its `resolve`, so the test decides the order of the
  // answers.
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  const { dispatch, slice } = start();
  const reads = [dispatch(getZenithApplication('42'))];
  dispatch(view('43'));
  reads.push(dispatch(getZenithApplication('43')));
  // The thunks may do other asynchronous work before they send a request. Waiting until both have
  // arrived ensures that `answers[0]` and `answers[1]` exist.
  while (answers.length < 2) await new Promise((resolve) => setTimeout(resolve));
  // Scout 43 is answered first, so the late answer about 42 would overwrite the application on the
  // screen if it were accepted.
  answers[1]?.({ scoutService: { projectName: 'Benches' } });
  answers[0]?.(stored);
  await Promise.all(reads);
  expect(slice()).toMatchObject({ userId: '43', application: { scoutService: { projectName: 'Benches' } } });
  expect(slice().application?.scoutSpirit).toBeUndefined();
});

test.each([
  ['succeeds', 200],
  ['fails', 500],
])('changes nothing on the screen when a save %s after the user has opened another scout', async (_, status) => {
  get.mockResolvedValue(stored);
  const { dispatch, slice } = start();
  put.mockImplementation(async () => {
    // Switches the scout while the save is under way, so its outcome arrives for someone no longer
    // viewed.
    dispatch(view('43'));
    if (status === 500) throw refusal(404, { errorCode: 'E500' });
    return {};
  });
  await dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }));
  // An exact match: not even a loading flag or an error from the old save may appear.
  expect(slice()).toEqual({ userId: '43' });
});

test("brings back a scout's application and signed document when they are viewed again, with a single request", async () => {
  get.mockResolvedValue(stored);
  const signed = { applicationPath: 'data:application/pdf;base64,JVBERg==', zenithGenerationDate: 5 };
  // Only scout 42 has a document on the device, so the check after opening 43 shows that it isn't
  // carried over.
  await storage.saveSecure({ key: 'zenithApplicationPdf', id: '42', data: signed });
  const { dispatch, slice } = start();
  dispatch(view('43'));
  await dispatch(getZenithApplication('43'));
  expect(slice().applicationPath ?? null).toBeNull();
  dispatch(view('42'));
  // The second call comes before the first has an answer and must not send another request.
  // Neither is awaited, hence the `waitFor`.
  dispatch(getMissingApplication());
  dispatch(getMissingApplication());
  await waitFor(() =>
    expect(slice()).toMatchObject({ ...signed, userId: '42', loading: false, application: { scoutSpirit: stored.scoutSpirit } }),
  );
  // Reduces the addresses to scout ids: one read for 43, then a single one for 42 despite the two
  // calls.
  expect(get.mock.calls.map(([url]) => url?.split('/youth/')[1]?.split('/')[0])).toEqual(['43', '42']);
});
