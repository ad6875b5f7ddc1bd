import { fetchZenithApplication, writeZenithApplication } from 'app/api/path-to-zenith';
import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { takeTurns } from 'app/platform/take-turns';
import { isApiError } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { countSave, readFresh } from '../advancements/fresh-reads';
import { lowercaseProp } from '../advancements/list-helpers';
import { canFetch, toAction } from '../read-guard';
import type { AppAction, AppThunk } from '../types';
import { transformPathToZenithApplication, zipCode } from './transforms';
import type { PathToZenithState, ZenithApplication, ZenithPdf, ZenithSection, ZenithSections } from './types';

type Id = string | number;
type Method = NonNullable<PathToZenithState['action']>;

const saveKey = (userId: Id): string => `zenith-${userId}`;

export const upsertZenithApplicationRequest = (method: Method): AppAction => toAction('UPSERT_ZENITH_APPLICATION', { method });
export const upsertZenithApplicationSuccess = (zenithApplication?: ZenithApplication): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION_SUCCESS', { zenithApplication });
export const upsertZenithApplicationFailure = (error: unknown): AppAction =>
  toAction('UPSERT_ZENITH_APPLICATION_FAILURE', { error });
export const closeModal = (): AppAction => toAction('CLOSE_ZENITH_SUCCESS_MODAL');

/** What the service has answered or accepted stays good when the device has no room for a copy. */
export const keep = async (userId: Id, data: ZenithApplication): Promise<void> => {
  await storage.saveSecure({ key: StorageKey.zenithApplication.key, id: String(userId), data }).catch(() => undefined);
};

const fetchAndKeep = async (userId: Id): Promise<ZenithApplication> => {
  try {
    const record = ((await fetchZenithApplication(userId)) ?? {}) as ZenithApplication;
    const application = {
      ...record,
      zenithRequiredMeritBadges: lowercaseProp(record.zenithRequiredMeritBadges ?? [], 'status'),
      nonZenithRequiredMeritBadges: lowercaseProp(record.nonZenithRequiredMeritBadges ?? [], 'status'),
    };
    await keep(userId, application);
    return application;
  } catch (apiError) {
    throw { message: 'getZenithApplicationFailed', apiError };
  }
};

/** The service has no application of this scout yet. */
const isMissing = (error: unknown): boolean => {
  const { apiError } = error as { apiError?: unknown };
  const body = isApiError(apiError) ? (apiError.response?.body as { errorCode?: string } | null | undefined) : undefined;
  return body?.errorCode === 'M400' || body?.errorCode === 'M404';
};

/** One request, and the copy on the device when it went well. */
export const write = async (userId: Id, record: ZenithApplication, method: Method): Promise<void> => {
  try {
    await writeZenithApplication(userId, record, method);
    countSave(saveKey(userId));
    await keep(userId, record);
  } catch (apiError) {
    throw { message: 'updateZenithApplicationFailed', apiError };
  }
};

const EMPTY_APPLICATION: ZenithApplication = { applicantInformation: { unitZip: null, userZip: null } };

/** Reads the application; where the service has none, it is created and read once more. Never rejects. */
export const getZenithApplication =
  (userId?: Id | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const id = String(userId ?? user.id ?? '');
    if (!canFetch(getState()) || !id) return;
    const read = () => readFresh(saveKey(id), () => fetchAndKeep(id));
    dispatch(toAction('GET_ZENITH_APPLICATION', { userId: id }));
    try {
      const application = await read().catch(async (error: unknown) => {
        if (!isMissing(error)) throw error;
        await write(id, EMPTY_APPLICATION, 'create');
        return read();
      });
      dispatch(toAction('GET_ZENITH_APPLICATION_SUCCESS', { userId: id, application: transformPathToZenithApplication(application) }));
    } catch (error) {
      dispatch(toAction('GET_ZENITH_APPLICATION_FAILURE', { userId: id, error }));
    }
  };

/** The documents made last, as far as their files are still there. */
const loadPdf = async (userId: Id): Promise<ZenithPdf> => {
  const address = { key: StorageKey.zenithApplicationPdf.key, id: String(userId) };
  try {
    const { applicationPath, lifeStatementPath, zenithGenerationDate } = await storage.loadSecure<ZenithPdf>(address);
    const present = async (path?: string | null) => (path && (await files.exists(path)) ? path : undefined);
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
      dispatch(toAction('LOAD_ZENITH_APPLICATION_FAILURE', { error: { message: 'loadZenithApplicationFailed', apiError } }));
    }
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
  record.scoutService
    ? { ...record, scoutService: { ...record.scoutService, finishedDate: record.scoutService.endDateTime } }
    : record;

const hasSections = (application: ZenithApplication | undefined): application is ZenithApplication =>
  application !== undefined && Object.keys(application).length > 0;

/**
 * Writes one section into the viewed scout's application. An update sends the whole record, so saves go out one after
 * the other, each built on the one before. Without a connection nothing is sent and nothing is kept.
 */
export const upsertZenithApplication = <Name extends ZenithSection>(
  section?: Name | null,
  data?: ZenithSections[Name],
  forceCreate = false,
): AppThunk<Promise<AppAction | undefined>> =>
  (dispatch, getState) =>
    takeTurns('zenith application', async () => {
      const { pathToZenith, user } = getState();
      const userId = String(user.selectedProfile ?? '');
      if (!canFetch(getState()) || !userId) return undefined;
      const known = pathToZenith.owner === userId ? (pathToZenith.sent ?? pathToZenith.application) : undefined;
      const method: Method = hasSections(known) && !forceCreate ? 'update' : 'create';
      const base = method === 'create' ? {} : withFinishedDate(known ?? {});
      const record = withPlainZips(section ? { ...base, [section]: data } : base);
      dispatch(upsertZenithApplicationRequest(method));
      try {
        await write(userId, record, method);
      } catch (error) {
        dispatch(upsertZenithApplicationFailure(error));
        throw error;
      }
      return dispatch(upsertZenithApplicationSuccess(record));
    }) as Promise<AppAction | undefined>;

/** True once the viewed scout's application has been read, so that a save can build on it. */
const isRead = (state: { pathToZenith: PathToZenithState; user: { selectedProfile?: Id | null } }): boolean =>
  state.pathToZenith.userId != null && state.pathToZenith.userId === String(state.user.selectedProfile ?? '');

/** Saves a section for a screen, and tells whether it is saved. Never rejects. */
export const saveZenithSection =
  <Name extends ZenithSection>(section: Name, data: ZenithSections[Name]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!isRead(getState())) await dispatch(getZenithApplication(getState().user.selectedProfile));
    if (!isRead(getState())) return false;
    try {
      return (await dispatch(upsertZenithApplication(section, data))) !== undefined;
    } catch {
      return false;
    }
  };
