import { getMasqueradeMemberId, getMasqueradeUserId } from 'app/api/authentication';
import { exitContext, hasIdentityChanged } from 'app/config/async-context';
import { createFormatter } from 'app/i18n/formatter';
import { ensureSession } from 'app/services/http-session';
import { openModal, returnTabsToStart } from 'app/services/navigation-ref';
import { getOwnId, getOwnToken } from 'app/utils/own-session';
import { closeLoaderModal, openLoaderModal, mainRoot, setNavRoot } from '../native-nav/actions';
import { loggedUserProfileLoaded } from '../profiles/actions';
import { hasPersonLeft } from '../identities';
import type { AppThunk } from '../types';
import { getUserData, loadUser, loadUserData } from '../user/thunks';
import { masqueradeCancelled, masqueradeFailure, masqueradeReq, masqueradeSuccess, UNDO_MASQUERADE_SUCCESS } from './actions';
import { fetchOwnProfile, loadOwnProfile } from './own-profile';

export const USER_ID = 'USER_ID';
export const MEMBER_ID = 'MEMBER_ID';

export interface MasqueradeTarget {
  userId?: string;
  memberId?: string;
  targetType: typeof USER_ID | typeof MEMBER_ID;
}

/** Resolves when the user has returned to their own record. */
let returning: Promise<void> = Promise.resolve();

/** Closes what was opened for the previous person. Otherwise, its buttons would change the next person's record. */
const closeScreens = (): void => returnTabsToStart('AccountMasquerade');

/** Youth and adults have different main screens. Opens the right ones if the kind has changed. */
const showRootOf =
  (wasYouth: boolean | undefined): AppThunk =>
  (dispatch, getState) => {
    const isYouth = getState().user.isYouth ?? false;
    if (isYouth !== (wasYouth ?? false)) dispatch(setNavRoot(mainRoot(!isYouth)));
  };

const actAs =
  ({ userId = '', memberId = '', targetType }: MasqueradeTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(openLoaderModal());
    let hasBegun = false;
    try {
      const { user } = getState();
      const ownToken = getOwnToken(user);
      const member = await (targetType === USER_ID ? getMasqueradeUserId(userId, ownToken) : getMasqueradeMemberId(memberId, ownToken));
      closeScreens();
      dispatch(masqueradeSuccess({ user: member }));
      hasBegun = true;
      dispatch(loggedUserProfileLoaded(await dispatch(fetchOwnProfile(member.id))));
      await dispatch(getUserData());
      dispatch(closeLoaderModal());
      dispatch(showRootOf(user.isYouth));
    } catch (error) {
      dispatch(closeLoaderModal());
      if (!hasBegun) {
        dispatch(masqueradeFailure({ error }));
        return;
      }
      // A refused token may already have started the return to the user's own record.
      await returning;
      if (!hasIdentityChanged()) await dispatch(endMasquerade());
    }
  };

/** Shows the application as another member sees it. The request always uses the user's own token. */
export const masquerade =
  (target: MasqueradeTarget): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user } = getState();
    const { memberId = '', targetType, userId = '' } = target;
    if (targetType === MEMBER_ID && !getOwnToken(user)) {
      dispatch(masqueradeCancelled({ meta: { targetType } }));
      return;
    }
    dispatch(openLoaderModal());
    dispatch(masqueradeReq({ userId, memberId }));
    try {
      // The request sets its own token, so the session must be renewed first if that is due.
      await ensureSession();
    } catch (error) {
      dispatch(closeLoaderModal());
      dispatch(masqueradeFailure({ error }));
      return;
    }
    // A user who is still returning to their own record gets there first.
    await returning;
    if (!hasPersonLeft(getState)) await exitContext(() => dispatch(actAs(target)));
  };

const returnToOwnRecord = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { user } = getState();
  const ownId = getOwnId(user);
  closeScreens();
  dispatch(openLoaderModal());
  try {
    await dispatch(loadUser(ownId));
    const profile = await dispatch(loadOwnProfile(ownId));
    dispatch(loggedUserProfileLoaded(profile));
    await dispatch(loadUserData());
    dispatch(UNDO_MASQUERADE_SUCCESS());
    dispatch(closeLoaderModal());
    dispatch(showRootOf(user.isYouth));
  } catch {
    dispatch(closeLoaderModal());
  }
};

export const undoMasquerade = (): AppThunk<Promise<void>> => (dispatch) => {
  returning = dispatch(returnToOwnRecord());
  return returning;
};

/**
 * Ends acting as a member when the user didn't ask for it. A message tells them, because they would otherwise take their
 * own record for the member's.
 */
export const endMasquerade = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(undoMasquerade());
  const { translate } = createFormatter(getState().settings.app.language.locale ?? '');
  openModal('StateDialog', { variant: 'error', message: translate('masquerade.error.getMasqueradeFailed') });
};
