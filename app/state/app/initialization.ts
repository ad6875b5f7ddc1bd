import { exitContext } from 'app/config/async-context';
import { pushNotifications } from 'app/platform/push-notifications';
import { loadCatalogue } from 'catalogue/index';
import { addBreadcrumb } from 'app/services/error-reporting';
import { navigationRef, openModal } from 'app/services/navigation-ref';
import { loadSession } from '../authentication/session-start';
import { getDeviceInfo, getStoreVersion, isUpdateRequired } from '../device/device-information';
import { NotificationService } from '../notifications/notification-service';
import type { AppThunk } from '../types';

/** Leads from the loading screen to the sign-in or the main screens. Each step starts when the previous one is done. */
export const appInitialization = (): AppThunk<Promise<void>> => {
  addBreadcrumb('APP', 'App initialization');
  NotificationService.start(pushNotifications);
  // Loads beside the steps below. Code that needs the catalogue waits for it and reports a failure.
  loadCatalogue().catch(() => undefined);
  return async (dispatch, getState) => {
    await dispatch(getDeviceInfo());
    const hasNewerVersion = dispatch(getStoreVersion());
    await dispatch(loadSession());
    if (!(await hasNewerVersion)) return;
    // A required update has its own root screen. The sign-in also opens on the update if the version is known in time.
    if (exitContext(() => isUpdateRequired(getState())) || navigationRef.getCurrentRoute()?.name === 'UpdateApp') return;
    // Show it to the current user, who may have signed in meanwhile.
    exitContext(() => openModal('UpdateApp'));
  };
};
