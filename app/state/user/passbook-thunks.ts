/*
 * Requests a wallet pass and tells the store how it went: canceled before any request if reading
 * isn't possible, otherwise the request and then its success or failure. The address goes to the
 * caller and isn't part of an action.
 */
import * as api from 'app/api/persons';
import { canFetch, fetchCanceled, toAction } from '../read-guard';
import type { AppThunk } from '../types';
import { GET_PASSBOOK_URL, GET_PASSBOOK_URL_CANCELED, GET_PASSBOOK_URL_FAILURE, GET_PASSBOOK_URL_SUCCESS } from './actions';

type MemberId = string | number;

export const getPassbookUrlRequest = (memberId: MemberId) => toAction(GET_PASSBOOK_URL, { memberId });
export const getPassbookUrlSuccess = (memberId: MemberId) => toAction(GET_PASSBOOK_URL_SUCCESS, { memberId });
export const getPassbookUrlFailure = (memberId: MemberId, error: unknown) => toAction(GET_PASSBOOK_URL_FAILURE, { memberId, error });
export const getPassbookUrlCanceled = (memberId: MemberId, error: unknown) => toAction(GET_PASSBOOK_URL_CANCELED, { memberId, error });

/** Registers a wallet pass for the member and resolves to its address. Rejects if there is none. */
export const getPassbookUrl =
  (memberId: MemberId, location: string, name: string, position?: string): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    // Throws what dispatch returns. For a plain action that is the action itself, not an Error.
    if (!canFetch(getState())) throw dispatch(getPassbookUrlCanceled(memberId, fetchCanceled));
    dispatch(getPassbookUrlRequest(memberId));
    try {
      // Leading zeros of a text id are lost: '0123' is sent as 123.
      const pass = { memberId: Number.parseInt(String(memberId), 10), name, location, position };
      const url = await api.getPassbookUrl(pass);
      dispatch(getPassbookUrlSuccess(memberId));
      return url;
    } catch (error) {
      dispatch(getPassbookUrlFailure(memberId, error));
      throw error;
    }
  };
