/*
 * Sends approvals and their withdrawal as lists in one POST each. Both return what httpClient
 * resolves with, not an unpacked body, and neither asks for the offline queue.
 */
import { httpClient } from 'app/services/http-client';
import { esb, JSON_OPTIONS } from './request';

const advancementsUrl = (): string => `${esb()}/advancements`;

/**
 * The key goes into the path exactly as given, so the caller has to pass it ready for a URL.
 */
export const requestApproval = (key: string, body: readonly object[]): Promise<unknown> =>
  httpClient.post(`${advancementsUrl()}/youth/${key}`, body, JSON_OPTIONS);

export const requestUnapproval = (body: readonly object[]): Promise<unknown> =>
  httpClient.post(`${advancementsUrl()}/unapprove`, body, JSON_OPTIONS);
