import { requestUploadAddress } from 'app/api/path-to-zenith';
import { files } from 'app/platform/files';
import { httpClient } from 'app/services/http-client';
import { openModal } from 'app/services/navigation-ref';
import { storage } from 'app/services/storage';
import { generateZenithApplication, uploadStatement } from './documents';

jest.mock('app/services/http-client', () => ({ httpClient: { get: jest.fn(), post: jest.fn(), put: jest.fn() } }));
jest.mock('app/platform/key-value-store');
jest.mock('app/platform/files', () => ({ files: { download: jest.fn(), remove: jest.fn(), put: jest.fn(), locate: jest.fn() } }));
jest.mock('app/services/navigation-ref', () => ({ openModal: jest.fn() }));
jest.mock('app/api/path-to-zenith', () => ({ ...jest.requireActual<object>('app/api/path-to-zenith'), requestUploadAddress: jest.fn() }));

const get = jest.mocked(httpClient.get);
const put = jest.mocked(httpClient.put);
const download = jest.mocked(files.download);
const artifactUrl = 'https://files.example/life/42.pdf';

const state = {
  app: { online: true },
  settings: { user: { apiType: 'prod' } },
  user: { token: 't', id: '9', selectedProfile: '42', sessionToken: 'member' },
  pathToZenith: {},
};

/** Runs a thunk and the ones it dispatches; gives what it ends with. */
const run = async (thunk: unknown) => {
  const dispatch = (action: unknown): unknown => {
    if (typeof action === 'function') return (action as (...tools: unknown[]) => unknown)(dispatch, () => state);
    return action;
  };
  const result = await Promise.resolve(dispatch(thunk)).catch((error: unknown) => ({ error }));
  return result;
};

beforeEach(() => {
  jest.clearAllMocks();
  get.mockResolvedValue({ body: { lifeStatement: { artifacts: [{ artifactUrl }] } } } as never);
  put.mockResolvedValue({ body: {} } as never);
  download.mockImplementation(({ name }) => Promise.resolve(`file:///${name}`));
});

test('both documents lie on the device, each fetched with its own headers, and those of other scouts are forgotten', async () => {
  await storage.saveSecure({ key: 'zenithApplicationPdf', id: '77', data: { applicationPath: 'file:///zenithApplication.pdf' } });
  const result = await run(generateZenithApplication({ fullName: 'Ann', signature: 'Ann' }));
  expect(result).toMatchObject({ applicationPath: 'file:///zenithApplication.pdf', lifeStatementPath: 'file:///lifeStatement.pdf' });
  expect(download.mock.calls.map(([{ url, headers }]) => [url.split('UserID=')[1] ?? url, headers])).toEqual([
    ['42', { SessionToken: 'member' }],
    [artifactUrl, undefined],
  ]);
  await expect(storage.loadSecure({ key: 'zenithApplicationPdf', id: '77' })).rejects.toBeDefined();
});

test('a document that cannot be had leaves its place empty; a save that fails makes none', async () => {
  download.mockRejectedValue(new Error('500'));
  expect(await run(generateZenithApplication({}))).toMatchObject({ applicationPath: null, lifeStatementPath: null });
  put.mockRejectedValue({ request: {}, response: { status: 500 } });
  download.mockClear();
  expect(await run(generateZenithApplication({}))).toMatchObject({ error: { message: 'updateZenithApplicationFailed' } });
  expect(download).not.toHaveBeenCalled();
});

const picked = { uri: 'file:///statement.pdf', name: 'statement.pdf' };

test('an uploaded statement is recorded by its address without the signature', async () => {
  jest.mocked(requestUploadAddress).mockResolvedValue(`${artifactUrl}?sig=abc`);
  await run(uploadStatement(picked, String));
  expect(files.put).toHaveBeenCalledWith(`${artifactUrl}?sig=abc`, picked.uri, {
    'Content-Type': 'application/pdf',
    'x-amz-tagging': 'userId=42&artifactPurpose=pathToZenith&isLifeStatement=true',
  });
  expect(put.mock.calls[0]?.[1]).toMatchObject({ lifeStatement: { completed: true, draft: false, artifacts: [{ artifactUrl }] } });
});

test.each<[string, typeof picked & { size?: number }, () => unknown, string]>([
  ['there is no address', picked, () => jest.mocked(requestUploadAddress).mockResolvedValue(null), 'zenithPath.error.uploadLifeStatement'],
  [
    'an earlier one is in work',
    picked,
    () => jest.mocked(requestUploadAddress).mockRejectedValue({ request: {}, response: { body: { errorCode: 'M400' } } }),
    'zenithPath.error.processingRequest',
  ],
  ['it is too large', { ...picked, size: 11_000_000 }, () => undefined, 'zenithPath.lifeStatement.tooLarge'],
])('when %s, the upload says so and the earlier statement stays', async (_, file, prepare, text) => {
  prepare();
  await run(uploadStatement(file, String));
  expect(JSON.stringify(jest.mocked(openModal).mock.calls)).toContain(text);
  expect([jest.mocked(files.put).mock.calls, put.mock.calls]).toEqual([[], []]);
});
