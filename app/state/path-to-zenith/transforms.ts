import { progressFromPercent } from '../advancements/entries';
import { parseStatus } from '../advancements/status';
import type { ZenithApplication, ZenithBadge, Zip } from './types';

/** A badge from the service, or one that has been through here already. */
type BadgeSource = Partial<ZenithBadge> & { percentCompleted?: number };

const toBadge = ({ id, name, dateCompleted, status, percentCompleted, progress }: BadgeSource): ZenithBadge => ({
  id: Number(id),
  name: name ?? '',
  dateCompleted,
  status: parseStatus(status),
  progress: percentCompleted === undefined ? (progress ?? 0) : progressFromPercent(percentCompleted),
});

const isKnown = (value: unknown): boolean => value !== undefined && value !== null;

/** The application as the state keeps it; takes its own result as well, which the device may have stored. */
export const transformPathToZenithApplication = (record: ZenithApplication = {}): ZenithApplication => {
  try {
    const { lifeStatement } = record;
    const hasUpload = Boolean(lifeStatement?.artifacts?.[0]?.artifactUrl);
    return {
      ...record,
      leadershipPositionsAfterKeystoneBoardReview: (record.leadershipPositionsAfterKeystoneBoardReview ?? []).filter(
        ({ hiddenByUser, userInput }) => isKnown(hiddenByUser) && isKnown(userInput),
      ),
      zenithRequiredMeritBadges: (record.zenithRequiredMeritBadges ?? []).map(toBadge),
      nonZenithRequiredMeritBadges: (record.nonZenithRequiredMeritBadges ?? []).map(toBadge),
      ...(hasUpload ? { lifeStatement: { ...lifeStatement, completed: true } } : {}),
    };
  } catch (transformError) {
    throw { message: 'transformPathToZenithApplicationFailed', transformError };
  }
};

/** The service takes and gives plain codes, a form holds records. */
export const zipCode = (zip: Zip | undefined): string | null => (typeof zip === 'string' ? zip : zip?.code) || null;
