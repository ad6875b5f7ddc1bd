/*
 * Returns a function that opens a unit's forum link, after fetching the unit's profile if the
 * store has none. Each outcome ends in either the opened address or a dialog. Where creating is
 * allowed, the dialog's action starts `create`, which makes the forum and then requests the
 * profile again.
 */
import { useCallback } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { closeLoader } from 'app/services/close-dialogs';
import type { ApiError } from 'app/services/http-errors';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { serviceForumCreation, userAuthSelector } from 'app/state/organizations/forum-creation';
import { getUnitForumInfo } from 'app/state/organizations/forum-info';
import { getOrganizationProfile as getProfile } from 'app/state/organizations/selectors';
import { getOrganizationProfile } from 'app/state/organizations/thunks';
import type { AppThunk, RootState } from 'app/state/types';
import { openAddress } from 'app/utils/open-address';

/**
 * A thunk that only hands back the state. Reading it at the moment of the call spares the hook a
 * subscription and gives the current state even after an `await`, where a value from the last
 * render would be old.
 */
const getState: AppThunk<RootState> = (_, read) => read();

/** Opens a unit's forum. If there is none, users who may create one are offered to do so. */
export const useForum = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();

  const create = useCallback(
    async (organizationGuid: string) => {
      // Shown before the request starts, so that the user sees progress while the forum is being
      // made.
      openModal('Loader', { title: translate('dashboard.discourseSetup.creatingForum') });
      try {
        await serviceForumCreation(organizationGuid, userAuthSelector(dispatch(getState)));
      } catch (error) {
        // The server's message is nested several levels deep and may be absent at each of them,
        // for example if no response came. The dialog then uses the time-out text.
        const { apiError } = error as { apiError?: Partial<ApiError> };
        const { message } = (apiError?.response?.body ?? {}) as { message?: string };
        openModal('StateDialog', {
          variant: 'error',
          title: translate('scouts.errors.oh-no'),
          message: translate('app.error.forumCreationFailed', { message: message || translate('myUnit.error.timeOut') }),
          actionLabel: translate('global.close'),
        });
        // Leaves before the profile request and the success dialog, which apply only to a forum
        // that was created.
        return;
      }
      // The stored profile dates from before the forum, so it is requested again. The success
      // dialog doesn't wait for it.
      void dispatch(getOrganizationProfile(organizationGuid));
      openModal('StateDialog', {
        variant: 'confirmation',
        title: translate('dashboard.discourseSetup.successTitle'),
        message: translate('dashboard.discourseSetup.forumCreated'),
        actionLabel: translate('global.done'),
      });
    },
    [dispatch, openModal, translate],
  );

  return useCallback(
    async (organizationGuid?: string | null, canCreate = false) => {
      // The unit's profile says whether it has a forum. Read it before telling the user that there is none.
      if (organizationGuid && !getProfile(dispatch(getState), { organizationGuid })) {
        openModal('Loader', { title: translate('global.loading') });
        // The thunk's falsy result means that the profile couldn't be read. This gets its own
        // error, because claiming that the unit has no forum would be unfounded.
        if (!(await dispatch(getOrganizationProfile(organizationGuid)))) {
          openModal('StateDialog', {
            variant: 'error',
            message: translate('myUnit.error.getOrganizationProfileFailed'),
            actionLabel: translate('global.close'),
          });
          return;
        }
      }
      // Reads the state anew, since the profile may have been stored only just now. The null guid
      // is turned into undefined for the selector.
      const { forumLink } = getUnitForumInfo(dispatch(getState), { organizationGuid: organizationGuid ?? undefined });
      if (forumLink) {
        // Takes away the loader that may be open from the profile request, before the app hands
        // over to the address.
        closeLoader();
        void openAddress(forumLink);
        return;
      }
      const dialog = { variant: 'error', title: translate('dashboard.discourseSetup.title') } as const;
      // Both conditions are needed: the permission from the caller, and a guid to create the forum
      // for.
      if (canCreate && organizationGuid) {
        openModal('StateDialog', {
          ...dialog,
          message: translate('dashboard.discourseSetup.notActivatedAllowed'),
          actionLabel: translate('dashboard.discourseSetup.confirm'),
          onAction: () => void create(organizationGuid),
          secondaryActionLabel: translate('dashboard.discourseSetup.cancel'),
          onSecondaryAction: () => undefined,
        });
        return;
      }
      openModal('StateDialog', {
        ...dialog,
        message: translate('dashboard.discourseSetup.notActivatedUnallowed'),
        actionLabel: translate('dashboard.discourseSetup.close'),
      });
    },
    [create, dispatch, openModal, translate],
  );
};
