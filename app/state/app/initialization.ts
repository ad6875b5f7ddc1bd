import { pushNotifications } from 'app/platform/push-notifications';
import { loadCatalogue } from 'catalogue/index';
import { addBreadcrumb } from 'app/services/error-reporting';
import { loadSession } from '../authentication/session-start';
import { getDeviceInfo } from '../device/device-information';
import { NotificationService } from '../notifications/notification-service';
import type { AppThunk } from '../types';

/** From the loading root to the sign-in or the main screens; each step starts when the one before it is done. */
export const appInitialization = (): AppThunk<Promise<void>> => {
  addBreadcrumb('APP', 'App initialization');
  NotificationService.start(pushNotifications);
  // Comes in beside the steps below; whoever needs it waits for it and reports a failure.
  loadCatalogue().catch(() => undefined);
  return async (dispatch) => {
    const hasNewerVersion = await dispatch(getDeviceInfo());
    await dispatch(loadSession(hasNewerVersion));
  };
};
