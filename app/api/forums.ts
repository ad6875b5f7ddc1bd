import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

export interface ForumRequest {
  token?: string | null;
  unitGuid: string;
  sessionToken?: string | null;
  userProfile?: unknown;
}

/** The address is the whole service, and it wants no content type. */
export const sendForumRequest = (request: ForumRequest) => httpClient.post(serviceAddresses().discourseLambda, request);
