/*
 * Reads the two training lists, either from the service, which also stores the answer, or from the
 * device, and builds the address of a course page. Both readers put the raw body through the same
 * transform, so rows have the same shape whichever way they come.
 */
import { getSessionValidationCode } from 'app/api/authentication';
import { requestCompletedTraining, requestSgtTraining } from 'app/api/persons';
import { serviceAddresses } from 'app/config/environments';
import { StorageKey, type StorageKeyEntry } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';
import { toCompletedTrainings, toSgtTrainings } from './transforms';

/**
 * A body typed never fits the parameter of any transform, so the compiler doesn't check that a
 * request and its transform belong together.
 */
type Request = (personGuid: string) => Promise<never>;

const readFromService =
  <Rows>(request: Request, { key, expires }: StorageKeyEntry, transform: (body: never) => Rows, message: string) =>
  (personGuid: string): Promise<Rows> =>
    withErrorCode(message, async () => {
      const keep = keepAnswers({ key, id: personGuid, expires });
      const body = await request(personGuid);
      const rows = transform(body);
      // Keeps the raw body, as the device reader transforms it again. An answer of the wrong shape
      // has thrown in the transform before this line, so it isn't kept.
      keep(body);
      return rows;
    });

const readFromDevice =
  <Rows>({ key }: StorageKeyEntry, transform: (body: never) => Rows) =>
  async (personGuid: string, online?: boolean): Promise<Rows> =>
    transform((await storage.loadRecord({ key, id: personGuid, refetchParams: { personGuid, online } })) as never);

export const getCompletedTraining = readFromService(
  requestCompletedTraining,
  StorageKey.completedTraining,
  toCompletedTrainings,
  'completedTraining',
);
export const getSgtTraining = readFromService(requestSgtTraining, StorageKey.sgtTraining, toSgtTrainings, 'sgtTrainingFailed');
export const loadCompletedTraining = readFromDevice(StorageKey.completedTraining, toCompletedTrainings);
export const loadSgtTraining = readFromDevice(StorageKey.sgtTraining, toSgtTrainings);

/** The address contains the session, so it is opened at once and never written to a log. */
export const openTrainingLink = (pageUrl: string, sessionToken: string): Promise<string> =>
  withErrorCode('openTrainingFailed', async () => {
    const validationCode = await getSessionValidationCode(sessionToken);
    const method = 'Method=ExecuteScriptSet&ScriptSetCode=MEMBERAPI&ScriptCode=TrainingAccessFromMobile';
    const session = `SessionToken=${sessionToken}&ValidationCode=${validationCode}`;
    // Encoding keeps the page's own query inside RedirectURI: an & in pageUrl becomes %26 instead
    // of starting another parameter.
    return `${serviceAddresses().coreScript}?${method}&${session}&RedirectURI=${encodeURIComponent(pageUrl)}`;
  });
