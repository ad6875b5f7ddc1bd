/*
 * Hands out upload addresses that work once, and stores the files sent to them. `allowUpload`
 * leaves a permit in the shared state, and `storeUpload` must find that permit again, with the
 * same path, signature, type and tagging, before it accepts the bytes. A file stored under a
 * member's picture path also becomes that member's picture.
 */
import { randomUUID } from 'node:crypto';

import { ServiceError } from '../http/service-error';
import type { ServiceState } from './service-state';

/**
 * In milliseconds: 15 × 60,000 = 900,000.
 */
const VALID_FOR = 15 * 60_000;

/** Creates a signed URL for one upload of the given content type. */
export const allowUpload = (state: ServiceState, origin: string, file: { path: string; type: string; tagging?: string }): string => {
  const signature = randomUUID();
  // The order of the fields matters: a tagging in `file` replaces the empty default, while the
  // signature and expiry come last and can't be replaced.
  state.uploads.push({ tagging: '', ...file, signature, expiresAt: Date.now() + VALID_FOR });
  return `${origin}/files/${file.path}?sig=${signature}`;
};

export const storeUpload = (
  state: ServiceState,
  sent: { path: string; signature: string; type: string; tagging: string; bytes: Buffer },
): void => {
  // Without a match the index is -1, which makes `permit` undefined, so the check below refuses
  // the upload.
  const index = state.uploads.findIndex(({ path, signature }) => path === sent.path && signature === sent.signature);
  const permit = state.uploads[index];
  if (!permit || permit.expiresAt < Date.now() || permit.type !== sent.type || permit.tagging !== sent.tagging) {
    throw new ServiceError(403, 'This address does not take the file');
  }
  // The permit goes only after all checks have passed. A mismatched attempt doesn't use it up, but
  // a second upload to the same address is refused.
  state.uploads.splice(index, 1);
  state.files[sent.path] = { type: sent.type, content: sent.bytes.toString('base64') };

  // The digits before the hyphen are the user id: `pictures/123-a.png` gives "123". Other paths
  // give undefined and change no member.
  const pictured = /^pictures\/(\d+)-/.exec(sent.path)?.[1];
  const member = pictured ? state.members[pictured] : undefined;
  if (member) member.picture = sent.path;
};
