/*
 * Keeps the notification subscriptions of members' devices, lists notifications and marks them
 * read, and answers fundraiser lookups and card sales. A subscription maps followed user ids to
 * topics, and the history route consults that map through follows to decide which general
 * notifications a member sees. Subscriber ids sent by callers pass through ownId first, which
 * limits members to their own subscriptions. Subscriptions, read marks and sales are changed
 * directly in the shared state.
 */
import { asFields, asList, asText } from '../http/fields';
import { bodyOf, openRoute, page, route } from '../http/router';
import { refuse } from '../http/service-error';
import type { Member } from '../seed/members';
import type { Subscription } from '../seed/notifications';
import { findCharge, findOrganization, scoutsOf } from '../state/people';
import { newId, type ServiceState } from '../state/service-state';

/**
 * Returns the id as text, the form in which subscriptions store it, and refuses with 403 if it
 * belongs to someone else.
 */
const ownId = (member: Member, subscriberId: unknown): string =>
  String(member.userId) === asText(subscriberId) ? String(member.userId) : refuse(403, 'These are not your subscriptions');

/**
 * The array is new but its elements are the stored subscriptions, so callers that assign to topics
 * or token change the state itself.
 */
const subscriptionsOf = (state: ServiceState, subscriberId: string): Subscription[] =>
  state.subscriptions.filter((subscription) => subscription.subscriberId === subscriberId);

/**
 * True for the member, for one of the member's scouts, or for a user with at least one topic on
 * any of the member's devices. An empty topic list does not count as following.
 */
const follows = (state: ServiceState, member: Member, userId: number): boolean =>
  userId === member.userId ||
  scoutsOf(state, member).some((scout) => scout.userId === userId) ||
  subscriptionsOf(state, String(member.userId)).some(({ topics }) => (topics[userId]?.length ?? 0) > 0);

const GIVE = '/kiv/give-api/v2/volunteer/kiv/youth';

export const notificationRoutes = [
  route('POST', '/notifications/subscription', (call) => {
    const { state, member } = call;
    const body = bodyOf(call);
    const subscriberId = ownId(member, body.subscriberId);
    const deviceId = body.deviceId === null ? null : asText(body.deviceId);
    const token = asText(body.token);
    // A device is recognised by its id or its token. The guards keep missing values from matching
    // each other: without them, two devices that both have no id yet would share one subscription.
    let subscription = subscriptionsOf(state, subscriberId).find(
      (known) => (deviceId !== null && known.deviceId === deviceId) || (token !== '' && known.token === token),
    );
    if (!subscription) {
      // The same object is stored and then updated by the lines below, so new and known
      // subscriptions take one path from here on.
      subscription = { deviceId, token, subscriberId, topics: {} };
      state.subscriptions.push(subscription);
    }
    // A device may receive its id only after its first subscription.
    subscription.deviceId = deviceId ?? subscription.deviceId;
    // An empty token keeps the known one.
    subscription.token = token || subscription.token;
    // Lists are replaced per user id, and users not named keep theirs. Removal runs afterwards, so
    // an id present in both parts of the request ends up removed.
    for (const [userId, topics] of Object.entries(asFields(body.subscription))) subscription.topics[userId] = asList(topics).map(asText);
    for (const userId of asList(body.remove)) delete subscription.topics[asText(userId)];
    return {};
  }),

  route('PUT', '/notifications/subscription', (call) => {
    const { deviceId, subscriberId } = bodyOf(call);
    for (const subscription of subscriptionsOf(call.state, ownId(call.member, subscriberId))) {
      // A null device id clears the topics on all of the member's devices. The subscriptions
      // themselves remain, so a later lookup finds empty topics instead of answering 404.
      if (deviceId === null || subscription.deviceId === deviceId) subscription.topics = {};
    }
    return {};
  }),

  route('GET', '/notifications/subscription/:subscriberId/:token', ({ state, member, params }) => {
    // The last part of the path may be either the token or the device id.
    const found = subscriptionsOf(state, ownId(member, params.subscriberId)).find(
      ({ token, deviceId }) => token === params.token || deviceId === params.token,
    );
    return found ? { subscriptions: found.topics } : refuse(404, 'This device has no subscriptions', 'C404');
  }),

  route('GET', '/notifications/history/:subscriberId', ({ state, member, params, query }) => {
    const subscriberId = ownId(member, params.subscriberId);
    // An entry with a subscriber id is shown to that member alone; one without goes to whoever
    // follows its user. Dates are compared as text, which needs one sortable format throughout,
    // and a missing 'from' lets all dates pass. The newest entries come first. Read marks are
    // looked up per member, because several members may see the same entry.
    return state.notifications
      .filter(
        (entry) =>
          entry.createdAt >= (query.get('from') ?? '') &&
          (entry.subscriberId === undefined ? follows(state, member, entry.userId) : entry.subscriberId === member.userId),
      )
      .toSorted((one, other) => (one.createdAt < other.createdAt ? 1 : -1))
      .map(({ id, title, body, createdAt, userId, type, subject, read }) => ({
        id,
        title,
        body,
        createdAt,
        read: state.readNotifications[subscriberId]?.includes(id) ? true : read,
        data: { notificationId: id, subscriberId, type, userId: String(userId), ...subject },
      }));
  }),

  route('PUT', '/notifications/history/notification/:id', (call) => {
    const { state, member, params } = call;
    if (!state.notifications.some(({ id }) => id === params.id)) refuse(404, 'There is no such notification', 'C404');
    // Only a literal true has an effect, so a notification cannot be marked unread here. The set
    // keeps an id from being stored twice when the call is repeated.
    if (asFields(bodyOf(call).update).read === true) {
      state.readNotifications[member.userId] = [...new Set([...(state.readNotifications[member.userId] ?? []), params.id])];
    }
    return {};
  }),

  route('GET', `${GIVE}/organization/:guid/:personGuid/fundraisers/youth`, ({ state, member, params }) => {
    const { guid } = findOrganization(state, params.guid);
    const youth =
      Object.values(state.members).find(({ personGuid }) => personGuid === params.personGuid) ??
      refuse(404, 'There is no such person', 'C404');
    // Called for its check alone: the member must be responsible for this person, although the
    // results depend only on the organization.
    findCharge(state, member, youth.userId);
    return {
      results: state.fundraisers
        .filter(({ organizationGuid }) => organizationGuid === guid)
        .map(({ order: _, organizationGuid: __, ...fundraiser }) => fundraiser),
    };
  }),

  route(
    'GET',
    `${GIVE}/organization/:guid/fundraisers/youth/:fundraiserId`,
    ({ state, params }) =>
      state.fundraisers.find(({ id, organizationGuid }) => id === params.fundraiserId && organizationGuid === params.guid) ??
      refuse(404, 'There is no such fundraiser', 'C404'),
  ),

  route('POST', `${GIVE}/pos/sale`, (call) => {
    const { state } = call;
    const body = bodyOf(call);
    if (!state.paymentsTokens.includes(asText(body.paymentsToken))) refuse(403, 'The card reader is not authorised');
    const reference = asText(body.paymentReference);
    // A repeated payment reference returns the id of the first sale, so a retry does not record
    // the sale twice. Sales without a reference are exempt, or they would all count as the same
    // one. This runs before the fundraiser check, so a retry is answered even if the fundraiser is
    // gone.
    const known = state.sales.find(({ sale }) => reference !== '' && sale.paymentReference === reference);
    if (known) return { id: known.id };
    if (!state.fundraisers.some(({ id }) => id === body.fundraiserId)) refuse(404, 'There is no such fundraiser', 'C404');
    const id = `s-${newId(state)}`;
    state.sales.push({ id, sale: body });
    return { id };
  }),

  openRoute('GET', '/fundraising', () =>
    page(
      'Fundraising',
      `<p id="session"></p><script>
var address = location.search + location.hash;
document.getElementById('session').textContent = /[?&]sessionToken=[^&]+/.test(address) ? 'You are signed in.' : 'Please sign in.';
</script>`,
    ),
  ),
];
