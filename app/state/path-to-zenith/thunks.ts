import { fetchZenithApplication, writeZenithApplication } from 'app/api/path-to-zenith';
import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { isApiError, withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { isPlainRecord } from 'kit/utils/records';
import { readAfterSaves, readFresh, saving } from '../offline/fresh-reads';
import { ACTIVITY_SAVES } from '../activity-logs/service';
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
export const upsertZenithApplicationFailure = (userId: string, error: unknown, section: ZenithSection): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION_FAILURE', { userId, error, section });
export const closeModal = (): AppAction => toAction('CLOSE_ZENITH_SUCCESS_MODAL');

/** The application is valid even if the device has no room for a copy. */
const storeApplication = async (userId: Id, data: ZenithApplication): Promise<void> => {
  await storage
    .saveSecure({ key: StorageKey.zenithApplication.key, id: String(userId), data, mayStayInMemory: true })
    .catch(() => undefined);
};

const fetchAndKeep = (userId: Id): Promise<ZenithApplication> =>
  withErrorCode('getZenithApplicationFailed', async () => {
    const record: unknown = await fetchZenithApplication(userId);
    // Taken as an empty application, this answer would show all steps as not started, and the next save would erase the
    // entries.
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

/** The answer lists the merit badges too, so late writes about badges must be sent first. */
const readApplication = (id: string): Promise<ZenithApplication> =>
  readFresh({ kind: 'meritBadges', person: id }, 'getZenithApplicationFailed', () => fetchAndKeep(id), saveKey(id));

/** Whether the service has no application for this scout yet. */
const isMissing = (error: unknown): boolean => {
  const { apiError } = error as { apiError?: unknown };
  const body = isApiError(apiError) ? (apiError.response?.body as { errorCode?: string } | null | undefined) : undefined;
  return body?.errorCode === 'M400' || body?.errorCode === 'M404';
};

/** Sends one request, and stores a copy on the device when it succeeds. */
const write = (userId: Id, record: ZenithApplication, method: Method): Promise<void> =>
  withErrorCode('updateZenithApplicationFailed', async () => {
    await saving(saveKey(userId), () => writeZenithApplication(userId, record, method));
    await storeApplication(userId, record);
  });

const EMPTY_APPLICATION: ZenithApplication = { applicantInformation: { unitZip: null, userZip: null } };

/** Loads the latest documents, without those whose files no longer exist. */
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

/** Loads the application that is stored on the device. Never rejects. */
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

/** The service doesn't know the documents that were generated on this device. */
const loadZenithDocuments =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('LOAD_ZENITH_DOCUMENTS_SUCCESS', { userId, ...(await loadPdf(userId)) }));
  };

/**
 * When an administrator begins or ceases to act as a member, a screen that is still open may ask for an adult's application.
 * Only the profile says whether this person is a scout.
 */
const isScout = ({ profiles, user }: RootState, userId: string): boolean =>
  userId !== String(user.id) || profiles[userId]?.isYouth === true;

/**
 * Reads the application. If a scout has none at the service, it is created and read once more. If the read fails, the copy
 * on the device is shown. Never rejects.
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
    dispatch(toAction('GET_ZENITH_APPLICATION', { userId: id }));
    void dispatch(loadZenithDocuments(id));
    try {
      const application = await readApplication(id).catch(async (error: unknown) => {
        if (!isMissing(error) || !isScout(getState(), id)) throw error;
        await write(id, EMPTY_APPLICATION, 'create');
        return readApplication(id);
      });
      dispatch(toAction('GET_ZENITH_APPLICATION_SUCCESS', { userId: id, application: transformPathToZenithApplication(application) }));
    } catch (error) {
      await showOlder();
      dispatch(toAction('GET_ZENITH_APPLICATION_FAILURE', { userId: id, error }));
    }
  };

/**
 * Replaces the application with the one at the service, and changes nothing else: a form may be open, with the error of its
 * failed save. If the read fails, the known application stays. Never rejects.
 */
export const refreshZenithApplication =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!canFetch(getState())) return;
    try {
      // The answer also describes the merit badges and the service project, which the user may save meanwhile.
      const read = () => readAfterSaves(ACTIVITY_SAVES, () => readApplication(userId));
      const application = await readAfterSaves(userId, read);
      dispatch(toAction('REPLACE_ZENITH_APPLICATION', { userId, application: transformPathToZenithApplication(application) }));
    } catch {
      // The path screen reads the application again once it is on top, and reports a failure then.
    }
  };

/** Reads the viewed scout's application unless a read has already started. */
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

/** A section's new value, or a function that computes it from the current value at the service. */
export type SectionChange<Name extends ZenithSection> =
  ZenithSections[Name] | ((saved: ZenithSections[Name] | undefined) => ZenithSections[Name]);

type Saved = ActionOf<'UPSERT_ZENITH_APPLICATION_SUCCESS'>;

/**
 * Saves one section of the viewed scout's application. The service only accepts whole records. So each save starts from the
 * service's current record, and saves are sent one after the other: this keeps earlier entries and those from other devices.
 * Without a connection, nothing is sent or stored.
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

/** Saves a section for a screen, and resolves with whether it is saved. Never rejects. */
export const saveZenithSection =
  <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    try {
      return (await dispatch(upsertZenithApplication(section, change))) !== undefined;
    } catch {
      return false;
    }
  };
