import { fetchZenithApplication, writeZenithApplication } from 'app/api/path-to-zenith';
import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { isApiError, withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { isPlainRecord } from 'kit/utils/records';
import { readFresh, saving } from '../offline/fresh-reads';
import { lowercaseProp } from '../advancements/list-helpers';
import { canFetch, toAction } from '../read-guard';
import { saveInTurn } from '../offline/save-turns';
import type { ActionOf } from '../action-types';
import type { AppAction, AppThunk, RootState } from '../types';
import { isApplicationKnown } from './selectors';
import { transformPathToZenithApplication, zipCode } from './transforms';
import type { PathToZenithState, ZenithApplication, ZenithPdf, ZenithSection, ZenithSections } from './types';

type Id = string | number;
type Method = NonNullable<PathToZenithState['action']>;

const saveKey = (userId: Id): string => `zenith-${userId}`;

export const upsertZenithApplicationRequest = (userId: string, method: Method): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION', { userId, method });
export const upsertZenithApplicationSuccess = (userId: string, zenithApplication?: ZenithApplication): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION_SUCCESS', { userId, zenithApplication });
export const upsertZenithApplicationFailure = (userId: string, error: unknown, section?: ZenithSection): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION_FAILURE', { userId, error, section });
export const closeModal = (): AppAction => toAction('CLOSE_ZENITH_SUCCESS_MODAL');

/** What the service has answered or accepted stays good when the device has no room for a copy. */
const storeApplication = async (userId: Id, data: ZenithApplication): Promise<void> => {
  await storage.saveSecure({ key: StorageKey.zenithApplication.key, id: String(userId), data }).catch(() => undefined);
};

const fetchAndKeep = (userId: Id): Promise<ZenithApplication> =>
  withErrorCode('getZenithApplicationFailed', async () => {
    const record: unknown = await fetchZenithApplication(userId);
    // Taken for an application without entries, it would show all steps as not begun, and the next save would empty it.
    if (!isPlainRecord(record)) throw { message: 'unexpectedAnswer' };
    const { zenithRequiredMeritBadges, nonZenithRequiredMeritBadges, ...sections } = record as ZenithApplication;
    const application = {
      ...sections,
      zenithRequiredMeritBadges: lowercaseProp(zenithRequiredMeritBadges ?? [], 'status'),
      nonZenithRequiredMeritBadges: lowercaseProp(nonZenithRequiredMeritBadges ?? [], 'status'),
    };
    await storeApplication(userId, application);
    return application;
  });

/** The service has no application of this scout yet. */
const isMissing = (error: unknown): boolean => {
  const { apiError } = error as { apiError?: unknown };
  const body = isApiError(apiError) ? (apiError.response?.body as { errorCode?: string } | null | undefined) : undefined;
  return body?.errorCode === 'M400' || body?.errorCode === 'M404';
};

/** One request, and the copy on the device when it went well. */
const write = (userId: Id, record: ZenithApplication, method: Method): Promise<void> =>
  withErrorCode('updateZenithApplicationFailed', async () => {
    await saving(saveKey(userId), () => writeZenithApplication(userId, record, method));
    await storeApplication(userId, record);
  });

const EMPTY_APPLICATION: ZenithApplication = { applicantInformation: { unitZip: null, userZip: null } };

/** The documents made last, as far as their files are still there. */
const loadPdf = async (userId: Id): Promise<ZenithPdf> => {
  const address = { key: StorageKey.zenithApplicationPdf.key, id: String(userId) };
  try {
    const { applicationPath, lifeStatementPath, zenithGenerationDate } = await storage.loadSecure<ZenithPdf>(address);
    const present = async (path?: string | null) => (path ? files.locate(path) : undefined);
    return {
      zenithGenerationDate,
      applicationPath: await present(applicationPath),
      lifeStatementPath: await present(lifeStatementPath),
    };
  } catch {
    return {};
  }
};

/** What the device holds of a scout's application. Never rejects. */
export const loadZenithApplication =
  (userId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const id = String(userId);
    try {
      const [stored, zenithPdf] = await Promise.all([
        storage.loadSecure<ZenithApplication>({ key: StorageKey.zenithApplication.key, id }),
        loadPdf(id),
      ]);
      const application = transformPathToZenithApplication(stored);
      dispatch(toAction('LOAD_ZENITH_APPLICATION_SUCCESS', { application, zenithPdf, userId: id }));
    } catch (apiError) {
      dispatch(toAction('LOAD_ZENITH_APPLICATION_FAILURE', { userId: id, error: { message: 'loadZenithApplicationFailed', apiError } }));
    }
  };

/** The service knows nothing of the documents that were made here. */
const loadZenithDocuments =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('LOAD_ZENITH_DOCUMENTS_SUCCESS', { userId, ...(await loadPdf(userId)) }));
  };

/**
 * A screen that is still open when its viewer begins or ceases to act as another member asks for an adult's application.
 * Who somebody is by now, only his profile tells.
 */
const isScout = ({ profiles, user }: RootState, userId: string): boolean =>
  userId !== String(user.id) || profiles[userId]?.isYouth === true;

/**
 * Reads the application; where the service has none of a scout, it is created and read once more. What the device holds
 * stands in for an answer that can't be had. Never rejects.
 */
export const getZenithApplication =
  (userId?: Id | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const id = String(userId ?? getState().user.id ?? '');
    if (!id) return;
    const showOlder = async (): Promise<void> => {
      if (!isApplicationKnown(getState())) await dispatch(loadZenithApplication(id));
    };
    if (!canFetch(getState())) {
      await showOlder();
      return;
    }
    // It lists the merit badges too.
    const read = () => readFresh({ kind: 'meritBadges', person: id }, 'getZenithApplicationFailed', () => fetchAndKeep(id), saveKey(id));
    dispatch(toAction('GET_ZENITH_APPLICATION', { userId: id }));
    void dispatch(loadZenithDocuments(id));
    try {
      const application = await read().catch(async (error: unknown) => {
        if (!isMissing(error) || !isScout(getState(), id)) throw error;
        await write(id, EMPTY_APPLICATION, 'create');
        return read();
      });
      dispatch(toAction('GET_ZENITH_APPLICATION_SUCCESS', { userId: id, application: transformPathToZenithApplication(application) }));
    } catch (error) {
      await showOlder();
      dispatch(toAction('GET_ZENITH_APPLICATION_FAILURE', { userId: id, error }));
    }
  };

/** Reads the viewed scout's application unless a read has begun already. */
export const getMissingApplication = (): AppThunk<void> => (dispatch, getState) => {
  const { pathToZenith, user } = getState();
  if (user.selectedProfile && pathToZenith.isAnswered === undefined) void dispatch(getZenithApplication(user.selectedProfile));
};

const withPlainZips = (record: ZenithApplication): ZenithApplication => {
  const { applicantInformation } = record;
  return {
    ...record,
    applicantInformation: {
      ...applicantInformation,
      unitZip: zipCode(applicantInformation?.unitZip),
      userZip: zipCode(applicantInformation?.userZip),
    },
  };
};

const withFinishedDate = (record: ZenithApplication): ZenithApplication =>
  record.scoutService ? { ...record, scoutService: { ...record.scoutService, finishedDate: record.scoutService.endDateTime } } : record;

/** A section's new value, or how it follows from the one that the service holds now. */
export type SectionChange<Name extends ZenithSection> =
  ZenithSections[Name] | ((saved: ZenithSections[Name] | undefined) => ZenithSections[Name]);

type Saved = ActionOf<'UPSERT_ZENITH_APPLICATION_SUCCESS'>;

/**
 * Writes one section of the viewed scout's application. The service takes whole records only, so each save is built on
 * the record as it is there now, and saves go out one after the other: nothing entered before or on another device is
 * undone. Without a connection nothing is sent and nothing is kept.
 */
export const upsertZenithApplication =
  <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): AppThunk<Promise<Saved | undefined>> =>
  async (dispatch, getState) => {
    const userId = String(getState().user.selectedProfile ?? '');
    if (!canFetch(getState()) || !userId) return undefined;
    const save = async (): Promise<Saved> => {
      dispatch(upsertZenithApplicationRequest(userId, 'update'));
      try {
        const current = await fetchAndKeep(userId).catch((error: unknown) => {
          if (isMissing(error)) return undefined;
          throw { ...(error as object), message: 'updateZenithApplicationFailed' };
        });
        if (!current) dispatch(upsertZenithApplicationRequest(userId, 'create'));
        const saved = transformPathToZenithApplication(current)[section] as ZenithSections[Name] | undefined;
        const value = typeof change === 'function' ? change(saved) : change;
        const record = withPlainZips({ ...withFinishedDate(current ?? {}), [section]: value });
        await write(userId, record, current ? 'update' : 'create');
        const done = toAction('UPSERT_ZENITH_APPLICATION_SUCCESS', { userId, zenithApplication: record });
        dispatch(done);
        return done;
      } catch (error) {
        dispatch(upsertZenithApplicationFailure(userId, error, section));
        throw error;
      }
    };
    return saveInTurn(`zenith application ${userId}`, save);
  };

/** Saves a section for a screen, and tells whether it is saved. Never rejects. */
export const saveZenithSection =
  <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      return (await dispatch(upsertZenithApplication(section, change))) !== undefined;
    } catch {
      return false;
    }
  };
