import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, JSON_OPTIONS, segment } from './request';

type Id = number | string;

const address = (userId: Id): string => `${serviceAddresses().esb}/advancements/${segment(userId)}/paymentLogs`;

export const fetchPaymentLogs = <Body>(userId: Id): Promise<Body> => bodyOf(httpClient.get(address(userId), {}, JSON_OPTIONS));

/**
 * Never queued, because the payer waits for the result. Any success status counts as recorded: nobody must be asked to pay
 * twice.
 */
export const postPaymentLog = (userId: Id, payment: object): Promise<unknown> =>
  bodyOf(httpClient.post(address(userId), payment, { ...JSON_OPTIONS, mayBeEmpty: true }), 'anything');
