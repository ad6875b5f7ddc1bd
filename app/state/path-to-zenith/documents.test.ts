/*
 * Checks how the application's documents are generated, stored, removed and uploaded. The real
 * thunks, reducer and storage service run, while HTTP, files, the key-value store and the modal
 * are replaced. `folder` plays the device's file system, and `run` acts as a small store around
 * `state`. Neither `state` nor the stored records are reset before each test, so a test can meet
 * what an earlier one left behind.
 */
import type { Action } from 'redux';
import { requestUploadAddress } from 'app/api/path-to-zenith';
import { files } from 'app/platform/files';
import { keyValueStore } from 'app/platform/key-value-store';
import { httpClient } from 'app/services/http-client';
import { openModal } from 'app/services/navigation-ref';
import { storage } from 'app/services/storage';
import { bindStore } from 'app/config/store-access';
import { removeUserData } from '../authentication/remove-user-data';
import { generateZenithApplication, uploadStatement } from './documents';
import { pathToZenithReducer } from './reducer';
import type { PathToZenithState } from './types';

// Jest moves these mocks above the imports, so the modules under test get the replaced versions.
jest.mock('app/services/http-client', () => ({ httpClient: { get: jest.fn(), post: jest.fn(), put: jest.fn() } }));
jest.mock('app/platform/key-value-store');
jest.mock('app/platform/files', () => ({ files: { download: jest.fn(), remove: jest.fn(), put: jest.fn(), locate: jest.fn() } }));
jest.mock('app/services/navigation-ref', () => ({ openModal: jest.fn() }));
// Only the request for an upload address is replaced. The other API functions are real and end in
// the mocked `httpClient`, which is why the tests can inspect URLs and headers.
jest.mock('app/api/path-to-zenith', () => ({ ...jest.requireActual<object>('app/api/path-to-zenith'), requestUploadAddress: jest.fn() }));

const get = jest.mocked(httpClient.get);
const put = jest.mocked(httpClient.put);
const download = jest.mocked(files.download);
/** The names of the files on the device. */
const folder = new Set<string>();
const artifactUrl = 'https://files.example/life/42.pdf';

/**
 * The user '9' owns the documents and the scout '42' is their subject, which gives file names such
 * as '9-42-lifeStatement.pdf'.
 */
const state = {
  app: { online: true },
  settings: { user: { apiType: 'prod' } },
  user: { token: 't', id: '9', selectedProfile: '42', sessionToken: 'member' },
  pathToZenith: {} as PathToZenithState,
};

/** Runs a thunk and the thunks that it dispatches. Returns the result or the error. */
const run = async (thunk: unknown) => {
  // Thunks get this same function as their dispatch, so nested thunks run too. Plain actions go
  // through the real reducer at once, and a later `getState` sees their effect.
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') return (action as (...tools: unknown[]) => unknown)(dispatch, () => state);
    state.pathToZenith = pathToZenithReducer(state.pathToZenith, action as Action);
    return action;
  };
  // A rejection becomes a value with an `error` field, so a test can match failures and results in
  // the same way.
  const result = await Promise.resolve(dispatch(thunk)).catch((error: unknown) => ({ error }));
  return result;
};

beforeEach(() => {
  // This clears the recorded calls but not the behaviour of the mocks. That is why the answers are
  // set again below, after tests that make them fail.
  jest.clearAllMocks();
  get.mockResolvedValue({ body: { lifeStatement: { artifacts: [{ artifactUrl }] } } } as never);
  put.mockResolvedValue({ body: {} } as never);
  folder.clear();
  download.mockImplementation(async ({ name }) => `file:///${folder.add(name) && name}`);
  // The names are copied to an array first, so that nothing is deleted from the set while it is
  // being filtered.
  jest.mocked(files.remove).mockImplementation(async (isMeant) => [...folder].filter(isMeant).forEach((name) => folder.delete(name)));
});

test('stores both documents on the device, and requests each with its own headers', async () => {
  const result = await run(generateZenithApplication({ fullName: 'Ann', signature: 'Ann' }));
  expect(result).toMatchObject({
    applicationPath: 'file:///9-42-zenithApplication.pdf',
    lifeStatementPath: 'file:///9-42-lifeStatement.pdf',
  });
  // The application's URL ends in the scout's id, so the split gives '42'. The statement's URL has
  // no such part and is compared whole. Its headers must be undefined: the session token belongs
  // to the service and must not go along to the file host.
  expect(download.mock.calls.map(([{ url, headers }]) => [url.split('UserID=')[1] ?? url, headers])).toEqual([
    ['42', { SessionToken: 'member' }],
    [artifactUrl, undefined],
  ]);
  // The form shows these entries when it opens again.
  expect(state.pathToZenith.application?.applicantInformation).toMatchObject({ fullName: 'Ann' });
});

test("removes documents only with their user's data, including documents from an earlier version", async () => {
  const { user } = state;
  // Switches the user and the selected scout. `void` drops the value of the assignment.
  const as = (id: string, selectedProfile: string) => void (state.user = { ...user, id, selectedProfile });
  const recorded = async (id: string) =>
    (await storage.loadSecure<{ applicationPath: string }>({ key: 'zenithApplicationPdf', id })).applicationPath;
  const named = (start: string) => [`${start}-zenithApplication.pdf`, `${start}-lifeStatement.pdf`];
  bindStore({ getState: () => state, dispatch: jest.fn(), subscribe: () => () => undefined });
  // A record from the earlier version: its file name contains neither user nor scout, so only the
  // record links the file to its owner.
  const older = { applicationPath: 'file:///zenithApplication.pdf', lifeStatementPath: null };
  folder.add('zenithApplication.pdf');
  await storage.saveSecure({ key: 'zenithApplicationPdf', id: '77', data: older });
  // User 90 shares scout 42 with user 9, and the id 90 starts with 9. Matching by scout alone, or
  // by a user id without its hyphen, would hit the wrong files.
  for (const [person, scout] of ['9 42', '9 43', '90 42'].map((pair) => pair.split(' '))) {
    as(person ?? '', scout ?? '');
    await run(generateZenithApplication({}));
  }

  await removeUserData('90');
  as('9', '42');
  // Only the two files of user 90 are gone. The old unprefixed file stays, because no record of
  // user 90 names it.
  expect([...folder]).toEqual(['zenithApplication.pdf', ...named('9-42'), ...named('9-43')]);
  expect(await Promise.all(['42', '43', '77'].map(recorded))).toEqual([
    'file:///9-42-zenithApplication.pdf',
    'file:///9-43-zenithApplication.pdf',
    older.applicationPath,
  ]);
  // The new document replaces the one from the earlier version.
  as('9', '77');
  // The record of scout 77 still names the old file, so generating documents for this scout
  // removes it.
  await run(generateZenithApplication({}));
  expect(folder).not.toContain('zenithApplication.pdf');

  await storage.saveSecure({ key: 'zenithApplicationPdf', id: '78', data: older });
  // The second file belongs to no record and has no user prefix, so it must survive the removal of
  // all of user 9's documents.
  folder.add('zenithApplication.pdf').add('report.pdf');
  await removeUserData('9');
  expect([...folder]).toEqual(['report.pdf']);
  // Puts the shared user and store binding back for the tests that follow.
  bindStore(undefined);
  state.user = user;
});

test('on a full device, new documents stay in memory, and the old ones are not shown again at the next start', async () => {
  const listStored = async () => (await keyValueStore.keys()).filter((name) => name.includes('zenithApplicationPdf'));
  await run(generateZenithApplication({}));
  // A first successful run leaves a record, so that there is an old one that could wrongly be
  // shown later.
  expect(await listStored()).toHaveLength(1);
  const write = jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('full'));
  expect(await run(generateZenithApplication({}))).toHaveProperty('applicationPath', 'file:///9-42-zenithApplication.pdf');
  // The failed write must also leave no earlier record behind. Otherwise the next start would load
  // paths that belong to the previous documents.
  expect(await listStored()).toEqual([]);
  // The spy replaces the shared store's method, so later tests could not save anything without
  // this.
  write.mockRestore();
});

test('leaves out a document that fails to download, and generates none when the save fails', async () => {
  // A failed download isn't an error of the whole run: each document that can't be fetched gets a
  // null path.
  download.mockRejectedValue(new Error('500'));
  expect(await run(generateZenithApplication({}))).toMatchObject({ applicationPath: null, lifeStatementPath: null });
  put.mockRejectedValue({ request: {}, response: { status: 500 } });
  // Drops the calls of the first run, so the last check covers only the run whose save failed.
  download.mockClear();
  expect(await run(generateZenithApplication({}))).toMatchObject({ error: { message: 'updateZenithApplicationFailed' } });
  expect(download).not.toHaveBeenCalled();
});

const picked = { uri: 'file:///statement.pdf', name: 'statement.pdf' };

test('records an uploaded statement by its URL without the signature', async () => {
  // The query stands for the temporary signature of an upload address. The file is sent to the
  // full URL, but the application records only the part before the question mark.
  jest.mocked(requestUploadAddress).mockResolvedValue(`${artifactUrl}?sig=abc`);
  // `String` takes the place of the translation function and returns the text key unchanged, so
  // the tests can look for keys.
  await run(uploadStatement(picked, String));
  expect(files.put).toHaveBeenCalledWith(`${artifactUrl}?sig=abc`, picked.uri, {
    'Content-Type': 'application/pdf',
    'x-amz-tagging': 'userId=42&artifactPurpose=pathToZenith&isLifeStatement=true',
  });
  expect(put.mock.calls[0]?.[1]).toMatchObject({ lifeStatement: { completed: true, draft: false, artifacts: [{ artifactUrl }] } });
});

test.each<[string, typeof picked & { size?: number }, () => unknown, string]>([
  ['there is no URL', picked, () => jest.mocked(requestUploadAddress).mockResolvedValue(null), 'zenithPath.error.uploadLifeStatement'],
  [
    'an earlier upload is still being processed',
    picked,
    () => jest.mocked(requestUploadAddress).mockRejectedValue({ request: {}, response: { body: { errorCode: 'M400' } } }),
    'zenithPath.error.processingRequest',
  ],
  ['the file is too large', { ...picked, size: 11_000_000 }, () => undefined, 'zenithPath.lifeStatement.tooLarge'],
])('shows an error and keeps the earlier statement when %s', async (_, file, prepare, text) => {
  prepare();
  await run(uploadStatement(file, String));
  // The arguments are searched as JSON, so the test doesn't depend on where in them the text
  // stands.
  expect(JSON.stringify(jest.mocked(openModal).mock.calls)).toContain(text);
  // Neither a file was sent nor an application saved, so the statement recorded earlier stays in
  // place.
  expect([jest.mocked(files.put).mock.calls, put.mock.calls]).toEqual([[], []]);
});
