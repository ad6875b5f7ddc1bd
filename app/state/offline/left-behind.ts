import type { Middleware } from 'redux';
import { exitContext, hasIdentityChanged, tellLater } from 'app/config/async-context';
import type { TextKey } from 'app/i18n/texts';
import { getDeviceUserId } from 'app/services/device-user';
import { queueRequest, readRefused } from 'app/services/outbox/queue';
import type { ActionOf, ActionType } from '../action-types';
import { SERVICE_PROJECT_TYPE_ID } from '../activity-logs/activity-types';
import { hasPersonLeft } from '../identities';
import { nameLateWrite } from './late-writes';
import type { AdvancementId, AdvancementType } from '../advancements/types';
import { DELETE_ACCOUNT_SUCCESS } from '../authentication/actions';
import { appOfflineFetch, forceSync } from './replay';
import { LEFT_BEHIND } from './refused-entries';
import type { RefusedEntry } from '../app/types';
import type { ZenithSection } from '../path-to-zenith/types';
import { saveInTurn } from './save-turns';
import type { AppDispatch, RootState } from '../types';
import { readChanged } from './changed-records';

type Failure = Extract<ActionType, `${string}_FAILURE` | `${string}_FAILURE_REQUIREMENTS`>;
type Read = `${'' | `${string}/`}${'GET' | 'LOAD' | 'FETCH' | 'SEARCH'}_${string}` | `${string}_${'GET' | 'LOAD'}_FAILURE`;
/** These failures lose nothing that the user entered, or they are reported by another record or a second failure. */
type Other =
  | `${'kiv' | 'square'}/${string}`
  | `${'AUTHENTICATION' | 'MASQUERADE' | 'REFRESH_SESSION' | 'SIGN_IN_WITH_O_AUTH'}_FAILURE`
  | `${'RESET' | 'SET' | 'VALIDATE'}_PIN_FAILURE`
  | `${'SET_FAVORITES' | 'SETTINGS_APP_UPDATE' | 'SETTINGS_USER_UPDATE' | 'SUBSCRIBE_USERS' | 'UNSUBSCRIBE_USERS'}_FAILURE`
  | `${'APP_FORCE_SYNC' | 'OPEN_TRAINING_LINK' | 'UPDATE_NOTIFICATION'}_FAILURE`;
type FailedSave = Exclude<Failure, Read | Other>;

type Name = Pick<RefusedEntry, 'log' | 'name' | 'title'>;

const advancement = (type: AdvancementType, id: AdvancementId): Name => ({
  name: nameLateWrite({ type, id: Number(id), userId: '', requirementIds: [] }).name,
});
const meritBadge = ({ meritBadgeId }: { meritBadgeId: AdvancementId }) => advancement('meritBadge', meritBadgeId);
const award = ({ awardId }: { awardId: AdvancementId }) => advancement('award', awardId);

const activityCalled = (name?: string | null): Name => (name ? { name } : { title: 'tabs.activities' });

const SECTIONS: Record<ZenithSection, TextKey> = {
  applicantInformation: 'zenithPath.application.sceneTitle',
  scoutSpirit: 'zenithPath.scoutSpirit.title',
  lifeStatement: 'zenithPath.lifeStatement.title',
  scoutService: 'zenithPath.scoutService.title',
  leaderConference: 'zenithPath.leaderConference.title',
  leadershipPositionsAfterKeystoneBoardReview: 'zenithPath.leadership.title',
};

/** The user's name for each save that can fail. The compiler requires an entry for every new one. */
const NAMES: { [Type in FailedSave]: TextKey | ((action: ActionOf<Type>) => Name | undefined) } = {
  // The ticks or the approval for which the rank was added fail, too, and are named.
  ADD_RANK_TO_USER_RECORD_FAILURE: () => undefined,
  UPDATE_USER_RANK_FAILURE_REQUIREMENTS: ({ rankId }) => advancement('rank', rankId),
  UPDATE_USER_ADVENTURE_REQUIREMENTS_FAILURE: ({ adventureId }) => advancement('adventure', adventureId),
  UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_FAILURE: ({ moElectiveId }) => advancement('elective', moElectiveId),
  UPDATE_USER_MERIT_BADGE_REQUIREMENTS_FAILURE: meritBadge,
  START_EARNING_MERIT_BADGE_FAILURE: meritBadge,
  UNSTART_MERIT_BADGE_FAILURE: meritBadge,
  UPDATE_USER_AWARD_REQUIREMENTS_FAILURE: award,
  UPDATE_USER_AWARD_STATUS_FAILURE: award,
  START_EARNING_AWARD_FAILURE: award,
  START_EARNING_ZENITH_PALM_FAILURE: 'myAdvancements.palms.title',
  APPROVE_ADVANCEMENTS_FAILURE: 'app.leftBehind.approval',
  UNAPPROVE_ADVANCEMENTS_FAILURE: 'app.leftBehind.approval',
  ADD_ADVANCEMENTS_COMMENT_FAILURE: 'app.leftBehind.comment',
  ADD_ADVANCEMENTS_COMMENT_FILE_FAILURE: 'app.leftBehind.comment',
  UPDATE_ADVANCEMENTS_COMMENT_FAILURE: 'app.leftBehind.comment',
  DELETE_ADVANCEMENTS_COMMENT_FAILURE: 'app.leftBehind.comment',
  DELETE_ADVANCEMENTS_COMMENT_FILE_FAILURE: 'app.leftBehind.comment',
  UPSERT_ZENITH_APPLICATION_FAILURE: ({ section }) => ({ title: SECTIONS[section] }),
  GENERATE_ZENITH_APPLICATION_FAILURE: 'zenithPath.application.sceneTitle',
  UPLOAD_LIFE_STATEMENT_FAILURE: 'zenithPath.lifeStatement.title',
  SAVE_ACTIVITY_FAILURE: ({ activity }) =>
    activity.activityTypeId === SERVICE_PROJECT_TYPE_ID ? { title: 'zenithPath.scoutService.title' } : activityCalled(activity.name),
  DELETE_ACTIVITY_FAILURE: ({ activity }) => activityCalled(activity.activityIdentifier.label),
  SET_SCOUT_LOGS_FAILURE: ({ logType }) => (logType === 'payment' ? undefined : { log: logType }),
  DELETE_SCOUT_LOGS_FAILURE: ({ logType }) => (logType === 'payment' ? undefined : { log: logType }),
  UPDATE_EVENT_INVITEES_FAILURE: 'events.attendance.sceneTitle',
  UPDATE_EVENT_RSVP_FAILURE: 'tabs.events',
  UPDATE_EVENT_ADVANCEMENT_FAILURE: 'events.completeCatchUp',
  UPDATE_PROFILE_PICTURE_FAILURE: 'app.leftBehind.profilePicture',
  'profile/UPDATE_PROFILE_FAILURE': 'profile.sceneTitle',
  PARENT_CONNECT_SCOUT_FAILURE: 'scouts.addParentConnection',
  PUT_ORGANIZATION_PROFILE_FAILURE: 'global.website',
  DELETE_ACCOUNT_FAILURE: 'settings.deleteAccount.title',
};

const readEntry = (action: ActionOf<ActionType>): RefusedEntry | undefined => {
  const name = Object.hasOwn(NAMES, action.type) ? NAMES[action.type as FailedSave] : undefined;
  const known = typeof name === 'function' ? name(action as never) : name && { title: name };
  const { userId } = action as { userId?: unknown };
  return known && { ...known, numbers: [], isLeftBehind: true, ...(userId ? { userId: String(userId) } : {}) };
};

/** People whose accounts were deleted in this run: nobody is left to be told. */
const deleted = new Set<string | undefined>();

/** Stores the failure beside the refused late writes, until its owner is back and has read about it. */
const storeFailure = async (entry: RefusedEntry, dispatch: AppDispatch): Promise<void> => {
  const owner = getDeviceUserId();
  const body = JSON.stringify(entry);
  await saveInTurn(LEFT_BEHIND, async () => {
    // One save may fail in several steps, each with its own action.
    const isKnown = (await readRefused(owner)).some(({ init }) => init.body === body);
    if (!isKnown && !deleted.has(owner)) await queueRequest({ input: LEFT_BEHIND, init: { method: '', body }, userId: owner, refusal: {} });
  });
  exitContext(() => {
    if (getDeviceUserId() === owner) void dispatch(appOfflineFetch(LEFT_BEHIND));
  });
};

const isEndOfSave = ({ type }: ActionOf<ActionType>): boolean => Object.hasOwn(NAMES, type.replace('_SUCCESS', '_FAILURE'));

/**
 * The result of a save reaches no screen after its user has left, or while the sign-in replaces the screens because the
 * session has ended. If it fails, the user is told when they are back. If it succeeds when they are already back, their
 * screens were filled without it, so the data is read again.
 */
export const leftBehindMiddleware: Middleware<object, RootState> = (store) => (next) => (input) => {
  const action = input as ActionOf<ActionType>;
  if (action.type === DELETE_ACCOUNT_SUCCESS) deleted.add(getDeviceUserId());
  const { nativeNav, user: writer } = store.getState();
  const hasLeft = hasIdentityChanged();
  const dispatch = store.dispatch as AppDispatch;
  const entry = hasLeft || nativeNav.root === 'login' ? readEntry(action) : undefined;
  if (entry) {
    tellLater();
    void storeFailure(entry, dispatch).catch(() => undefined);
  }
  if (!hasLeft) return next(action);
  const isStillHere = !hasPersonLeft(store.getState);
  exitContext(() => {
    if (!isEndOfSave(action) || store.getState().user.id !== writer.id) return;
    // A user who signs in again without having left keeps their data, in which this save is still under way.
    if (isStillHere) next(action);
    if (!action.type.includes('_SUCCESS')) return;
    void dispatch(forceSync());
    void dispatch(readChanged(action, writer));
  });
  return next(action);
};
