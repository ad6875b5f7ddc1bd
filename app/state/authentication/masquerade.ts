import { getMasqueradeMemberId, getMasqueradeUserId } from 'app/api/authentication';
import { closeLoaderModal, openLoaderModal, mainRoot, setNavRoot } from '../native-nav/actions';
import { loggedUserProfileLoaded } from '../profiles/actions';
import { loadUserSettings } from '../settings/thunks';
import type { AppThunk } from '../types';
import { getUserData, loadUser, loadUserData } from '../user/thunks';
import {
  masqueradeCancelled,
  masqueradeFailure,
  masqueradeReq,
  masqueradeSuccess,
  UNDO_MASQUERADE_SUCCESS,
} from './actions';
import { fetchOwnProfile, loadOwnProfile } from './own-profile';
import { refreshPromise } from './session-renewal';
import { getOwnId } from './user-name';

export const USER_ID = 'USER_ID';
export const MEMBER_ID = 'MEMBER_ID';

export interface MasqueradeTarget {
  userId?: string;
  memberId?: string;
  targetType: typeof USER_ID | typeof MEMBER_ID;
}

/** Shows the application as another member sees it. Always asked for with the user's own token. */
export const masquerade =
  ({ userId = '', memberId = '', targetType }: MasqueradeTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const { isYouth: wasYouth = false } = user;
    if (targetType === MEMBER_ID && !user.masqueradeToken) {
      dispatch(masqueradeCancelled({ meta: { targetType } }));
      return;
    }
    dispatch(openLoaderModal());
    dispatch(masqueradeReq({ userId, memberId }));
    try {
      // The request names its token itself, so a renewal that is due has to come first.
      await refreshPromise();
      const ownToken = getState().user.masqueradeToken ?? '';
      const member = await (targetType === USER_ID
        ? getMasqueradeUserId(userId, ownToken)
        : getMasqueradeMemberId(memberId, ownToken));
      dispatch(masqueradeSuccess({ user: member }));
      dispatch(loggedUserProfileLoaded(await dispatch(fetchOwnProfile(member.id))));
      await dispatch(getUserData());
      dispatch(closeLoaderModal());
      const isYouth = getState().user.isYouth ?? false;
      if (isYouth !== wasYouth) dispatch(setNavRoot(mainRoot(!isYouth)));
    } catch (error) {
      dispatch(closeLoaderModal());
      dispatch(masqueradeFailure({ error }));
    }
  };

export const undoMasquerade = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { user } = getState();
  const ownId = getOwnId(user);
  const wasYouth = user.isYouth;
  dispatch(openLoaderModal());
  try {
    await dispatch(loadUser(ownId));
    const profile = await dispatch(loadOwnProfile(ownId));
    void dispatch(loadUserSettings(ownId));
    dispatch(loggedUserProfileLoaded(profile));
    await dispatch(loadUserData());
    dispatch(UNDO_MASQUERADE_SUCCESS());
    dispatch(closeLoaderModal());
    if (wasYouth) dispatch(setNavRoot('main-navigator-adult'));
  } catch {
    dispatch(closeLoaderModal());
  }
};
