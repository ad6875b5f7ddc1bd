/*
 * Checks that a stored URI still leads to its file after the documents folder has moved, and that
 * removal deletes only files with matching names. The mocked `File` reads and changes a set of
 * names instead of a folder.
 */
import { files } from './files';

/**
 * Jest lets a mock's factory use outer variables only if their names start with `mock`.
 */
const mockFolder = new Set(['report.pdf', 'photo.jpg']);
jest.mock('expo-file-system', () => {
  class File {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get name() {
      return this.uri.split('/').pop() ?? '';
    }
    get exists() {
      return this.uri.startsWith('file:///after-update/Documents/') && mockFolder.has(this.name);
    }
    delete() {
      mockFolder.delete(this.name);
    }
  }
  const path = 'file:///after-update/Documents';
  // The first entry isn't a `File` and has no `delete`, so the test fails if `remove` doesn't skip
  // it.
  const list = () => [{ name: 'report.pdf.folder' }, ...[...mockFolder].map((name) => new File(path, name))];
  return { File, Paths: { document: { toString: () => path, list } } };
});

test("finds a document downloaded before an update in the application's new folder, until it is removed", async () => {
  const locate = () => files.locate('file:///before-update/Documents/report.pdf');
  expect(await locate()).toBe('file:///after-update/Documents/report.pdf');
  await files.remove((name) => name.startsWith('report'));
  expect(await locate()).toBeUndefined();
  expect([...mockFolder]).toEqual(['photo.jpg']);
});
