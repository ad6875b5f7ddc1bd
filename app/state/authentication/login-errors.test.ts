/*
 * Checks both halves of the path from a refused sign-in to the text on the screen. The first table
 * covers how a failure is reduced to a message and a reporting flag, the second how such a message
 * becomes a text or a code.
 */
import { explainRefusal, getLoginErrorMessage } from './login-errors';

/**
 * Mixed case on purpose of the comparison, which runs on lower-cased text. The messages are joined
 * first, so the link text and the response code may come from different errors, but a provider
 * name must be among them too.
 */
const link = 'Unsuccessful response code from SSO/LINK';
const defaultError = { errorCode: 'defaultError' };

test.each([
  ['no answer at all', undefined, defaultError, false],
  ['an answer without a user id', { noUserId: true }, { errorCode: 'noUserId' }, true],
  ['a message', { body: { message: 'Locked' } }, 'Locked', false],
  [
    'the first error with a text',
    { body: { message: 'Invalid request', errors: [{ message: '' }, { message: 'Too short' }] } },
    'Too short',
    false,
  ],
  ['an invalid request without a text', { body: { message: 'Invalid request' } }, defaultError, false],
  [
    'an unlinked account',
    { body: { message: 'Unauthorized', errors: [{ message: link }, { message: 'RESPONSECODE: -8 Apple' }] } },
    'noSSOUserAccountLinked',
    true,
  ],
  ['a link failure of another provider', { body: { message: 'No', errors: [{ message: `${link} ResponseCode: -8` }] } }, 'No', false],
])('explains a refused sign-in with %s', (_name, failure, message, skipSentry) =>
  expect(explainRefusal(failure)).toEqual({ message, skipSentry }),
);

const translate = (key: string) => `text of ${key}`;

// 'Locked' isn't a known code, so it passes through untranslated. The nested object is unwrapped
// by a second call, and null skips the translation.
test.each([
  ['Locked', 'Locked', 'Locked'],
  ['getProfileFailed', 'text of login.error.getProfileFailed', 'getProfileFailed'],
  [defaultError, 'text of login.error.defaultError', 'defaultError'],
  [{ message: defaultError }, 'text of login.error.defaultError', 'defaultError'],
  [null, 'unableToLogin', 'unableToLogin'],
])('shows %j as "%s"', (error, text, code) => {
  expect(getLoginErrorMessage(error, translate)).toBe(text);
  expect(getLoginErrorMessage(error)).toBe(code);
});
