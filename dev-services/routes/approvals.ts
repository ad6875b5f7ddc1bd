/*
 * Records and withdraws approvals of adventures, awards, ranks and merit badges, with electives
 * handled by functions of their own. A request carries entries per scout, and each advancement in
 * them is handled in turn: the right person is checked, the record is found or made, the approval
 * is applied, and then notifications and rank credit follow. The answers are one flat list with a
 * result for each advancement. Records are changed in place in the scout's advancements.
 */
import { approve, unapprove } from '../advancement/changes';
import { currentVersion, type Kind } from '../advancement/definitions';
import { creditAdventures } from '../advancement/rank-adventures';
import { newRecord, type AdvancementRecord } from '../advancement/record';
import { asFields, asFlag, asList, asNumber, asText, listOf, type Fields } from '../http/fields';
import { route, type MemberCall } from '../http/router';
import { refuse } from '../http/service-error';
import type { MemberAdvancements } from '../seed/advancements';
import { today } from '../seed/dates';
import { advancementsOf } from '../state/advancements';
import { findApprovable, findCharge } from '../state/people';
import { notifyOfApproval } from '../state/push';
import { newId, type ServiceState } from '../state/service-state';
import { recordElectives, unapproveElective } from './electives';

/**
 * Translates the names used in unapprove requests into the keys of the stored lists. Electives are
 * missing here because they are dealt with before this lookup.
 */
const KINDS: Readonly<Record<string, Kind>> = { Adventure: 'adventures', Award: 'awards', Rank: 'ranks', 'Merit Badge': 'meritBadges' };

/** Finds the record to approve. Only an award is created if it doesn't exist yet. */
const recordFor = (state: ServiceState, advancements: MemberAdvancements, kind: Kind, sent: Fields): AdvancementRecord => {
  const id = asNumber(sent.id);
  // Checked for each kind, although only a new award uses the version. An unknown id is therefore
  // a 400, while a known one that the scout lacks is a 404.
  const version = currentVersion(kind, id) ?? refuse(400, 'There is no such advancement');
  if (kind !== 'awards') return advancements[kind][id] ?? refuse(404, 'The scout does not have this advancement', 'C404');
  // Awards are stored under userAwardId, not under the award's own id, so a scout can hold the
  // same award more than once.
  const userAwardId = asNumber(sent.userAwardId);
  if (userAwardId) {
    const known = advancements.awards[userAwardId];
    // The stored award must also be of the kind named by id. If userAwardId 7 belongs to another
    // award, the request is refused instead of approving the wrong one.
    return known?.id === id ? known : refuse(404, 'The scout does not have this award', 'C404');
  }
  // Without a userAwardId a new award is made each time, so sending the same request twice gives
  // two awards.
  const made = newRecord(id, version, { userAwardId: newId(state), isStarted: true, dateStarted: today() });
  return (advancements.awards[made.userAwardId] = made);
};

const record = ({ state, member, body }: MemberCall, kind: Kind) =>
  listOf(body).flatMap((entry) =>
    asList(entry[kind])
      .map(asFields)
      .map((sent) => {
        // Scouts and parents may record the date on which an award was earned. Everything else is up to a leader.
        const isByLeader = kind !== 'awards' || sent.leaderApprovedDate !== undefined || sent.awarded !== undefined;
        // Recording an award's date needs only charge of the scout. As soon as an approval date or
        // the awarded flag is present, the stricter check applies.
        const youth = isByLeader ? findApprovable(state, member, entry.userId) : findCharge(state, member, entry.userId);
        const advancements = advancementsOf(state, youth);
        const own = recordFor(state, advancements, kind, sent);
        if (isByLeader) {
          approve(own, sent, member.userId);
        } else {
          const dateEarned = asText(sent.dateEarned);
          // Only the date is passed on, as both the date earned and the date approved. Other
          // fields that were sent are ignored on this path.
          approve(own, { dateEarned, leaderApprovedDate: dateEarned }, member.userId);
        }
        // Leaders also use this call for a completion without an approval, which sends no notification.
        if (asText(sent.leaderApprovedDate) || asFlag(sent.awarded)) notifyOfApproval(state, youth.userId, kind, own.id);
        // Has to follow approve, so that the credit toward ranks is based on the changed
        // adventure.
        if (kind === 'adventures') creditAdventures(advancements);
        return { userId: youth.userId, id: own.id, userAwardId: own.userAwardId || null, status: 'Success' };
      }),
  );

export const approvalRoutes = [
  route('POST', '/esb/advancements/youth/adventures', (call) => record(call, 'adventures')),
  route('POST', '/esb/advancements/youth/awards', (call) => record(call, 'awards')),
  route('POST', '/esb/advancements/youth/ranks', (call) => record(call, 'ranks')),
  route('POST', '/esb/advancements/youth/meritBadges', (call) => record(call, 'meritBadges')),
  route('POST', '/esb/advancements/youth/moElectives', recordElectives),

  route('POST', '/esb/advancements/unapprove', ({ state, member, body }) =>
    listOf(body).map((sent) => {
      const advancements = advancementsOf(state, findApprovable(state, member, sent.userId));
      // Electives are not records of one of the four kinds, so they leave here, before the lookup
      // that would refuse them.
      if (sent.advancementType === 'moElective') {
        unapproveElective(advancements, asNumber(sent.advancementId));
        return { status: 'Success' };
      }
      const kind = KINDS[asText(sent.advancementType)] ?? refuse(400, 'There is no such kind of advancement');
      const newStatus = asText(sent.newStatus);
      // An approval can only be taken back to one of these two stages. Other texts are refused
      // before the record is touched.
      if (newStatus !== 'Leader Approved' && newStatus !== 'Completed') refuse(400, 'There is no such status');
      // The key differs by kind: awards are found by userAwardId and everything else by the
      // advancement's id. The comparison below matters for awards, where the two ids could name
      // different advancements.
      const own = advancements[kind][asNumber(kind === 'awards' ? sent.userAwardId : sent.advancementId)];
      if (!own || own.id !== asNumber(sent.advancementId)) return refuse(404, 'The scout does not have this advancement', 'C404');
      unapprove(kind, own, newStatus);
      return { status: 'Success' };
    }),
  ),
];
