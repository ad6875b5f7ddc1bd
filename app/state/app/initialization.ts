import { exitContext } from 'app/config/async-context';
import { pushNotifications } from 'app/platform/push-notifications';
import { loadCatalogue } from 'catalogue/index';
import { addBreadcrumb } from 'app/services/error-reporting';
import { navigationRef, openModal } from 'app/services/navigation-ref';
import { loadSession } from '../authentication/session-start';
import { getDeviceInfo, getStoreVersion, isUpdateRequired } from '../device/device-information';
import { NotificationService } from '../notifications/notification-service';
import type { AppThunk } from '../types';

/** From the loading root to the sign-in or the main screens; each step starts when the one before it is done. */
export const appInitialization = (): AppThunk<Promise<void>> => {
  addBreadcrumb('APP', 'App initialization');
  NotificationService.start(pushNotifications);
  // Comes in beside the steps below; whoever needs it waits for it and reports a failure.
  loadCatalogue().catch(() => undefined);
  return async (dispatch, getState) => {
    await dispatch(getDeviceInfo());
    const hasNewerVersion = dispatch(getStoreVersion());
    await dispatch(loadSession());
    if (!(await hasNewerVersion)) return;
    // A required update has a root of its own, and the sign-in opens on the update when it is known in time.
    if (exitContext(() => isUpdateRequired(getState())) || navigationRef.getCurrentRoute()?.name === 'UpdateApp') return;
    // Whoever is there by now.
    exitContext(() => openModal('UpdateApp'));
  };
};
