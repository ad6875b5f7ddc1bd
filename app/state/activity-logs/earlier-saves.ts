import type { ActionError } from 'app/services/http-errors';
import { toDate } from 'app/utils/dates';
import { saving } from '../offline/fresh-reads';
import { newDraft, noteAttempt } from '../offline/lost-attempts';
import { saveInTurn } from '../offline/save-turns';
import { NEW_OPTION } from './activity-types';
import { ACTIVITY_SAVES, getActivityDetails } from './service';
import { transformActivity } from './transforms';
import type { Activity, ActivityValue, Id, Metrics } from './types';

/** Sends changes to a scout's activities one after the other. Lists that are being read meanwhile are read again. */
export const changeInTurn = <Result>(userId: Id, work: () => Promise<Result>): Promise<Result> =>
  saveInTurn(`activities ${userId}`, () => saving(ACTIVITY_SAVES, work));

/** The fields of a sent activity that distinguish it from others. */
interface Sent {
  name: string;
  start: number;
  end: number;
  amounts: string;
}

const valuesOf = ({ registeredYouths }: Activity, userId: Id): readonly ActivityValue[] => registeredYouths[userId]?.activityValues ?? [];

const toSeconds = (moment: Activity['endDateTime']): number => Math.floor(toDate(moment).getTime() / 1000);

const describe = (activity: Activity, userId: Id): Sent => ({
  name: (activity.activityIdentifier.label ?? '').trim().toLowerCase(),
  start: toSeconds(activity.startDateTime),
  end: toSeconds(activity.endDateTime),
  amounts: valuesOf(activity, userId)
    .map(({ activityValueTypeId, activityValue }) => `${activityValueTypeId}:${activityValue}`)
    .join(),
});

/** Returns the activity as the service has it now. Without the new ids, the next save would add its values again. */
export const withIds = (activity: Activity, id: number, metrics: Metrics): Activity => {
  const registeredYouths = { ...activity.registeredYouths };
  for (const [userId, ids] of Object.entries(metrics)) {
    const youth = registeredYouths[userId];
    if (!youth) continue;
    const activityValues = youth.activityValues?.map((value, place) => ({ ...value, id: ids[place] ?? null }));
    registeredYouths[userId] = { ...youth, activityValues };
  }
  // The next save takes the activity's id from its name.
  const activityIdentifier = { ...activity.activityIdentifier, value: id };
  return { ...activity, id: activity.id ?? id, activityIdentifier, isNew: false, registeredYouths };
};

const withStoredIds = (activity: Activity, stored: Activity, userId: Id): Activity => {
  const storedValues = valuesOf(stored, userId);
  const ids = valuesOf(activity, userId).map(
    ({ id, activityValueTypeId }) => id ?? storedValues.find((value) => value.activityValueTypeId === activityValueTypeId)?.id ?? null,
  );
  return withIds(activity, stored.id ?? 0, { [userId]: ids });
};

interface Save {
  activity: Activity;
  userId: Id;
  /** Identifies the form of a new activity. */
  draft?: string;
  /** Ids of the activities that the device knows. */
  known: readonly unknown[];
  /** Asks the service for the scout's activities of the type. */
  readStored: () => Promise<Activity[]>;
}

/** If a lookup for a save fails, the user sees that the save has failed. */
export const asPartOf = <Answer>(message: string, question: Promise<Answer>): Promise<Answer> =>
  question.catch((error: ActionError) => {
    throw { ...error, message };
  });

interface Joined {
  activity: Activity;
  forget?: () => Promise<unknown>;
}

/**
 * Notes a save as soon as the user requests it, and returns a function that finds out what to send when its turn comes. An
 * earlier attempt may have stored something without an answer, or while the user was typing: a new activity, or amounts for
 * a known one. The save then changes these instead of adding them again. It fails if the service can't tell, because a
 * second copy would count twice.
 */
export const noteSave = async ({ activity, userId, draft = newDraft(), known, readStored }: Save): Promise<() => Promise<Joined>> => {
  const { value: target } = activity.activityIdentifier;
  const form = describe(activity, userId);
  const list = `${userId}-${activity.type}`;

  if (target !== undefined && target !== NEW_OPTION) {
    // Amounts with ids are replaced, however often they are sent.
    if (valuesOf(activity, userId).every(({ id }) => id != null)) return async () => ({ activity });
    const { earlier, forget } = await noteAttempt({ list, draft: String(target), form, known });
    return async () => {
      if (earlier.tried.length === 0) return { activity, forget };
      const stored = transformActivity(await asPartOf('updateActivityFailed', getActivityDetails(target)));
      return { activity: withStoredIds(activity, stored, userId), forget };
    };
  }

  // Nobody takes part in two activities with the same name at the same time.
  const isSame = (sent: Sent): boolean =>
    sent.name === form.name && sent.amounts === form.amounts && sent.start < form.end && form.start < sent.end;
  const { earlier, forget } = await noteAttempt({ list, draft, form, known, isSame });
  return async () => {
    if (earlier.tried.length === 0) return { activity, forget };
    const stored = (await asPartOf('saveNewActivityFailed', readStored())).find((one) => {
      const { name, start, end } = describe(one, userId);
      const isKnown = earlier.known.some((id) => String(id) === String(one.id));
      return (
        one.isPersonalActivity && !isKnown && earlier.tried.some((sent) => sent.name === name && sent.start === start && sent.end === end)
      );
    });
    return { activity: stored ? withStoredIds(activity, stored, userId) : activity, forget };
  };
};
