/*
 * Tests when a second attempt to upload a comment's photo reuses the address of the first and when
 * it requests a new one. Each case lets the first upload fail, adds the comment again and compares
 * the addresses used.
 */
import { files } from 'app/platform/files';
import { createTestStore, post, remove } from '../test-store';
import { addAdvancementsCommentFile, deleteAdvancementsComment } from './thunks';

jest.mock('app/platform/key-value-store');
jest.mock('app/platform/files', () => ({ files: { put: jest.fn(), typeOf: async () => 'image/webp' } }));
jest.mock('app/platform/image-picker', () => ({ redrawImage: async () => ({ uri: 'blob:drawn', mimeType: 'image/jpeg' }) }));

const offline = new Error('No network');
/**
 * A status from 400 to 499 makes the thunk forget the address. The error above has no status, so
 * the address is kept.
 */
const expired = Object.assign(new Error('Refused'), { status: 403 });

/**
 * `failure` is the error of the first upload and `isDeleted` deletes a comment between the
 * attempts. The other fields replace those of the second attempt.
 */
interface Case {
  failure?: Error;
  isDeleted?: boolean;
  authorId?: number;
  text?: string;
  photo?: string;
}

test.each<[string, string[], Case]>([
  ['goes to the address of the first attempt', ['1', '1'], {}],
  ['gets a new address after a refusal', ['1', '2'], { failure: expired }],
  ['gets a new address after a comment was deleted', ['1', '2'], { isDeleted: true }],
  ['gets a new address with another text', ['1', '2'], { text: 'Look here' }],
  ['gets a new address with another photo', ['1', '2'], { photo: 'blob:b' }],
  ['gets a new address from another author', ['1', '2'], { authorId: 10 }],
])('after a failed upload, a photo %s', async (name, addresses, { failure = offline, isDeleted = false, ...changes }) => {
  const { dispatch } = createTestStore();
  // The text defaults to the name of the case, because the addresses outlive a case and an equal
  // comment could find an old one.
  const add = ({ authorId = 9, text = name, photo = 'blob:a' }) =>
    dispatch(addAdvancementsCommentFile(authorId, 'rank', 1, 603, 6, text, '', 42, photo));
  const put = jest.mocked(files.put).mockReset().mockRejectedValueOnce(failure);
  // Each address is the number of requests so far, so a second '1' proves that it was reused.
  post.mockImplementation(async () => ({ preSignedUrl: String(post.mock.calls.length) }));
  remove.mockResolvedValue({});
  await expect(add({})).rejects.toMatchObject({ apiError: failure });
  if (isDeleted) await dispatch(deleteAdvancementsComment(7, 9));
  await add(changes);
  expect(put.mock.calls).toEqual(addresses.map((address) => [address, 'blob:drawn', { 'Content-Type': 'image/jpeg' }]));
  // One request per distinct address: one for ['1', '1'], two for ['1', '2'].
  expect(post).toHaveBeenCalledTimes(new Set(addresses).size);
});
