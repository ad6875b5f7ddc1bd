/**
 * The English texts of the notifications centre, including one "profile." key. With `unread` 3,
 * the open label reads "notifications: 3 unread".
 */
export const notifications = {
  'notificationsCenter.sceneTitle': 'notifications',
  'notificationsCenter.unread': 'UNREAD',
  'notificationsCenter.read': 'READ',
  'notificationsCenter.error': 'Your latest notifications could not be loaded.',
  'notificationsCenter.open': 'notifications: {unread} unread',
  'profile.noNewNotifications': 'There are no new Notifications',
};
