import { serviceAddresses } from 'app/config/environments';
import { httpClient } from 'app/services/http-client';

export interface ForumRequest {
  token?: string | null;
  unitGuid: string;
  sessionToken?: string | null;
  userProfile?: unknown;
}

/** This address is the whole service. It expects no Content-Type header. */
export const sendForumRequest = (request: ForumRequest) => httpClient.post(serviceAddresses().discourseLambda, request);
