/*
 * Pins down which failures are reported, how they are grouped and what is blanked out before an
 * event is sent. The first three tables feed the filters single actions, addresses and answers.
 * The groups that `getUrlPart` returns are the strings that `includeHttpClientError` compares, so
 * both tables have to spell them alike. The last two tests pass whole events through `beforeSend`:
 * one looks for a secret in unusual places, the other compares the exact result.
 */
import { beforeSend } from './mask-event';
import { getUrlPart, includeAction, includeHttpClientError } from './report-filters';

// `LOGIN_USER_FAILED` and `APP_OFFLINE_FETCH_FAIL_INC` contain "fail" and are held back only by
// the list of skipped types, `LOAD_USER_RANKS_FAILURE` only by the word "load". The `undefined`
// row needs the default parameter, because destructuring would throw without it.
test.each([
  [{ type: 'GET_USER_RANKS_FAILURE' }, true],
  [{ type: 'GET_USER_RANKS_FAILURE', error: { apiError: {} } }, false],
  [{ type: 'GET_USER_RANKS_FAILURE', skipSentry: true }, false],
  [{ type: 'LOAD_USER_RANKS_FAILURE' }, false],
  [{ type: 'LOGIN_USER_FAILED' }, false],
  [{ type: 'APP_OFFLINE_FETCH_FAIL_INC' }, false],
  [{ type: 'GET_USER_RANKS_SUCCESS' }, false],
  [undefined, false],
])('reports %j: %s', (action, expected) => expect(includeAction(action)).toBe(expected));

// The login name `franks` contains `ranks`, so it must be cut off before the search for
// advancement words, or the group would be `ranks`. `/persons/42` matches no rule and falls back
// to its last segment.
test.each([
  ['/youth/7/meritBadges/12/requirements', 'meritBadges/user/requirements'],
  ['/awards/12', 'award'],
  ['/advancements/youth/7/moElectives/1/requirements', 'moElectives/user/requirements'],
  ['/notifications/users/1/subscription', 'notifications/subscription'],
  ['/organizations/1/adults', 'organization/adults'],
  ['/advancements/v2/youth/12/zenithApplication', 'advancements/zenithApplication'],
  ['/persons/42', '42'],
  ['/core/api/users/frank%40services.test', 'users'],
  ['/core/api/users/franks', 'users'],
  ['/advancements/users/42', 'advancements/user'],
])('groups reports about %s as %s', (path, expected) => expect(getUrlPart(`https://services.test${path}`)).toBe(expected));

// The status may be a number or text, since it is compared as text. `notifications/history` is
// skipped with 110 only, so its 404 is reported.
test.each([
  ['notifications/subscription', 404, 'GET', false],
  ['notifications/history', '404', 'GET', true],
  ['advancements/zenithApplication', 400, 'GET', false],
  ['advancements/zenithApplication', 400, 'POST', true],
])('reports a failure of %s with status %s to a %s: %s', (part, status, method, expected) =>
  expect(includeHttpClientError(part, status, method)).toBe(expected),
);

test('masks secrets wherever they appear in a report', () => {
  const secret = 'TOP-SECRET';
  const event: Record<string, unknown> = {
    contexts: { user: { email: secret, id: secret, locale: 'en' }, app: { app_id: secret } },
    extra: {
      user: { token: secret, Email: secret, masqueradeToken: secret, memberId: 12345678, profile: { fullName: secret } },
      account: { userProfile: { login: secret } },
      registerSalePayload: { youthMemberId: 12345678, scoutPersonGuid: secret, scoutUserId: '42' },
      sessions: [{ sessionToken: secret }, [{ accessPin: secret }]],
      payload: { error: { apiError: { request: { headers: { Authorization: secret } } } } },
      responseHeader: new Headers({ authorization: secret }),
      error: Object.assign(new Error('kept'), { password: secret }),
    },
    message: `POST https://services.test/users/${secret}/authenticate`,
    breadcrumbs: [{ data: { url: `https://services.test/script?SessionToken=${secret}` } }],
    spans: [{ description: `GET /core/script?SessionToken=${secret}`, data: { 'http.query': secret } }],
  };
  // `JSON.stringify` throws on a cycle, so the next line also proves that `beforeSend` breaks it.
  event.self = event;
  const sent = JSON.stringify(beforeSend(event));
  expect(sent).not.toContain(secret);
  expect(sent).not.toContain('12345678');
  // Ten stars, one for each character of `TOP-SECRET`.
  expect(sent).toContain('"token":"**********"');
  expect(sent).toContain('"locale":"en"');
  expect(sent).toContain('"scoutUserId":"42"');
  expect(sent).toContain('/authenticate');
  expect(sent).toContain('kept');
  // Masking has to work on a copy, because the app may still be using the objects in the event.
  expect(event.extra).toHaveProperty('user.token', secret);
});

test('says why a save was refused, but masks what people have entered, and the texts of push messages', () => {
  const entered = { state: 'TX', zip5: 75001, signature: 'Ann Reed', message: 'Call 555 0100', notes: ['Call 555 0100'] };
  // `echo` repeats the entered data as one string under a name that isn't listed as readable, so
  // the whole string has to be masked.
  const answer = { message: 'Refused', errors: [{ message: 'Too long' }], errorDesc: 'Too long', echo: JSON.stringify(entered) };
  const push = { title: 'Ann Reed', body: 'Ann Reed earned a rank', type: 'rank', rankId: '4' };
  const state = { foreground: false, userInteraction: true };
  const charge = { paymentLogId: 9, userId: 42, description: 'Ann Reed' };
  // Masked text keeps its length: `Ann Reed` gives 8 stars and `Call 555 0100` gives 13. Numbers
  // such as `zip5` become three stars whatever their size.
  const stars = '*'.repeat(8);
  const sentEntered = { state: '**', zip5: '***', signature: stars, message: '*'.repeat(13), notes: ['*'.repeat(13)] };
  const sentAnswer = { ...answer, echo: '*'.repeat(answer.echo.length) };
  const sentPush = { ...push, title: stars, body: '*'.repeat(push.body.length) };
  const event = {
    extra: {
      requestBody: [{ userId: 42, memberId: 1234567, requirements: [{ id: 603, dateCompleted: '2024-01-05', ...entered }] }],
      responseBody: answer,
      action: { type: 'SAVE_FAILURE', error: { response: { status: 400, body: answer } }, meta: { referencePaymentLog: charge } },
    },
    breadcrumbs: [{ data: { payload: { ...push, ...state } } }, { data: { payload: { message: push, data: { userId: '42' }, ...state } } }],
  };
  expect(beforeSend(event)).toEqual({
    extra: {
      requestBody: [{ userId: 42, memberId: '***', requirements: [{ id: 603, dateCompleted: '2024-01-05', ...sentEntered }] }],
      responseBody: sentAnswer,
      action: {
        type: 'SAVE_FAILURE',
        error: { response: { status: 400, body: sentAnswer } },
        meta: { referencePaymentLog: { ...charge, description: stars } },
      },
    },
    breadcrumbs: [
      { data: { payload: { ...sentPush, ...state } } },
      { data: { payload: { message: sentPush, data: { userId: '42' }, ...state } } },
    ],
  });
});
