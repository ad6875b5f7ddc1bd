/*
 * Builds the request bodies for approving and unapproving advancements, and sends them through
 * thunks that report start, success or failure to the store. Both thunks share `send`, which gives
 * up when offline and turns whatever the request throws into an `ApprovalError`. Their promises
 * resolve even after a failed request, so callers must look at the value: `undefined` means
 * success.
 */
import { requestApproval, requestUnapproval } from 'app/api/approvals';
import { toAction } from '../read-guard';
import type { ApiError } from 'app/services/http-client';
import { EarlierWritesError } from 'app/services/outbox/waiting-writes';
import { formatDateForAPI } from 'app/utils/dates';
import { addRefused, describeRefused } from '../offline/refused-entries';
import type { RefusedEntry } from '../app/types';
import type { AppThunk } from '../types';
import * as types from './actions';
import { kinds } from './kinds';
import { readLateWrite } from '../offline/late-writes';
import type { AdvancementId, AdvancementType } from './types';

export interface Approval {
  advancementType: AdvancementType;
  advancementId: AdvancementId;
  youthUserId: AdvancementId;
  userAwardId?: AdvancementId | null;
  organizationGuid?: string | null;
  approverId: number;
  completionDate: Date;
  isApproved: boolean;
  isAwarded: boolean;
}

/**
 * Without approval or award, the matching dates are sent as empty text and the approver as null.
 * Only `userAwardId` is left out when it is empty.
 */
export const formatAdvancementToApprove = (approval: Approval): object[] => {
  const { advancementId, advancementType, approverId, completionDate, isApproved, isAwarded, userAwardId } = approval;
  // For an advancement completed last week and approved now, the completed and earned dates are
  // last week's day, while the approval date is today's.
  const [day, today] = [formatDateForAPI(completionDate), formatDateForAPI(new Date())];
  const advancement = {
    id: advancementId,
    dateCompleted: day,
    dateEarned: day,
    leaderApprovedDate: isApproved ? today : '',
    leaderApprovedUserId: isApproved ? approverId : null,
    awarded: isAwarded,
    dateAwarded: isAwarded ? today : '',
    ...(userAwardId ? { userAwardId } : {}),
  };
  return [
    {
      [kinds[advancementType].slice]: [advancement],
      userId: approval.youthUserId,
      organizationGuid: approval.organizationGuid,
    },
  ];
};

/**
 * Here `isApproved` says what remains: true sets the status to 'Leader Approved', false to
 * 'Completed'. An empty `userAwardId` is sent as null, whereas an approval leaves it out.
 */
export const formatAdvancementToUnapprove = (approval: Approval): object[] => [
  {
    userId: approval.youthUserId,
    organizationGuid: approval.organizationGuid,
    advancementType: kinds[approval.advancementType].approval,
    advancementId: approval.advancementId,
    newStatus: approval.isApproved ? 'Leader Approved' : 'Completed',
    userAwardId: approval.userAwardId || null,
  },
];

export interface ApprovalError {
  message?: string;
  /** Ticks that were made on this device while offline and haven't been sent yet. Leaders only approve what the service has. */
  waitsFor?: readonly RefusedEntry[];
}

const describeFailure = (failure: unknown): ApprovalError => {
  // The error may sit in the `apiError` field of the thrown object or be the thrown value itself.
  // A thrown null is covered too and ends as 'unknown error'.
  const { apiError = failure, response } = (failure ?? {}) as Partial<ApiError> & { apiError?: unknown };
  if (!(apiError instanceof EarlierWritesError)) {
    const body = response?.body as ApprovalError | null | undefined;
    return body?.message ? body : { message: 'unknown error' };
  }
  const entries = apiError.waiting.map((queued) => describeRefused(queued, readLateWrite(queued)));
  return { waitsFor: entries.reduce<readonly RefusedEntry[]>(addRefused, []) };
};

/** Approvals are never queued for later: a leader must know at once whether one counts. Resolves with the error, if any. */
const send =
  (
    type: 'APPROVE_ADVANCEMENTS' | 'UNAPPROVE_ADVANCEMENTS',
    request: () => Promise<unknown>,
  ): AppThunk<Promise<ApprovalError | undefined>> =>
  async (dispatch, getState) => {
    const fail = (error: ApprovalError): ApprovalError => {
      dispatch({ type: `${type}_FAILURE`, error });
      return error;
    };
    // Comes before the online check, so that a failure follows a start even when offline.
    dispatch({ type });
    const { app } = getState();
    if (!app.online) return fail({ message: 'offline' });
    try {
      await request();
    } catch (failure) {
      return fail(describeFailure(failure));
    }
    dispatch({ type: `${type}_SUCCESS` });
    return undefined;
  };

/** `prepare` runs first. If it fails, the approval fails with its error. */
export const approveAdvancements = (key: string, body: readonly object[], prepare?: () => Promise<unknown> | undefined) =>
  send(types.APPROVE_ADVANCEMENTS, async () => {
    // Runs inside the request, so it is skipped when offline, and its rejection takes the same
    // path as one of the approval.
    await prepare?.();
    return requestApproval(key, body);
  });

export const unapproveAdvancements = (body: readonly object[]) => send(types.UNAPPROVE_ADVANCEMENTS, () => requestUnapproval(body));

export const resetAdvancementsApproval = () => toAction(types.RESET_ADVANCEMENTS_APPROVAL);
