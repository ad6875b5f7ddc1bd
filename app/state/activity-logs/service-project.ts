import { changeActivity } from 'app/api/activities';
import { API_TIMEOUT } from 'app/config/environments';
import { withTimeout } from 'app/services/http-transport';
import { getProfile } from '../profiles/thunks';
import { fetchCanceled, toAction } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import { SERVICE_PROJECT_TYPE_ID } from './activity-types';
import { asPartOf, changeInTurn } from './earlier-saves';
import {
  addUserToActivity,
  attemptWrite,
  getActivityDetails,
  saveNewActivity,
  searchActivities,
  updateActivityParticipants,
} from './service';
import { findStateId } from './state-ids';
import { transformActivity } from './transforms';
import type { Activity, Id, Moment, ServiceActivity, UserInfo } from './types';

/** The value type for hours on the service project. */
const PROJECT_HOURS = 10;

/** The service project of the top rank, as its step collects it. */
export interface ServiceProjectForm {
  /** Absent until the project was saved for the first time. */
  id?: Id | null;
  projectName: string;
  /** The id of the scout's hours on the project. Null until there are any. */
  activityValueId?: number | null;
  categoryId?: number | null;
  totalHours: string;
  startDateTime: Moment;
  endDateTime: Moment;
  specificGroup?: string;
  location?: string;
  addressLine1?: string;
  addressLine2?: string;
  city?: string;
  /** Null if the project has none. Undefined if the form doesn't know it: an update then keeps what the service has. */
  state?: string | null;
  zip?: string;
}

const toActivity = ({
  id,
  categoryId,
  startDateTime,
  endDateTime,
  location,
  addressLine1,
  addressLine2,
  city,
  ...form
}: ServiceProjectForm) => ({
  id: id ?? undefined,
  categoryId,
  location,
  addressLine1,
  addressLine2,
  city,
  activityTypeId: SERVICE_PROJECT_TYPE_ID,
  isPersonalActivity: true,
  isEveryChildOrg: false,
  orrinStateId: form.state === undefined ? undefined : findStateId(form.state),
  zip5: form.zip,
  name: form.projectName,
  startDateTime,
  endDateTime,
  benefitGroup: form.specificGroup,
});
type ProjectActivity = ReturnType<typeof toActivity>;

const toRegistration = ({ totalHours }: ServiceProjectForm, { userId }: UserInfo, organizationGuid: string | null) => {
  const hours = parseInt(totalHours, 10);
  const value = { activityValue: Number.isNaN(hours) ? null : hours, activityValueTypeId: PROJECT_HOURS };
  return {
    userId: parseInt(String(userId), 10),
    organizationGuid,
    isDeclined: false,
    note: 'N/A',
    ...value,
    activityValues: [{ ...value, activityValueType: 'Hours', note: 'N/A' }],
  };
};

export const updateZenithService = ({ isPersonalActivity: _, ...activity }: ProjectActivity & { id: Id }) =>
  attemptWrite('updateActivityFailed', async () => {
    await changeActivity(activity.id, activity);
    return { ...activity, activityId: activity.id };
  });

interface StoredProject {
  id?: Id;
  /** The id of the scout's hours. */
  valueId?: number | null;
}

const hoursOf = (project: Activity | undefined, userId: Id): number | null | undefined =>
  project?.registeredYouths[userId]?.activityValues?.find(({ activityValueTypeId }) => activityValueTypeId === PROJECT_HOURS)?.id;

/**
 * A scout has one project, with one value for the hours. The device may not know them: another device may have saved them,
 * the profile may be unreadable, or an answer may have been lost. The service then tells what to change.
 */
const findProject = async ({ id, activityValueId }: ServiceProjectForm, { personGuid, userId = '' }: UserInfo): Promise<StoredProject> => {
  if (id == null) {
    const search = searchActivities({ personGuid, activityTypeId: SERVICE_PROJECT_TYPE_ID });
    // The scout may also have taken part in a project of the unit, which belongs to all its scouts.
    const project = (await asPartOf('saveNewActivityFailed', search)).findLast(({ isPersonalActivity }) => isPersonalActivity);
    return { id: project?.id, valueId: hoursOf(project, userId) };
  }
  if (activityValueId != null) return { id, valueId: activityValueId };
  const project = transformActivity(await asPartOf('updateActivityFailed', getActivityDetails(id)));
  return { id, valueId: hoursOf(project, userId) };
};

/** The project as the service has it after earlier saves. Undefined if it can't be read soon, because a save waits for it. */
export const readLatestProject = async (id: Id, { userId = '' }: UserInfo): Promise<ServiceActivity | undefined> => {
  const read = () => withTimeout(getActivityDetails(id), API_TIMEOUT / 6);
  const latest = await changeInTurn(userId, read).catch(() => undefined);
  // Taken as a project, an answer without one would empty the fields at the next save.
  return latest?.name ? latest : undefined;
};

/**
 * Saves the project and the scout's hours on it. Resolves to the activity's id. Offline it resolves to the canceled action,
 * because nothing is sent or stored. Rejects with the error of the failed call.
 */
export const saveZenithService =
  (form: ServiceProjectForm, userInfo: UserInfo, organizationGuid: string | null): AppThunk<Promise<Id | AppAction>> =>
  async (dispatch, getState) => {
    const userId = userInfo.userId ?? '';
    const activity = toActivity(form);
    const registration = toRegistration(form, userInfo, organizationGuid);
    if (!getState().app.online) {
      return dispatch(toAction('SAVE_ACTIVITY_CANCELED', { userId, activity, error: fetchCanceled, online: false }));
    }
    const succeed = (saved: { id: Id }): Id => {
      dispatch(toAction('SAVE_ACTIVITY_SUCCESS', { userId, activity: saved, activityType: 'zenithServiceProject' }));
      // The stored profile doesn't name the project yet. After a restart, the project would be created again.
      if (form.id == null) void dispatch(getProfile(userId)).catch(() => undefined);
      return saved.id;
    };
    const serviceName = activity.id === undefined ? 'saveNewActivity' : 'updateZenithService';
    dispatch(toAction('SAVE_ACTIVITY', { userId, activity, userInfo, organizationGuid, serviceName }));
    const send = async (): Promise<Id> => {
      const { id, ...found } = await findProject(form, userInfo);
      if (id === undefined) {
        const project = { ...activity, orrinStateId: findStateId(form.state), registeredYouths: [registration] };
        const created = await saveNewActivity(project, userInfo, organizationGuid);
        return succeed(created);
      }
      await updateZenithService({ ...activity, id });
      let { valueId } = found;
      if (valueId == null) {
        const { metrics } = await addUserToActivity({ id, registeredYouths: [registration] }, userInfo, organizationGuid);
        valueId = metrics[userId]?.[0];
        // Without the id of their value, the hours would be lost silently.
        if (valueId == null) throw { message: 'addUserToActivityFailed' };
      }
      const activityValues = registration.activityValues.map((value) => ({ ...value, id: valueId }));
      await updateActivityParticipants(id, [{ ...registration, activityValues }]);
      return succeed({ ...activity, id });
    };
    try {
      return await changeInTurn(userId, send);
    } catch (error) {
      dispatch(toAction('SAVE_ACTIVITY_FAILURE', { userId, error, activity }));
      throw error;
    }
  };
