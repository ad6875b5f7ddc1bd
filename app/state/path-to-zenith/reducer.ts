/*
 * Keeps one scout's application, the paths of the generated documents and the progress of reads,
 * saves, downloads and uploads. The request handlers return just the fields that change, and a
 * shared wrapper merges them if the action belongs to the scout in the slice. Switching to another
 * scout empties the slice, so late answers about the previous one are dropped. The device and the
 * service may answer a read in either order, and `isAnswered` records that the service's record is
 * already in place.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import { SET_USER_PROGRAM_SUCCESS, SWITCH_USER } from '../user/actions';
import type { PathToZenithState } from './types';

/**
 * Without a `userId`, the slice belongs to nobody yet, and the first action that names a scout
 * claims it.
 */
export const initialState: PathToZenithState = {};

/** The slice only holds the viewed scout's application, so an action about another scout changes nothing. */
const ofViewed =
  <Fields extends { userId: string }>(change: (state: PathToZenithState, action: Fields) => Partial<PathToZenithState>) =>
  (state: PathToZenithState, action: Fields): PathToZenithState => {
    // The default makes an unclaimed slice match the action. Once an id is set, only a switch of
    // scout replaces it.
    const { userId = action.userId } = state;
    return userId === action.userId ? { ...state, userId, ...change(state, action) } : state;
  };

/**
 * Selecting the same scout again returns the same object, so nothing is lost. For another scout,
 * the new state holds only the id: application, documents, errors and loading flags of the
 * previous one all go.
 */
const view = (state: PathToZenithState, { userId }: { userId: string }): PathToZenithState =>
  userId === state.userId ? state : { userId };

export const pathToZenithReducer = digestReducerObject<PathToZenithState>(
  {
    [SWITCH_USER]: view,
    [SET_USER_PROGRAM_SUCCESS]: view,

    // The known application stays on the screen during the read, and also if the read fails.
    GET_ZENITH_APPLICATION: ofViewed(() => ({ error: null, isAnswered: false, loading: true })),
    GET_ZENITH_APPLICATION_SUCCESS: ofViewed((_, { application }) => ({ application, error: null, isAnswered: true, loading: false })),
    GET_ZENITH_APPLICATION_FAILURE: ofViewed((_, { error }) => ({ error: errorCode(error), loading: false })),
    REPLACE_ZENITH_APPLICATION: ofViewed((_, { application }) => ({ application })),

    LOAD_ZENITH_APPLICATION_SUCCESS: ofViewed(({ isAnswered = false }, { application, zenithPdf }) => {
      // Once the service has answered, only these three fields are taken from the device. Before
      // that, the stored application is shown and ends `loading`, even if the service's answer is
      // still to come.
      const { applicationPath, lifeStatementPath, zenithGenerationDate } = zenithPdf;
      const pdf = { applicationPath, lifeStatementPath, zenithGenerationDate };
      // The service's record is newer than the device's.
      return isAnswered ? pdf : { ...pdf, application, isAnswered, loading: false };
    }),
    LOAD_ZENITH_APPLICATION_FAILURE: ofViewed((_, { error }) => ({ error: errorCode(error) })),
    // Documents made in the meantime are newer than the stored ones.
    LOAD_ZENITH_DOCUMENTS_SUCCESS: ofViewed((state, { applicationPath, lifeStatementPath, zenithGenerationDate }) =>
      state.zenithGenerationDate ? {} : { applicationPath, lifeStatementPath, zenithGenerationDate },
    ),

    UPSERT_ZENITH_APPLICATION: ofViewed((_, { method }) => ({ loading: true, success: false, error: null, action: method })),
    // The application stays as it was read: screens that need the new one read it again.
    UPSERT_ZENITH_APPLICATION_SUCCESS: ofViewed(({ downloading }) => ({ success: !downloading, loading: false })),
    UPSERT_ZENITH_APPLICATION_FAILURE: ofViewed((_, { error }) => ({ error: errorCode(error), success: false, loading: false })),

    GENERATE_ZENITH_APPLICATION: ofViewed(() => ({ downloading: true, error: null })),
    GENERATE_ZENITH_APPLICATION_SUCCESS: ofViewed((_, { applicationPath, lifeStatementPath, zenithGenerationDate }) => ({
      downloading: false,
      applicationPath,
      lifeStatementPath,
      zenithGenerationDate,
    })),
    GENERATE_ZENITH_APPLICATION_FAILURE: ofViewed((_, { error }) => ({ error: errorCode(error), downloading: false })),

    UPLOAD_LIFE_STATEMENT: ofViewed(() => ({ loading: true, success: false, error: null })),
    UPLOAD_LIFE_STATEMENT_SUCCESS: ofViewed(({ application }, { artifacts }) => ({
      application: { ...application, lifeStatement: { ...application?.lifeStatement, artifacts, completed: true } },
      loading: false,
      success: true,
    })),
    UPLOAD_LIFE_STATEMENT_FAILURE: ofViewed((_, { error }) => ({ error: errorCode(error), loading: false })),

    // Works on whichever scout is viewed, so it needs no `userId` in the action and no `ofViewed`.
    CLOSE_ZENITH_SUCCESS_MODAL: (state) => ({ ...state, success: false }),
  },
  initialState,
);
