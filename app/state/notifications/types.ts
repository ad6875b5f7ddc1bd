export type NotificationsState = Record<string, unknown>;
