import { waitFor } from '@testing-library/react-native';
import { applyMiddleware, createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { httpClient } from 'app/services/http-client';
import { storage } from 'app/services/storage';
import type { AppAction, AppDispatch } from '../types';
import { SWITCH_USER } from '../user/actions';
import { pathToZenithReducer } from './reducer';
import { getMissingApplication, getZenithApplication, saveZenithSection } from './thunks';
import type { PathToZenithState } from './types';

jest.mock('app/services/http-client', () => ({ httpClient: { get: jest.fn(), post: jest.fn(), put: jest.fn() } }));
jest.mock('app/platform/key-value-store');
jest.mock('app/platform/files', () => ({ files: { locate: (path: string) => Promise.resolve(path) } }));

const get = jest.mocked(httpClient.get);
const post = jest.mocked(httpClient.post);
const put = jest.mocked(httpClient.put);

const start = (user = { token: 't', id: '9', selectedProfile: '42' }, online = true, profiles = {}) => {
  const reduce = (state: { pathToZenith: PathToZenithState } | undefined, action: AppAction) => ({
    app: { online },
    settings: { user: { apiType: 'prod' } },
    profiles,
    user,
    pathToZenith: pathToZenithReducer(state?.pathToZenith, action),
  });
  const store = createStore(reduce as never, applyMiddleware(thunk as never)) as unknown as {
    dispatch: AppDispatch;
    getState: () => { pathToZenith: PathToZenithState };
  };
  return { ...store, slice: () => store.getState().pathToZenith };
};

const view = (userId: string) => ({ type: SWITCH_USER, userId }) as AppAction;
const answer = (body: object) => ({ body }) as never;
const refusal = (errorCode: string) => ({ request: {}, response: { status: 404, body: { errorCode } } });
const stored = { applicantInformation: { fullName: 'Ann Lee', userZip: '75001' }, scoutSpirit: { parent: [{ fullName: 'Jo Lee' }] } };

beforeEach(() => [get, post, put].forEach((call) => call.mockReset()));

test('each save builds on what the service holds: the one before it and those of other devices stay', async () => {
  let held: object = stored;
  get.mockImplementation(async () => answer(held));
  put.mockImplementation(async (_, body) => ((held = body as object), answer({})));
  const { dispatch } = start();
  await dispatch(getZenithApplication('42'));
  const scoutService = { projectName: 'Benches', endDateTime: '2026-02-03' };
  held = { ...held, scoutService };
  const leaderConference = { conferenceDate: '2026-01-02' };
  const religious = { fullName: 'Kim Ash' };
  const saves = [
    dispatch(saveZenithSection('leaderConference', leaderConference)),
    dispatch(saveZenithSection('scoutSpirit', (saved) => ({ ...saved, religious: [religious] }))),
  ];
  await expect(Promise.all(saves)).resolves.toEqual([true, true]);
  expect(held).toMatchObject({
    leaderConference,
    scoutService: { ...scoutService, finishedDate: '2026-02-03' },
    scoutSpirit: { ...stored.scoutSpirit, religious: [religious] },
    applicantInformation: { fullName: 'Ann Lee', userZip: '75001', unitZip: null },
  });
});

test('a scout without an application gets one with the section that is saved', async () => {
  get.mockRejectedValue(refusal('M404'));
  post.mockResolvedValue(answer({}));
  const { dispatch, slice } = start();
  await expect(dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }))).resolves.toBe(true);
  expect(post.mock.calls[0]?.[1]).toEqual({
    leaderConference: { conferenceDate: '2026-01-02' },
    applicantInformation: { unitZip: null, userZip: null },
  });
  expect(slice().action).toBe('create');
});

test('an application is created once where there is none, for the scout who was read', async () => {
  get.mockRejectedValue(refusal('M404'));
  post.mockResolvedValue(answer({}));
  const { dispatch, slice } = start();
  await dispatch(getZenithApplication('77'));
  expect(post.mock.calls.map(([url, body]) => [url?.split('/youth/')[1], body])).toEqual([
    ['77/zenithApplication', { applicantInformation: { unitZip: null, userZip: null } }],
  ]);
  expect(slice()).toMatchObject({ error: 'getZenithApplicationFailed', loading: false });
});

test.each([
  ['a scout gets one', { isYouth: true }, 1],
  ['an adult gets none', { isYouth: false }, 0],
  ['a member gets none before it is known who he is', undefined, 0],
])('under the own name %s', async (_, profile, created) => {
  get.mockRejectedValue(refusal('M404'));
  post.mockResolvedValue(answer({}));
  const { dispatch, slice } = start({ token: 't', id: '9', selectedProfile: '9' }, true, { 9: profile });
  await dispatch(getZenithApplication('9'));
  expect(post).toHaveBeenCalledTimes(created);
  expect(slice()).toMatchObject({ error: 'getZenithApplicationFailed', loading: false });
});

test.each([
  ['the application cannot be read', true, () => get.mockRejectedValue(refusal('E500'))],
  ['the answer is empty', true, () => get.mockResolvedValue(answer(null as never))],
  ['the service refuses', true, () => (get.mockResolvedValue(answer(stored)), put.mockRejectedValue(refusal('E500')))],
  ['there is no connection', false, () => undefined],
])('a section is not saved when %s, and nothing is created in its place', async (_, online, prepare) => {
  prepare();
  const { dispatch } = start(undefined, online);
  await expect(dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }))).resolves.toBe(false);
  expect(post).not.toHaveBeenCalled();
});

test.each([
  ['there is no connection', false],
  ['the service fails', true],
])('when %s, the application of the device shows', async (_, online) => {
  get.mockResolvedValue(answer(stored));
  await start().dispatch(getZenithApplication('42'));
  get.mockRejectedValue(refusal('E500'));
  const { dispatch, slice } = start(undefined, online);
  await dispatch(getZenithApplication('42'));
  expect(slice()).toMatchObject({ userId: '42', loading: false, application: { scoutSpirit: stored.scoutSpirit } });
  expect(slice().error ?? null).toBe(online ? 'getZenithApplicationFailed' : null);
});

test('an answer for a scout who is no longer shown changes nothing', async () => {
  const answers: ((body: never) => void)[] = [];
  get.mockImplementation(() => new Promise((resolve) => answers.push(resolve as never)));
  const { dispatch, slice } = start();
  const reads = [dispatch(getZenithApplication('42'))];
  dispatch(view('43'));
  reads.push(dispatch(getZenithApplication('43')));
  while (answers.length < 2) await new Promise((resolve) => setTimeout(resolve));
  answers[1]?.(answer({ scoutService: { projectName: 'Benches' } }));
  answers[0]?.(answer(stored));
  await Promise.all(reads);
  expect(slice()).toMatchObject({ userId: '43', application: { scoutService: { projectName: 'Benches' } } });
  expect(slice().application?.scoutSpirit).toBeUndefined();
});

test.each([
  ['succeeds', 200],
  ['fails', 500],
])('a save that %s after the user has opened another scout changes nothing there', async (_, status) => {
  get.mockResolvedValue(answer(stored));
  const { dispatch, slice } = start();
  put.mockImplementation(async () => {
    dispatch(view('43'));
    if (status === 500) throw refusal('E500');
    return answer({});
  });
  await dispatch(saveZenithSection('leaderConference', { conferenceDate: '2026-01-02' }));
  expect(slice()).toEqual({ userId: '43' });
});

test('a scout who is shown again gets the own application and its signed document back, and it is asked for once', async () => {
  get.mockResolvedValue(answer(stored));
  const signed = { applicationPath: 'data:application/pdf;base64,JVBERg==', zenithGenerationDate: 5 };
  await storage.saveSecure({ key: 'zenithApplicationPdf', id: '42', data: signed });
  const { dispatch, slice } = start();
  dispatch(view('43'));
  await dispatch(getZenithApplication('43'));
  expect(slice().applicationPath ?? null).toBeNull();
  dispatch(view('42'));
  dispatch(getMissingApplication());
  dispatch(getMissingApplication());
  await waitFor(() =>
    expect(slice()).toMatchObject({ ...signed, userId: '42', loading: false, application: { scoutSpirit: stored.scoutSpirit } }),
  );
  expect(get.mock.calls.map(([url]) => url?.split('/youth/')[1]?.split('/')[0])).toEqual(['43', '42']);
});
