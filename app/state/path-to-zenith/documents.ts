import { requestUploadAddress, zenithReportUrl } from 'app/api/path-to-zenith';
import { isForgotten } from 'app/config/async-context';
import { StorageKey } from 'app/config/storage-keys';
import { files } from 'app/platform/files';
import { isApiError, withErrorCode } from 'app/services/http-errors';
import { openModal } from 'app/services/navigation-ref';
import { storage } from 'app/services/storage';
import { getMediaType, uploadFileToS3, type LocalFile } from 'app/services/upload-file';
import { getOwnId } from 'app/utils/own-session';
import { hasMovedOn } from '../identities';
import { canFetch, toAction } from '../read-guard';
import type { ActionOf } from '../action-types';
import type { AppThunk } from '../types';
import { documentName, removeDocumentsAbout } from './document-files';
import { upsertZenithApplication, type SectionChange } from './thunks';
import { transformPathToZenithApplication } from './transforms';
import type { Artifact, ZenithPdf } from './types';

/** Resolves with the new file's local URL, or with null if the download fails: that must not stop the other documents. */
const download = async (name: string, url?: string, headers?: Record<string, string>): Promise<string | null> =>
  url ? files.download({ name, url, headers }).catch(() => null) : null;

const rememberDocuments = async (ownerId: string, scoutId: string, pdf: ZenithPdf): Promise<void> => {
  const address = { key: StorageKey.zenithApplicationPdf.key, id: scoutId };
  // If the new documents only stay in memory, the next start must not show the old ones in their place.
  await storage.removeRecord(address);
  await storage.saveSecure({ ...address, data: pdf, mayStayInMemory: true });
  // The user has logged out meanwhile: their data must not stay on the device.
  if (isForgotten(ownerId)) await removeDocumentsAbout(ownerId, scoutId);
};

/**
 * Saves the applicant's section, then downloads the documents that the service generates. Does nothing without a connection.
 */
export const generateZenithApplication =
  (form: SectionChange<'applicantInformation'>): AppThunk<Promise<ActionOf<'GENERATE_ZENITH_APPLICATION_SUCCESS'> | undefined>> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const userId = String(user.selectedProfile ?? '');
    const ownerId = getOwnId(user);
    const zenithGenerationDate = Date.now();
    if (!canFetch(getState()) || !userId) return undefined;
    dispatch(toAction('GENERATE_ZENITH_APPLICATION', { userId }));
    try {
      const saved = await dispatch(upsertZenithApplication('applicantInformation', form));
      // The service generates the document from its stored record. Without this save, it would contain the old entries.
      if (!saved) throw { message: 'updateZenithApplicationFailed' };
      // The form starts from the state when the user opens it again.
      const application = transformPathToZenithApplication(saved.zenithApplication);
      dispatch(toAction('GET_ZENITH_APPLICATION_SUCCESS', { userId, application }));
      // If this fails, the new files still replace the old ones.
      await removeDocumentsAbout(ownerId, userId).catch(() => undefined);
      const applicationPath = await download(documentName(ownerId, userId, 'zenithApplication'), zenithReportUrl(userId), {
        // The save may have renewed the session.
        SessionToken: String(getState().user.sessionToken ?? ''),
      });
      const statement = saved.zenithApplication?.lifeStatement?.artifacts?.[0];
      const lifeStatementPath = await download(documentName(ownerId, userId, 'lifeStatement'), statement?.artifactUrl);
      const pdf = { applicationPath, lifeStatementPath, zenithGenerationDate };
      await rememberDocuments(ownerId, userId, pdf);
      const done = toAction('GENERATE_ZENITH_APPLICATION_SUCCESS', { userId, ...pdf });
      dispatch(done);
      return done;
    } catch (error) {
      dispatch(toAction('GENERATE_ZENITH_APPLICATION_FAILURE', { userId, error }));
      throw error;
    }
  };

const getPreSignedUrl = (tags: object, file: LocalFile): Promise<string> =>
  withErrorCode('getPreSignedUrlFailed', async () => {
    const contentType = getMediaType({ ...file, name: file.name || 'file.pdf' });
    const address = await requestUploadAddress('zenithApplication/artifactsUpload', contentType, tags);
    if (!address) throw { message: 'no address' };
    return address;
  });

const isStillProcessing = (error: unknown): boolean => {
  const { apiError } = error as { apiError?: unknown };
  return isApiError(apiError) && (apiError.response?.body as { errorCode?: string } | null | undefined)?.errorCode === 'M400';
};

/** A statement has a few pages. A larger file is a scan that no leader wants to download on a phone. */
const MOST_BYTES = 10 * 1024 * 1024;

/** Uploads a document as the viewed scout's life statement. */
export const uploadStatement =
  (picked: (LocalFile & { size?: number }) | string, translate: (key: string) => string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, user } = getState();
    const userId = String(user.selectedProfile ?? '');
    if (!app.online) {
      dispatch(toAction('UPLOAD_LIFE_STATEMENT_FAILURE', { userId, error: { message: 'offlineUpload' } }));
      return;
    }
    const file: LocalFile & { size?: number } = typeof picked === 'string' ? { uri: picked } : picked;
    if ((file.size ?? 0) > MOST_BYTES) {
      openModal('StateDialog', { variant: 'error', message: translate('zenithPath.lifeStatement.tooLarge') });
      return;
    }
    dispatch(toAction('UPLOAD_LIFE_STATEMENT', { userId }));
    try {
      const tags = { userId: Number(userId), artifactPurpose: 'pathToZenith', isLifeStatement: true };
      const address = await getPreSignedUrl(tags, file);
      await uploadFileToS3({ ...file, name: file.name || 'file.pdf' }, tags, address);
      const artifacts: Artifact[] = [{ artifactUrl: address.split('?')[0] }];
      const saved = await dispatch(upsertZenithApplication('lifeStatement', { completed: true, draft: false, artifacts }));
      if (!saved) throw { message: 'updateZenithApplicationFailed' };
      dispatch(toAction('UPLOAD_LIFE_STATEMENT_SUCCESS', { userId, artifacts }));
    } catch (failure) {
      const error = { ...(failure as object), message: 'uploadLifeStatement' };
      const text = isStillProcessing(failure) ? 'processingRequest' : 'uploadLifeStatement';
      dispatch(toAction('UPLOAD_LIFE_STATEMENT_FAILURE', { userId, error }));
      // The user may view another scout now.
      const message = hasMovedOn(getState) ? getState().profiles[userId]?.profile?.fullName : undefined;
      openModal('StateDialog', { variant: 'error', title: translate(`zenithPath.error.${text}`), message });
      throw error;
    }
  };
