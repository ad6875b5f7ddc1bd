import { httpClient } from 'app/services/http-client';
import { esb, firstSaved, JSON_OPTIONS } from './request';

/** The requirements of one advancement. The services for all kinds of advancement use this format. */
export interface RequirementsBody {
  requirements?: object[] | null;
}

export interface ScoutRequirementsBody extends RequirementsBody {
  /** A fraction. */
  percentCompleted?: number;
  dateCompleted?: string;
  dateAwarded?: string;
  status?: string;
}

export interface RequirementUpdateBody {
  userId: number;
  requirements: readonly object[];
  /** Set only when a unit's leader saves something: they do it for their organisation. */
  organizationGuid?: string | null;
}

export interface RequirementUpdateRequest {
  kind: 'ranks' | 'adventures' | 'meritBadges';
  advancementId: number | string;
  userId: number | string;
  requirements: readonly object[];
  organizationGuid?: string | null;
  online: boolean;
}

/**
 * Sends one scout's ticked requirements. Returns the advancement as the service now has it, or undefined if the request was
 * queued.
 */
export const postRequirementUpdates = async ({
  kind,
  advancementId,
  userId,
  requirements,
  organizationGuid,
  online,
}: RequirementUpdateRequest): Promise<object | undefined> => {
  const body: RequirementUpdateBody = { userId: parseInt(String(userId), 10), requirements };
  if (organizationGuid) body.organizationGuid = organizationGuid;
  const url = `${esb()}/advancements/v2/youth/${kind}/${advancementId}/requirements`;
  return firstSaved(httpClient.post(url, [body], JSON_OPTIONS, !online));
};
