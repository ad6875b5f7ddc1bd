/*
 * Reads and saves the awards of a scout through the API, and keeps the copies on the device in
 * step with the answers. A read fetches the record that represents an award together with its
 * split-off records, joins their ticks and stores the result. A save takes undone ticks out of the
 * other records first, then sends the rest to the award's own record, drops what was refused and
 * works out percentage, status and date from what remains. Requirements and the award's entry in
 * the scout's list are stored separately, so code that changes one usually has to patch the other.
 * Failures reach the callers as error codes.
 */
import {
  fetchAwardRequirements,
  fetchUserAwardRequirements,
  fetchUserAwards,
  postAwardDate,
  postAwardRequirements,
  postAwardStart,
  postPalmStart,
  userAwardsAddress,
  type SavedAward,
} from 'app/api/awards';
import type { LateWriteChecks } from 'app/services/outbox/late-write-checks';
import { formatDateForAPI } from 'app/utils/dates';
import { isApiError, withApiErrorCode, withErrorCode } from 'app/services/http-errors';
import { getAwards as getAwardsCatalogue, getDefaultAdvancement, progressFromPercent } from '../advancements/entries';
import { getLatestDay, mergeChangesToRequirements, transformAdvancementRequirementsForUpdate } from '../advancements/requirement-changes';
import { isTrue } from '../advancements/requirement-progress';
import { generateRequirementTree, getProgress, getRequirementListFromTree } from '../advancements/requirement-trees';
import { watchSaves } from '../offline/fresh-reads';
import { asList, begin, loadList, processAnswer, readCatalogueRequirements, readList, request } from '../advancements/service-steps';
import { COMPLETED, STARTED, isAtLeastStatus, parseStatus } from '../advancements/status';
import { patchStoredList, readSummary, storeRequirements, type AdvancementSummary } from '../advancements/stored-records';
import type {
  AdvancementEntry,
  AdvancementId,
  RequirementChanges,
  RequirementNode,
  RequirementRecord,
  SourceRecord,
} from '../advancements/types';
import { withoutRefused } from './refused-changes';
import { joinRecords, takenBackElsewhere, ticksOfOthers } from './split-records';
import { cleanAwardList, cleanUserAward, cleanUserAwardList } from './rules';

type Id = number | string;

/** The built-in catalogue; it needs no network. */
export const getDefaultAwards = (): Promise<SourceRecord[]> =>
  withErrorCode('getAwardsFailed', () => cleanAwardList(getAwardsCatalogue()), 'error');

/**
 * The service reports a scout without awards as an error. Both the code and the text must match,
 * so that another M404 still counts as a failure.
 */
const hasNoAwards = (error: unknown): boolean => {
  const body = isApiError(error) ? (error.response?.body as { errorCode?: string; errorDesc?: string } | null | undefined) : undefined;
  return body?.errorCode === 'M404' && String(body.errorDesc).includes('No user awards found');
};

export const getUserAwards = (userId: Id) => {
  // The catch sits in front of readList, so that a scout without awards goes through the same
  // cleaning and storing as one with awards, with an empty list.
  const answer = fetchUserAwards(userId).catch((error: unknown) => {
    if (hasNoAwards(error)) return [];
    throw error;
  });
  return readList('award', userId, answer, (body) => cleanUserAwardList(asList(body)), ['getUserAwardsFailed', 'saveUserAwardsFailed']);
};

export const loadUserAwards = (userId: Id) => loadList('award', userId, 'loadUserAwardsFailed');

export const getAwardRequirements = (awardId: Id) =>
  readCatalogueRequirements('award', awardId, fetchAwardRequirements(awardId), (list) => [...list], [
    'getAwardRequirementsFailed',
    'saveAwardRequirementsFailed',
  ]);

/** `others` are the other records of the same award that belong to this one. */
export const getUserAwardRequirements = async (awardId: Id, userAwardId: Id, userId: Id, others: readonly Id[] = []) => {
  // Has to come before the first request: isFresh is asked again once the answers are in, and must
  // cover the whole time in between.
  const isFresh = watchSaves(userId);
  const read = (number: Id) => request(fetchUserAwardRequirements(userId, awardId, number), 'getUserAwardRequirementsFailed');
  // The order of the answers matters: the first is the award's own record, and further[place]
  // belongs to others[place]. If one read fails, the whole call fails, so a partly joined award is
  // never stored.
  const [body, ...further] = await Promise.all([read(userAwardId), ...others.map(read)]);
  return processAnswer(() => {
    const own = asList(body.requirements) as RequirementRecord[];
    const records = further.map((record, place) => ({
      userAwardId: others[place] as Id,
      requirements: asList(record.requirements) as RequirementRecord[],
    }));
    const requirements = records.length > 0 ? joinRecords(awardId, own, records) : own;
    const { dateEarned, awardedDate, status } = body;
    // Each record's own percentage leaves out the ticks of the others, so the joined tree is
    // measured too and the higher value wins: 0.1 from the service and 0.3 from the tree give 0.3.
    // Without other records the service's value stands, and a missing one becomes 0.
    const joined = records.length > 0 ? getProgress(generateRequirementTree(requirements)) || 0 : 0;
    const percentCompleted = Math.max(joined, Number(body.percentCompleted) || 0);
    const award = readSummary({ percentCompleted, awardedDate, status, ...(dateEarned == null ? {} : { dateEarned }) });
    // If this is no longer fresh, the stored copies stay as they are, but the caller still gets
    // the answer. The writes aren't awaited, so the result may arrive before they finish.
    if (isFresh()) {
      void storeRequirements('award', userId, awardId, requirements);
      void patchStoredList('award', userId, awardId, { ...award, userAwardId });
    }
    return { requirements, award };
  }, 'saveUserAwardRequirementsFailed');
};

/** The record that the device stores for an award that wasn't on the scout's record before. */
export const newRecord = (awardId: Id): SourceRecord =>
  cleanUserAward({ ...getDefaultAdvancement('award', String(awardId)), awardId: Number(awardId) });

export interface AwardSubmission {
  awardId: AdvancementId;
  userAwardId?: AdvancementId;
  userId: Id;
  changes: RequirementChanges;
  /** The requirements before the change. */
  list: readonly RequirementNode[];
  /** The award on the scout's record before the change. */
  before?: AdvancementEntry;
  online: boolean;
  organizationGuid?: string | null;
}

export type SavedAwardRecord = Partial<AdvancementEntry> & AdvancementSummary & { requirements: RequirementNode[] };

/**
 * No answer at all is allowed and passes through as undefined; setUserAwardRequirements then works
 * out the result from the ticks. An answer without a first entry is an error.
 */
const firstAnswer = (answer: SavedAward[] | undefined): SavedAward | undefined => {
  if (answer === undefined) return undefined;
  const [saved] = asList(answer) as SavedAward[];
  if (!saved) throw new TypeError('The answer names no award');
  return saved;
};

/** Sends the ticks. Those that the service refuses are removed again. */
export const setUserAwardRequirements = async (submission: AwardSubmission): Promise<SavedAwardRecord> => {
  const { awardId, userAwardId, userId, changes, list, before, online, organizationGuid } = submission;
  // The second part leaves out requirements that are in `changes`, so a tick copied from another
  // record can't contradict what the user has just done.
  const requirements = [...transformAdvancementRequirementsForUpdate(changes), ...ticksOfOthers(list, changes)];
  return withApiErrorCode('setRequirementsFailed', async () => {
    // These go out one by one before the award's own record. If one fails, the own record isn't
    // sent and nothing is stored, so the undone tick stays visible and can be undone again.
    for (const [other, undone] of takenBackElsewhere(list, changes)) {
      await postAwardRequirements(awardId, { userId, userAwardId: other, requirements: undone, online, organizationGuid });
    }
    const saved = firstAnswer(await postAwardRequirements(awardId, { userId, userAwardId, requirements, online, organizationGuid }));
    // The ids become strings because changes are keyed by string. An answer without requirements
    // refuses nothing.
    const refused = (saved?.requirements ?? []).filter(({ status }) => status !== 'Success').map(({ id }) => String(id));
    const tree = generateRequirementTree(mergeChangesToRequirements(list, withoutRefused(list, changes, refused)));
    const fraction = Number(getProgress(tree));
    const percentCompleted = Number(saved?.percentCompleted ?? fraction);
    const number = userAwardId ?? saved?.userAwardId;
    // Without an answer, only a fraction of exactly 1 completes the award; 0.5 gives STARTED. With
    // an answer, the service decides, whatever the local tree says.
    const status = saved ? parseStatus(saved.status) : fraction === 1 ? COMPLETED : STARTED;
    // An earlier date counts only if the award was already complete. A date left on an award in
    // progress is ignored, so completing it again gives it a new day.
    const earlierDay = isAtLeastStatus(before?.status, COMPLETED) ? before?.dateEarned : '';
    // Optional requirements must not move the date: with a required tick on 2024-03-01 and an
    // optional one on 2024-05-01, the award is earned on 2024-03-01.
    const required = getRequirementListFromTree(tree).filter((requirement) => isTrue(requirement.required));
    const award = {
      percentCompleted,
      progress: progressFromPercent(percentCompleted),
      status,
      // The answer contains no date. Without one, approving would date the award today.
      dateEarned: isAtLeastStatus(status, COMPLETED) ? earlierDay || getLatestDay(required) : '',
      ...(number ? { userAwardId: Number(number) } : {}),
    };
    const written = Promise.all([
      storeRequirements('award', userId, awardId, tree),
      patchStoredList('award', userId, awardId, award, newRecord(awardId)),
    ]);
    // Offline, the screen now says that the change is saved on the device, and the user may close the application.
    if (!online) await written;
    return { ...award, requirements: tree };
  });
};

/** Copies the ticks of the award's other records into this one. */
export const takeTicksOfOthers = async ({ awardId, list, ...rest }: Omit<AwardSubmission, 'changes'>): Promise<void> => {
  // With no changes, every tick that another record contributed is sent. If there is none, no
  // request is made.
  const requirements = ticksOfOthers(list, {});
  if (requirements.length > 0) await postAwardRequirements(awardId, { ...rest, requirements });
};

export interface AwardDate {
  awardId: AdvancementId;
  userAwardId?: AdvancementId;
  userId: Id;
  /** Empty to remove the date. */
  dateEarned?: string | null;
  organizationGuid?: string | null;
  online: boolean;
}

/** Saves the day on which an award was earned. Returns the id of the scout's record if the service sends it. */
export const setUserAwardStatus = async ({ awardId, dateEarned, ...rest }: AwardDate): Promise<Id | undefined> => {
  const day = dateEarned ? formatDateForAPI(dateEarned) : null;
  const saved = await request(postAwardDate(awardId, { ...rest, dateEarned: day }), 'setRequirementsFailed');
  const userAwardId = rest.userAwardId ?? saved?.userAwardId;
  // Removing the date always puts the award back to started with 0, whatever its requirements say.
  const item = {
    percentCompleted: day ? 1 : 0,
    status: day ? 'leader approved' : 'started',
    dateEarned: day ?? '',
    ...(userAwardId ? { userAwardId } : {}),
  };
  // Reached only after the request has succeeded, so a rejected date never gets into the stored
  // list.
  await patchStoredList('award', rest.userId, awardId, item, newRecord(awardId));
  return userAwardId;
};

interface SentDate {
  userId: Id;
  awards?: { id: Id; userAwardId?: Id; dateEarned?: string | null }[];
}

/**
 * An award has only one date. Sending it again, after a lost answer or after another device has saved one, would create a
 * second record.
 */
export const findMadeAwardDate: LateWriteChecks['findMade'] = async ({ input, init }, ask) => {
  // Undefined means that nothing was found and the write may go out; an object means that it is
  // already made. Writes to other addresses aren't judged here.
  if (!input.endsWith('/advancements/youth/awards')) return undefined;
  const [{ userId, awards: [sent] = [] }] = JSON.parse(init.body) as [SentDate];
  // Removing a date, or dating a record that already has an id, can't create a second record, so
  // neither needs the check.
  if (!sent?.dateEarned || sent.userAwardId) return undefined;
  const held = asList(await ask(userAwardsAddress(userId))) as { awardId?: Id; dateEarned?: string }[];
  // Any date counts, not just the same one: if 2026-01-02 is waiting and the record already has
  // 2026-01-01, the write counts as made. Ids are compared as numbers because either side may be a
  // string.
  return held.some(({ awardId, dateEarned }) => Number(awardId) === Number(sent.id) && Boolean(dateEarned)) ? {} : undefined;
};

/** By requirement id. */
export type ApprovedRequirements = Readonly<Record<string, unknown>>;

/** Returns the id of the scout's new record if the service sends it. */
export const startEarningAward = async (awardId: Id, approved: ApprovedRequirements, userId: Id): Promise<string | undefined> => {
  const answer = await request(postAwardStart(awardId, userId, Object.values(approved)), 'startAwardFailed');
  // The service can refuse within a successful response, so the status in the body has to be
  // checked as well.
  if (answer.Status !== 'Success') throw { message: 'startAwardFailed', apiError: answer };
  // The id is only available inside a sentence: 'UserAward Id :471 created' gives '471'. Without
  // Details the result is undefined, and the caller has to look the record up.
  return /UserAward Id :(\d+)/.exec(answer.Details?.[0] ?? '')?.[1];
};

/**
 * Mind the order: the palm comes first here, but postPalmStart takes the scout first.
 */
export const startEarningZenithPalm = (palmId: string, userId: Id, online: boolean): Promise<void> =>
  begin(postPalmStart(userId, palmId, online), 'apiRequestFailed', 'userAlreadyHaveAward');
