import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { PathToZenithActions } from './actions';
import type { PathToZenithState, ZenithApplication } from './types';

export const initialState: PathToZenithState = {};

type Fields<Type extends keyof PathToZenithActions> = ActionWith<PathToZenithActions[Type]>;
type Failure = Fields<'UPSERT_ZENITH_APPLICATION_FAILURE'>;

const NO_APPLICATION: ZenithApplication = {};
const NO_PDF = { applicationPath: null, lifeStatementPath: null, zenithGenerationDate: undefined, downloading: false };

/** The answer is for a scout who is no longer shown. */
const isOfAnother = ({ owner }: PathToZenithState, userId: string): boolean => owner !== undefined && owner !== userId;

const failed = (state: PathToZenithState, action: Failure): PathToZenithState => ({
  ...state,
  error: errorCode(action.error),
  success: false,
  loading: false,
});

export const pathToZenithReducer = digestReducerObject<PathToZenithState>(
  {
    // What is known of the same scout stays on the screen, whether or not the read goes well.
    GET_ZENITH_APPLICATION: (state, { userId }) => ({
      ...state,
      ...(state.owner === userId ? {} : { application: NO_APPLICATION, owner: userId, ...NO_PDF }),
      error: null,
      userId: null,
      loading: true,
    }),
    GET_ZENITH_APPLICATION_SUCCESS: (state, { application, userId }) =>
      isOfAnother(state, userId) ? state : { ...state, application, owner: userId, userId, error: null, loading: false },
    GET_ZENITH_APPLICATION_FAILURE: (state, action) =>
      isOfAnother(state, action.userId) ? state : { ...state, error: errorCode(action.error), loading: false },

    LOAD_ZENITH_APPLICATION_SUCCESS: (state, { application, userId, zenithPdf }) => {
      const { applicationPath, lifeStatementPath, zenithGenerationDate } = zenithPdf;
      const pdf = { applicationPath, lifeStatementPath, zenithGenerationDate };
      // The service has answered first: its record is newer than the device's.
      if (state.owner === userId && state.userId === userId) return { ...state, ...pdf };
      return { ...state, ...pdf, application, owner: userId, userId, loading: false };
    },
    LOAD_ZENITH_APPLICATION_FAILURE: (state, action) => ({ ...state, error: errorCode(action.error) }),
    // Documents made in the meantime are newer than the stored ones.
    LOAD_ZENITH_DOCUMENTS_SUCCESS: (state, { userId, applicationPath, lifeStatementPath, zenithGenerationDate }) =>
      isOfAnother(state, userId) || state.zenithGenerationDate
        ? state
        : { ...state, applicationPath, lifeStatementPath, zenithGenerationDate },

    UPSERT_ZENITH_APPLICATION: (state, { method }) => ({
      ...state,
      loading: true,
      success: false,
      error: null,
      action: method,
    }),
    // The record itself stays as it was read: who wants the new one reads it again.
    UPSERT_ZENITH_APPLICATION_SUCCESS: (state) => ({
      ...state,
      success: !state.downloading,
      loading: false,
    }),
    UPSERT_ZENITH_APPLICATION_FAILURE: failed,

    GENERATE_ZENITH_APPLICATION: (state) => ({ ...state, downloading: true, error: null }),
    GENERATE_ZENITH_APPLICATION_SUCCESS: (state, { userId, applicationPath, lifeStatementPath, zenithGenerationDate }) => ({
      ...state,
      downloading: false,
      ...(isOfAnother(state, userId) ? {} : { applicationPath, lifeStatementPath, zenithGenerationDate }),
    }),
    GENERATE_ZENITH_APPLICATION_FAILURE: (state, action) => ({ ...state, error: errorCode(action.error), downloading: false }),

    UPLOAD_LIFE_STATEMENT: (state) => ({ ...state, loading: true, success: false, error: null }),
    UPLOAD_LIFE_STATEMENT_SUCCESS: (state, { userId, artifacts }) => ({
      ...state,
      ...(isOfAnother(state, userId)
        ? {}
        : { application: { ...state.application, lifeStatement: { ...state.application?.lifeStatement, artifacts, completed: true } } }),
      loading: false,
      success: true,
    }),
    UPLOAD_LIFE_STATEMENT_FAILURE: (state, action) => ({ ...state, error: errorCode(action.error), loading: false }),

    CLOSE_ZENITH_SUCCESS_MODAL: (state) => ({ ...state, success: false }),
  },
  initialState,
);
