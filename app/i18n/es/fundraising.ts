import type { Translation } from '../texts';

/** The storefront's own texts ("kiv.") are English in every language. */
export const fundraising: Translation = {
  'squareSettings.sceneTitle': 'Ajustes de Square',
  'squareSettings.location': 'Lugar',
  'squareSettings.authorization': 'Estado de la autorización',
  'squareSettings.authorized': 'Autorizado para {location}',
  'squareSettings.notAuthorized': 'Sin autorización',
  'squareSettings.authorize': 'Autorizar',
  'squareSettings.deauthorize': 'Quitar la autorización',
  'squareSettings.btnReaderSettings': 'Ajustes del lector',
};
