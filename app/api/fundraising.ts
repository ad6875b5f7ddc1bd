/*
 * Reads a youth's fundraisers and records sales through the fundraising service, which has an
 * address of its own. The organisation and person ids select the data through the path.
 */
import { API_AUTH_PREFIX, serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';
import { bodyOf, JSON_OPTIONS, segment } from './request';

const toUrl = (path: string): string => `${serviceAddresses().kiv}/give-api/v2/volunteer/kiv/youth${path}`;

/**
 * Asks for the first page of up to 50 active fundraisers. No further page is requested, so a
 * longer list would be cut off at 50.
 */
const ACTIVE = { pageIndex: 1, pageSize: 50, status: 'active' };

export const requestFundraisers = <Body>(organizationGuid: string, personGuid: string): Promise<Body> =>
  bodyOf(
    httpClient.get(toUrl(`/organization/${segment(organizationGuid)}/${segment(personGuid)}/fundraisers/youth`), ACTIVE, JSON_OPTIONS),
  );

export const requestFundraiser = <Body>(organizationGuid: string, fundraiserId: string): Promise<Body> =>
  bodyOf(httpClient.get(toUrl(`/organization/${segment(organizationGuid)}/fundraisers/youth/${segment(fundraiserId)}`), {}, JSON_OPTIONS));

/** Callers pass a token while the current session belongs to another member. Any success status counts as recorded. */
export const registerSale = (sale: object, token?: string | null): Promise<unknown> => {
  // Without a token the spread adds nothing, and no Authorization header is set here. With one, it
  // stands beside the common JSON headers.
  const headers = { ...JSON_OPTIONS.headers, ...(token && { Authorization: `${API_AUTH_PREFIX}${token}` }) };
  return bodyOf(httpClient.post(toUrl('/pos/sale'), sale, { headers, mayBeEmpty: true }), 'anything');
};
