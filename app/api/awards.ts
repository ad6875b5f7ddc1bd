import { CUSTOM_API_TIMEOUT } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { formatDateForAPI } from 'app/utils/dates';
import { bodyOf, esb, firstSaved, JSON_OPTIONS } from './request';
import type { RequirementsBody, ScoutRequirementsBody } from './requirement-updates';

type Id = number | string;

const read = <Body>(path: string, promised: 'list' | string[] = ['requirements']): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements${path}`, {}, JSON_OPTIONS), promised);

const userAwards = (userId: Id): string => `/v2/youth/${userId}/awards`;

/** The address for reading the awards on a scout's record. */
export const userAwardsAddress = (userId: Id): string => `${esb()}/advancements${userAwards(userId)}`;

export const fetchUserAwards = (userId: Id): Promise<object[]> => read(userAwards(userId), 'list');

export const fetchAwardRequirements = (awardId: Id): Promise<RequirementsBody> => read(`/awards/${awardId}/requirements`);

export interface UserAwardRequirementsBody extends ScoutRequirementsBody {
  dateEarned?: string;
  awardedDate?: string;
}

export const fetchUserAwardRequirements = (userId: Id, awardId: Id, userAwardId: Id): Promise<UserAwardRequirementsBody> =>
  read(`/v2/youth/${userId}/awards/${awardId}/${userAwardId}/requirements`);

interface Write {
  online: boolean;
  /** Set only when a unit's leader saves something: they do it for their organisation. */
  organizationGuid?: string | null;
}

export interface SavedAward {
  userAwardId?: Id | null;
  status?: string;
  percentCompleted?: number | string;
  /** One line for each requirement sent. */
  requirements?: { id: Id; status: string }[];
}

/** Returns the service's answer, or undefined if the request was queued. */
export const postAwardRequirements = async (
  awardId: Id,
  {
    userId,
    userAwardId,
    requirements,
    online,
    organizationGuid,
  }: Write & { userId: Id; userAwardId?: Id; requirements: readonly object[] },
): Promise<SavedAward[] | undefined> => {
  const body = {
    userId: Number(userId),
    requirements,
    ...(organizationGuid ? { organizationGuid } : {}),
    ...(userAwardId ? { userAwardId: Number(userAwardId) } : {}),
  };
  const options = { ...JSON_OPTIONS, timeout: CUSTOM_API_TIMEOUT.post_user_award_requirements };
  const answer = await httpClient.post<SavedAward[]>(
    `${esb()}/advancements/v2/youth/awards/${awardId}/requirements`,
    [body],
    options,
    !online,
  );
  return answer.saveOffline ? undefined : answer.body;
};

/** Records the day on which an award was earned, or takes it back. */
export const postAwardDate = async (
  awardId: Id,
  { userId, userAwardId, dateEarned, online, organizationGuid }: Write & { userId: Id; userAwardId?: Id; dateEarned: string | null },
): Promise<{ userAwardId?: Id } | undefined> => {
  const award = { id: Number(awardId), dateEarned, ...(userAwardId ? { userAwardId } : {}) };
  const body = { userId: Number(userId), ...(organizationGuid ? { organizationGuid } : {}), awards: [award] };
  return firstSaved(httpClient.post(`${esb()}/advancements/youth/awards`, [body], JSON_OPTIONS, !online));
};

export interface StartedAward {
  Status: string;
  /** Each line names a new record, such as "UserAward Id :471 created". */
  Details?: string[];
}

/** Puts an award on a scout's record with requirements that are approved already. */
export const postAwardStart = (awardId: Id, userId: Id, approvedRequirements: readonly unknown[]): Promise<StartedAward> => {
  const body = { approvalList: [{ approvedRequirements, userId }] };
  return bodyOf(httpClient.post(`${esb()}/advancements/youth/awards/${awardId}/requirements`, body, JSON_OPTIONS), ['Status']);
};

/** Puts a palm on a scout's record. */
export const postPalmStart = async (userId: Id, palmId: string, online: boolean): Promise<void> => {
  const body = { dateStarted: formatDateForAPI(new Date()), id: palmId };
  await httpClient.post(`${esb()}/advancements/youth/${userId}/awards`, body, JSON_OPTIONS, !online);
};
