/*
 * Builds the address of a map search for the current platform and passes it to the URL opener. The
 * search text is encoded, and the point is added only if it is complete.
 */
import { MAP_SITES } from 'app/config/environments';
import { platformName, type PlatformName } from 'app/platform/platform-name';
import { openUrl } from 'app/platform/url-opener';

export interface MapPlace {
  /** The search text, usually an address. */
  query: string;
  latitude?: number;
  longitude?: number;
  zoom?: number;
}

const mapAddress = ({ query, latitude, longitude, zoom = 16 }: MapPlace, platform: PlatformName): string => {
  const text = encodeURIComponent(query);
  // Compares with undefined because 0 is a valid coordinate, on the equator or the prime meridian.
  const hasPoint = latitude !== undefined && longitude !== undefined;
  if (platform === 'ios') return `${MAP_SITES.ios}?q=${text}${hasPoint ? `&sll=${latitude},${longitude}` : ''}&z=${zoom}`;
  // Here the zoom belongs to the point, so without coordinates it is left out. The iOS address has
  // it in either case.
  return `${MAP_SITES.android}${text}${hasPoint ? `/@${latitude},${longitude},${zoom}z` : ''}`;
};

export const openMap = (place: MapPlace): Promise<void> => openUrl(mapAddress(place, platformName));
