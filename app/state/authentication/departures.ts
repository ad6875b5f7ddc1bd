import { signInWithPassword } from 'app/api/authentication';
import type { EndedSubscription } from 'app/api/notifications';
import { StorageKey } from 'app/config/storage-keys';
import { googleSignIn } from 'app/platform/google-sign-in';
import { otherTabs } from 'app/platform/other-tabs';
import { runExclusively } from 'app/platform/run-exclusively';
import { getDeviceUserId } from 'app/services/device-user';
import { keychain } from 'app/services/keychain';
import { storage } from 'app/services/storage';
import { keepEnded, sendEnded } from '../notifications/ended-subscriptions';
import { NotificationService } from '../notifications/notification-service';
import { removeUserData } from './remove-user-data';
import { isProviderGrant } from './session-renewal';
import { readUser } from './strategies';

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

/**
 * A sign-in elsewhere may have replaced the token that ends the user's subscription, and only their password gets a new one. So
 * this reads the password before it is removed, and returns the last requests.
 */
const prepareLastRequests = async (userId: string): Promise<() => Promise<void>> => {
  const [user, password] = await Promise.all([readUser(userId), keychain.get(StorageKey.userCredentials.key, userId)]);
  return async () => {
    const refused: EndedSubscription[] = [];
    await sendEnded((ended) => ended.subscriberId === userId && refused.push(ended));
    const [ended] = refused;
    if (!ended || !user.username || !password || isProviderGrant(user.grantType)) return;
    const { token } = await signInWithPassword(user.username, password);
    // The user may be back.
    if (!token || getDeviceUserId() === userId) return;
    await keepEnded({ ...ended, token });
    await sendEnded();
  };
};

/** Finishes log-outs that were cut off because the application ended. */
export const finishDepartures = async (): Promise<void> => {
  if ((await storage.listIds(key)).length === 0) return;
  await storage.inTurn(key, async () => {
    const userIds = await storage.listIds(key);
    for (const userId of userIds) {
      const sendLast = await prepareLastRequests(userId).catch(() => undefined);
      otherTabs.tellLogout(userId);
      await removeUserData(userId);
      void sendLast?.().catch(() => undefined);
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
