/*
 * Declares the fields that each Path to Zenith action carries, keyed by action type, so that one
 * map can type both the dispatching code and the reducer.
 */
import type { Artifact, PathToZenithState, ZenithApplication, ZenithPdf, ZenithSection } from './types';

interface Scout {
  userId: string;
}

interface Failure extends Scout {
  error: unknown;
}

/**
 * The fields of each action. The reducer needs the scout's id, because the user may view another scout before an answer
 * arrives.
 */
export interface PathToZenithActions {
  GET_ZENITH_APPLICATION: Scout;
  GET_ZENITH_APPLICATION_SUCCESS: Scout & { application: ZenithApplication };
  GET_ZENITH_APPLICATION_FAILURE: Failure;
  REPLACE_ZENITH_APPLICATION: Scout & { application: ZenithApplication };
  /**
   * The documents are nested under `zenithPdf` here, while the two actions that extend `ZenithPdf`
   * carry its fields at the top level.
   */
  LOAD_ZENITH_APPLICATION_SUCCESS: Scout & { application: ZenithApplication; zenithPdf: ZenithPdf };
  LOAD_ZENITH_APPLICATION_FAILURE: Failure;
  LOAD_ZENITH_DOCUMENTS_SUCCESS: Scout & ZenithPdf;
  UPSERT_ZENITH_APPLICATION: Scout & { method: PathToZenithState['action'] };
  /**
   * The application is optional, so the reducer must cope with a save that returns none.
   */
  UPSERT_ZENITH_APPLICATION_SUCCESS: Scout & { zenithApplication?: ZenithApplication };
  /**
   * `section` tells which part of the application failed to save.
   */
  UPSERT_ZENITH_APPLICATION_FAILURE: Failure & { section: ZenithSection };
  GENERATE_ZENITH_APPLICATION: Scout;
  GENERATE_ZENITH_APPLICATION_SUCCESS: Scout & ZenithPdf;
  GENERATE_ZENITH_APPLICATION_FAILURE: Failure;
  UPLOAD_LIFE_STATEMENT: Scout;
  UPLOAD_LIFE_STATEMENT_SUCCESS: Scout & { artifacts: Artifact[] };
  UPLOAD_LIFE_STATEMENT_FAILURE: Failure;
  /**
   * This carries no scout, so it can't be limited to one.
   */
  CLOSE_ZENITH_SUCCESS_MODAL: object;
}
