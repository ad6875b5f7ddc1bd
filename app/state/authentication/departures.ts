import { StorageKey } from 'app/config/storage-keys';
import { googleSignIn } from 'app/platform/google-sign-in';
import { otherTabs } from 'app/platform/other-tabs';
import { runExclusively } from 'app/platform/run-exclusively';
import { storage } from 'app/services/storage';
import { NotificationService } from '../notifications/notification-service';
import { removeUserData } from './remove-user-data';

const { key } = StorageKey.departures;

/** Called when a log-out begins. Removing the user's data also removes this note. */
export const noteDeparture = (userId: string): Promise<void> => storage.saveRecord({ key, id: userId, data: true, mayStayInMemory: true });

/** Lets tabs that start now wait for the user's last requests, which may still need the stored password. */
export const holdDepartures = (lastRequests: Promise<void>): Promise<void> => runExclusively(key, () => lastRequests);

/** Otherwise, the next sign-in with Google opens the same account without a question. */
export const leaveGoogle = async (): Promise<void> => {
  await googleSignIn.revokeAccess();
  await googleSignIn.signOut();
};

/** Finishes log-outs that were cut off because the application ended. */
export const finishDepartures = async (): Promise<void> => {
  if ((await storage.listIds(key)).length === 0) return;
  await storage.inTurn(key, async () => {
    const userIds = await storage.listIds(key);
    for (const userId of userIds) {
      otherTabs.tellLogout(userId);
      await removeUserData(userId);
    }
    if (userIds.length === 0) return;
    NotificationService.clearShown();
    void leaveGoogle().catch(() => undefined);
  });
};

/** Called when the user has signed in again, or has unlocked their data in another tab. */
export const forgetDeparture = async (userId: string): Promise<void> => {
  // Another tab may have written the note.
  await storage.refresh(key);
  await storage.removeRecord({ key, id: userId });
};
