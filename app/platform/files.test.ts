import { files } from './files';

const present = 'file:///after-update/Documents/report.pdf';
jest.mock('expo-file-system', () => ({
  Paths: { document: 'file:///after-update/Documents' },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    get exists() {
      return this.uri === present;
    }
  },
}));

test('a document made before an update is found in the folder of today', async () => {
  expect(await files.locate('file:///before-update/Documents/report.pdf')).toBe(present);
  expect(await files.locate('file:///before-update/Documents/removed.pdf')).toBeUndefined();
});
