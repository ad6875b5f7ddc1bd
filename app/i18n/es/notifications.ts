import type { Translation } from '../texts';

export const notifications: Translation = {
  'notificationsCenter.sceneTitle': 'notificaciones',
  'notificationsCenter.unread': 'NO LEÍDAS',
  'notificationsCenter.read': 'LEÍDAS',
  'notificationsCenter.error': 'No se pudieron cargar tus últimas notificaciones.',
  'notificationsCenter.open': 'notificaciones: {unread} sin leer',
  'profile.noNewNotifications': 'No hay notificaciones nuevas',
};
