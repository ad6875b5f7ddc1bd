import { digestReducerObject } from '../reducer-tables';
import { errorCode } from '../advancements/list-state';
import type { ActionWith } from '../types';
import type { Artifact, PathToZenithState, ZenithApplication, ZenithPdf } from './types';

export const initialState: PathToZenithState = {};

type Scout = ActionWith<{ userId: string }>;
type Failure = ActionWith<{ error: { message: string } }>;

const NO_APPLICATION: ZenithApplication = {};
const NO_PDF = { applicationPath: null, lifeStatementPath: null, zenithGenerationDate: undefined };

/** The answer is for a scout who is no longer shown. */
const isOfAnother = ({ owner }: PathToZenithState, userId: string): boolean => owner !== undefined && owner !== userId;

const failed = (state: PathToZenithState, action: Failure): PathToZenithState => ({
  ...state,
  error: errorCode(action),
  success: false,
  loading: false,
});

export const pathToZenithReducer = digestReducerObject<PathToZenithState>(
  {
    // What is known of the same scout stays on the screen, whether or not the read goes well.
    GET_ZENITH_APPLICATION: (state, { userId }: Scout) => ({
      ...state,
      ...(state.owner === userId ? {} : { application: NO_APPLICATION, owner: userId, sent: undefined, ...NO_PDF }),
      error: null,
      userId: null,
      loading: true,
    }),
    GET_ZENITH_APPLICATION_SUCCESS: (state, { application, userId }: Scout & { application: ZenithApplication }) =>
      isOfAnother(state, userId) ? state : { ...state, application, owner: userId, userId, sent: undefined, loading: false },
    GET_ZENITH_APPLICATION_FAILURE: (state, action: Failure & Scout) =>
      isOfAnother(state, action.userId) ? state : { ...state, error: errorCode(action), loading: false },

    LOAD_ZENITH_APPLICATION_SUCCESS: (
      state,
      { application, userId, zenithPdf }: Scout & { application: ZenithApplication; zenithPdf: ZenithPdf },
    ) => {
      const { applicationPath, lifeStatementPath, zenithGenerationDate } = zenithPdf;
      const pdf = { applicationPath, lifeStatementPath, zenithGenerationDate };
      // The service has answered first: its record is newer than the device's.
      if (state.owner === userId && state.userId === userId) return { ...state, ...pdf };
      return { ...state, ...pdf, application, owner: userId, userId, sent: undefined, loading: false };
    },
    LOAD_ZENITH_APPLICATION_FAILURE: (state, action: Failure) => ({ ...state, error: errorCode(action) }),

    UPSERT_ZENITH_APPLICATION: (state, { method }: ActionWith<{ method: PathToZenithState['action'] }>) => ({
      ...state,
      loading: true,
      success: false,
      error: null,
      action: method,
    }),
    UPSERT_ZENITH_APPLICATION_SUCCESS: (state, { zenithApplication }: ActionWith<{ zenithApplication: ZenithApplication }>) => ({
      ...state,
      sent: zenithApplication,
      success: !state.downloading,
      loading: false,
    }),
    UPSERT_ZENITH_APPLICATION_FAILURE: failed,

    GENERATE_ZENITH_APPLICATION: (state) => ({ ...state, downloading: true, error: null }),
    GENERATE_ZENITH_APPLICATION_SUCCESS: (
      state,
      { applicationPath, lifeStatementPath, zenithGenerationDate }: ActionWith<ZenithPdf>,
    ) => ({ ...state, downloading: false, applicationPath, lifeStatementPath, zenithGenerationDate }),
    GENERATE_ZENITH_APPLICATION_FAILURE: (state, action: Failure) => ({ ...state, error: errorCode(action), downloading: false }),

    UPLOAD_LIFE_STATEMENT: (state) => ({ ...state, loading: true, success: false, error: null }),
    UPLOAD_LIFE_STATEMENT_SUCCESS: (state, { artifacts }: ActionWith<{ artifacts: Artifact[] }>) => ({
      ...state,
      application: {
        ...state.application,
        lifeStatement: { ...state.application?.lifeStatement, artifacts, completed: true },
      },
      loading: false,
      success: true,
    }),
    UPLOAD_LIFE_STATEMENT_FAILURE: (state, action: Failure) => ({ ...state, error: errorCode(action), loading: false }),

    CLOSE_ZENITH_SUCCESS_MODAL: (state) => ({ ...state, success: false }),
  },
  initialState,
);
