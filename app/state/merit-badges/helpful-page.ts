import { getSessionValidationCode } from 'app/api/authentication';
import { serviceAddresses } from 'app/config/environments';
import { captureException } from 'app/services/error-reporting';

/** The page expects its parameters without URL encoding. The address contains the session, so never log it. */
export const getHelpfulURL = async (sessionToken: string, meritBadgeFileName: string): Promise<string> => {
  if (!sessionToken) captureException('[MB helpfuls]: Nil or empty token');
  const validationCode = await getSessionValidationCode(sessionToken);
  if (!validationCode) captureException('[MB helpfuls]: Nil or empty validation code');
  const session = `SessionToken=${sessionToken}&ValidationCode=${validationCode}`;
  return `${serviceAddresses().meritBadgeHelpfuls}?meritbadge=${meritBadgeFileName}&${session}`;
};
