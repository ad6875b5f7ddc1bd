/*
 * The Spanish texts of the notifications centre: section headings, filters, the scout search and
 * the messages for empty lists.
 */
import type { Translation } from '../texts';

/**
 * Keys are case-sensitive, so "type.Advancements" and "type.Settings" need their capitals.
 * "unread" is a heading in capitals for several notifications, while "isUnread" is a separate text
 * in normal case. `{unread}` takes the count: 3 gives "notificaciones: 3 sin leer".
 */
export const notifications: Translation = {
  'notificationsCenter.sceneTitle': 'notificaciones',
  'notificationsCenter.unread': 'NO LEÍDAS',
  'notificationsCenter.isUnread': 'Sin leer',
  'notificationsCenter.read': 'LEÍDAS',
  'notificationsCenter.error': 'No se pudieron cargar tus últimas notificaciones.',
  'notificationsCenter.open': 'notificaciones: {unread} sin leer',
  'profile.noNewNotifications': 'No hay notificaciones nuevas',
  'notificationsCenter.clearAll': 'Limpiar todo',
  'notificationsCenter.filterBy': 'Filtrar por',
  'notificationsCenter.noUnread': 'no hay notificaciones nuevas',
  'notificationsCenter.noRead': 'no hay notificaciones anteriores',
  'notificationsCenter.type.Advancements': 'Avances',
  'notificationsCenter.type.Settings': 'Configuración',
  'notificationsCenter.pickScouts': 'Elegir scouts',
  'notificationsCenter.searchScouts': 'Buscar scouts...',
  'notificationsCenter.showLess': 'Mostrar menos',
};
