import type { OfflineRequest } from 'app/services/outbox/queue';
import { recordOf } from 'app/services/outbox/written-record';
import { getElectives } from '../catalogue/electives';
import { kinds, type Kind } from '../advancements/kinds';
import type { AdvancementId, AdvancementType } from '../advancements/types';

/** The content of a write that waited for the network. */
export interface LateWrite {
  type: AdvancementType;
  id: AdvancementId;
  userId: string;
  userAwardId?: AdvancementId;
  /** The changed requirements. Empty if the write was about the advancement as a whole. */
  requirementIds: readonly AdvancementId[];
}

interface SentRecord {
  id?: AdvancementId;
  userAwardId?: AdvancementId;
  requirements?: readonly { id: AdvancementId }[];
  awards?: readonly { id: AdvancementId; userAwardId?: AdvancementId }[];
  moElectives?: readonly { requirementId: AdvancementId }[];
}

const REQUIREMENTS = /\/(\d+)\/requirements$/;
const AWARD_DATE = /\/youth\/awards$/;

const firstOf = <Item>(body: unknown): Item | undefined => [body].flat()[0] as Item | undefined;

interface AnsweredAward {
  requirements?: readonly { id: AdvancementId; status: string }[];
}

/** The answer for an award tells whether each requirement was accepted. */
const refusedIn = (body: unknown): AdvancementId[] =>
  (firstOf<AnsweredAward>(body)?.requirements ?? []).filter(({ status }) => status !== 'Success').map(({ id }) => id);

/** The service answers these writes with a list that contains the saved record. Without it, nothing confirms the save. */
export const isRefusedInAnswer = ({ input }: OfflineRequest, body: unknown): boolean => {
  if (!REQUIREMENTS.test(input) && !AWARD_DATE.test(input)) return false;
  if (!Array.isArray(body) || !firstOf(body)) return true;
  return recordOf({ input, init: { method: '' } }).kind === 'awards' && refusedIn(body).length > 0;
};

const requirementId = (requirement: object): string => {
  const { id, moElectiveRequirementId } = requirement as { id?: unknown; moElectiveRequirementId?: unknown };
  return String(id ?? moElectiveRequirementId);
};

/** Writes about electives only contain the ids of the requirements. */
const findElective = (requirement: unknown): AdvancementId | undefined =>
  getElectives().find(({ moElectiveId }) =>
    kinds.elective.getDefaultRequirements(moElectiveId).some((known) => requirementId(known) === String(requirement)),
  )?.moElectiveId;

/** Returns undefined for writes that aren't about a scout's advancement. `answer` may tell what was refused. */
export const readLateWrite = (request: OfflineRequest, answer?: unknown): LateWrite | undefined => {
  const { kind, person } = recordOf(request);
  const type = (Object.keys(kinds) as AdvancementType[]).find((name) => kinds[name].slice === kind);
  const sent = firstOf<SentRecord>(JSON.parse(request.init.body));
  if (!type || !person || !sent) return undefined;
  const changed = sent.requirements?.map(({ id }) => id) ?? sent.moElectives?.map((requirement) => requirement.requirementId) ?? [];
  const refused = type === 'award' ? refusedIn(answer) : [];
  const [award] = sent.awards ?? [];
  const id = REQUIREMENTS.exec(request.input)?.[1] ?? award?.id ?? sent.id ?? findElective(changed[0]);
  if (id === undefined) return undefined;
  return {
    type,
    id: Number(id),
    userId: person,
    userAwardId: award?.userAwardId ?? sent.userAwardId,
    requirementIds: refused.length > 0 ? refused : changed,
  };
};

const numberOf = (requirement: object): string => {
  const { listNumber, number, requirementNumber } = requirement as Record<string, unknown>;
  return String(requirementNumber || number || listNumber || '').replace(/\.$/, '');
};

export interface WriteName {
  name: string;
  /** The numbers of the changed requirements, in their order. */
  numbers: string[];
}

/** Uses the names of the catalogue, like the screens. */
export const nameLateWrite = ({ type, id, requirementIds }: LateWrite): WriteName => {
  const { findDefault, getDefaultRequirements }: Kind = kinds[type];
  // Some tables have numbers as ids, others text.
  const known = (findDefault(id) ?? findDefault(String(id))) as { name?: string } | undefined;
  const elective = type === 'elective' ? getElectives().find(({ moElectiveId }) => moElectiveId === id) : undefined;
  const numbers = new Map(getDefaultRequirements(id).map((requirement) => [requirementId(requirement), numberOf(requirement)]));
  return {
    name: known?.name ?? elective?.moName ?? '',
    numbers: requirementIds.flatMap((requirement) => numbers.get(String(requirement)) || []),
  };
};
