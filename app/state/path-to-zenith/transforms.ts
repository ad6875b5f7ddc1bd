import { isPlainRecord } from 'kit/utils/records';
import { progressFromPercent } from '../advancements/entries';
import { parseStatus } from '../advancements/status';
import type { ScoutSpirit, ZenithApplication, ZenithBadge, Zip } from './types';

/** A badge from the service, or one that `toBadge` has already converted. */
type BadgeSource = Partial<ZenithBadge> & { percentCompleted?: number };

const toBadge = ({ id, name, dateCompleted, status, percentCompleted, progress }: BadgeSource): ZenithBadge => ({
  id: Number(id),
  name: name ?? '',
  dateCompleted,
  status: parseStatus(status),
  progress: percentCompleted === undefined ? (progress ?? 0) : progressFromPercent(percentCompleted),
});

const isKnown = (value: unknown): boolean => value !== undefined && value !== null;

/** Drops entries that aren't records, because they hold nothing to show. */
const recordsOf = <Entry>(list: readonly Entry[] | null | undefined): Entry[] =>
  Array.isArray(list) ? list.filter((entry): boolean => isPlainRecord(entry)) : [];

const toSpirit = (section: ScoutSpirit): ScoutSpirit =>
  Object.fromEntries(Object.entries(section).map(([kind, references]) => [kind, recordsOf(references)]));

/** Converts the application for the state. Also accepts its own result, which may be stored on the device. */
export const transformPathToZenithApplication = (record: ZenithApplication = {}): ZenithApplication => {
  try {
    const known: ZenithApplication = Object.fromEntries(Object.entries(record).filter(([, section]) => isKnown(section)));
    const { lifeStatement, scoutSpirit } = known;
    const hasUpload = Boolean(lifeStatement?.artifacts?.[0]?.artifactUrl);
    return {
      ...known,
      leadershipPositionsAfterKeystoneBoardReview: recordsOf(known.leadershipPositionsAfterKeystoneBoardReview).filter(
        ({ hiddenByUser, userInput }) => isKnown(hiddenByUser) && isKnown(userInput),
      ),
      zenithRequiredMeritBadges: recordsOf(known.zenithRequiredMeritBadges).map(toBadge),
      nonZenithRequiredMeritBadges: recordsOf(known.nonZenithRequiredMeritBadges).map(toBadge),
      ...(scoutSpirit ? { scoutSpirit: toSpirit(scoutSpirit) } : {}),
      ...(hasUpload ? { lifeStatement: { ...lifeStatement, completed: true } } : {}),
    };
  } catch (transformError) {
    throw { message: 'transformPathToZenithApplicationFailed', transformError };
  }
};

/** The service uses plain zip codes. Forms use records. */
export const zipCode = (zip: Zip | undefined): string | null => (typeof zip === 'string' ? zip : zip?.code) || null;
