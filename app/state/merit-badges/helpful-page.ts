import { getSessionValidationCode } from 'app/api/authentication';
import { serviceAddresses } from 'app/config/environments';
import { captureException } from 'app/services/error-reporting';

/** The page wants its values as they are. The address carries the session, so it is never written to a log. */
export const getHelpfulURL = async (sessionToken: string, meritBadgeFileName: string): Promise<string> => {
  if (!sessionToken) captureException('[MB helpfuls]: Nil or empty token');
  const validationCode = await getSessionValidationCode(sessionToken);
  if (!validationCode) captureException('[MB helpfuls]: Nil or empty validation code');
  const session = `SessionToken=${sessionToken}&ValidationCode=${validationCode}`;
  return `${serviceAddresses().meritBadgeHelpfuls}?meritbadge=${meritBadgeFileName}&${session}`;
};
