/*
 * Signs members in by password, by identity provider token or as another member, and also handles
 * account deletion, session scripts and the account help pages. Each successful sign-in ends in
 * openSession. Deletion only flags a member, so the lookups here test isDeleted themselves. The
 * script route works in two steps: a caller first obtains the validation code for a session token,
 * and a course page is then opened with both.
 */
import { asText } from '../http/fields';
import { Answer, bodyOf, openRoute, page, route } from '../http/router';
import { refuse, ServiceError } from '../http/service-error';
import type { Member } from '../seed/members';
import { memberOfSessionToken, memberOfToken, openSession, validationCodeOf } from '../state/sessions';
import type { ServiceState } from '../state/service-state';

/**
 * Logins are compared without regard to case. Deleted members are passed over, so they get the
 * same answer as an unknown login.
 */
const memberOfLogin = (state: ServiceState, login: string): Member | undefined =>
  Object.values(state.members).find((member) => member.login.toLowerCase() === login.toLowerCase() && !member.isDeleted);

/**
 * The role is checked before the target, so a caller without it gets 403 whether or not the member
 * exists. Both masquerade routes end here and may pass undefined when their lookup finds nobody.
 */
const targetOf = (state: ServiceState, caller: Member, found: Member | undefined) => {
  if (!caller.hasMasqueradeRole) refuse(403, 'You may not act as another member');
  const target = found && !found.isDeleted ? found : refuse(404, 'There is no such member');
  return openSession(state, target, 'password-portal', true);
};

export const signInRoutes = [
  openRoute('POST', '/core/api/users/:login/authenticate', (call) => {
    const { state, params } = call;
    const login = params.login.toLowerCase();
    // Counted before any check, so failed attempts are included. The lower-case key makes 'Anna'
    // and 'anna' share one count.
    state.signInCounts[login] = (state.signInCounts[login] ?? 0) + 1;
    const member = memberOfLogin(state, login);
    const password = asText(bodyOf(call).password);
    if (!password)
      throw new ServiceError(400, 'Invalid request', 'M400', { errors: [{ message: '' }, { message: 'Password is required' }] });
    // An unknown login and a wrong password get the same answer, which does not reveal whether the
    // login exists. The lock is tested afterwards, so only someone with the right password learns
    // of it.
    if (!member || member.password !== password) {
      throw new ServiceError(401, 'The user name or password is wrong.', 'M401', { errors: [] });
    }
    if (member.isLocked) {
      throw new ServiceError(403, 'Invalid request', 'M403', { errors: [{ message: '' }, { message: 'Your account is locked.' }] });
    }
    return openSession(state, member, 'password-portal');
  }),

  openRoute('GET', '/core/api/users/self_:applicationId/sessions/current', ({ state, headers }) => {
    // A header 'Bearer apple:123' gives the token 'apple:123' and thus the provider 'apple'; any
    // other prefix counts as google. A missing header gives an empty token.
    const token = /^Bearer +(.+)$/i.exec(headers.authorization ?? '')?.[1] ?? '';
    const userId = state.providerTokens[token];
    const provider = token.split(':')[0] === 'apple' ? 'apple' : 'google';
    // Undefined and null differ here: undefined means the token is unknown, while null means a
    // known token with no member linked to it, which leads to the provider error below.
    if (userId === undefined) return refuse(401, 'The identity token is not valid');
    const member = userId === null ? undefined : state.members[userId];
    if (!member || member.isDeleted) {
      throw new ServiceError(401, 'Unauthorized', 'M401', {
        errors: [{ message: `Unsuccessful response code from SSO/LINK. ResponseCode: -8. Provider: ${provider}` }],
      });
    }
    return openSession(state, member, `credentials-${provider}-header`);
  }),

  route('GET', '/core/api/users/:userId/sessions/mk-masquerade', ({ state, member, params }) =>
    targetOf(state, member, state.members[params.userId]),
  ),

  route('GET', '/core/api/users/:memberId/sessions/masquerade', ({ state, member, params }) =>
    targetOf(
      state,
      member,
      Object.values(state.members).find(({ memberId }) => String(memberId) === params.memberId),
    ),
  ),

  route('DELETE', '/core/api/users/:login', ({ state, member, params }) => {
    // Users who signed in through an identity provider are named by their email address.
    const names = [member.login, member.email].map((name) => name.toLowerCase());
    if (!names.includes(params.login.toLowerCase())) refuse(403, 'This is not your account');
    // The member stays in the state with a flag, and the session is removed as well so that the
    // account does not remain signed in.
    member.isDeleted = true;
    delete state.sessions[member.userId];
    return {};
  }),

  openRoute('GET', '/core/script', ({ state, query, headers }) => {
    const sessionToken = query.get('SessionToken') ?? '';
    const isKnown = memberOfSessionToken(state, sessionToken) !== undefined;
    switch (query.get('ScriptCode')) {
      case 'GetSessionValidationCode':
        // Only this script is called with a header. The application opens the others as pages, which can't send one.
        if (!memberOfToken(state, headers.authorization)) refuse(401, 'Your session is not valid');
        // An unknown session token is reported by a code in a normal answer, not by an HTTP error.
        return isKnown ? { ResponseCode: '1', ValidationCode: validationCodeOf(sessionToken) } : { ResponseCode: '-8' };
      case 'TrainingAccessFromMobile': {
        // The pattern below wants a slash or the end of the text right after the host, so a longer
        // host that merely begins with the same name is refused.
        const target = query.get('RedirectURI') ?? '';
        const isAllowed = isKnown && query.get('ValidationCode') === validationCodeOf(sessionToken);
        // Never redirect to any other host: a link to this server could then lead to any page.
        if (!isAllowed || !/^https:\/\/courses\.example\.org(\/|$)/.test(target)) return refuse(403, 'This course is not available');
        return new Answer('', 'text/html; charset=utf-8', 302, { Location: target });
      }
      default:
        return refuse(404, 'Unknown script');
    }
  }),

  openRoute('GET', '/identity/:page', ({ params }) => {
    // These keys are the page names the route knows; another name is meant to find no title and
    // end in 404.
    const titles: Readonly<Record<string, string>> = {
      'create-account': 'Create an account',
      'recover-credentials': 'Recover your user name or password',
    };
    return page(titles[params.page] ?? refuse(404, 'There is no such page'));
  }),
];
