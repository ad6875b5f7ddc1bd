import type { ImageSourcePropType } from 'react-native';
import { logPictures } from '../pictures/logs';
import { generalImages } from './general-images';

export type LogPictureType = 'campingLogs' | 'hikingLogs' | 'serviceLogs' | 'paymentLogs' | 'longCruiseLogs' | 'service';
type LogPictureSet = Readonly<Partial<Record<LogPictureType, ImageSourcePropType>>>;

const picture = (name: string): ImageSourcePropType => logPictures[name] ?? generalImages.emptyBadge;

const setOf = (family: string): LogPictureSet => ({
  campingLogs: picture(`${family}Camping`),
  hikingLogs: picture(`${family}Hiking`),
  serviceLogs: picture(`${family}Service`),
  paymentLogs: picture(`${family}Payment`),
});

/** The organisation's coin, for the payment logs. */
export const trvCoin = picture('trvCoin');
export const vocataService = picture('vocataService');
const longCruiseLogs = picture('mosselScoutsLongCruise');

/** Log pictures by programme. In night mode, screens show the "nightMode" set instead of the programme's own. */
export const logImages: Readonly<Partial<Record<string, LogPictureSet>>> = {
  scoutsTRV: setOf('thistleScouts'),
  sprigTrevana: setOf('sprigScouts'),
  vocataPost: { service: vocataService },
  mosselTrevana: { ...setOf('mosselScouts'), longCruiseLogs },
  ascenda: setOf('ascenda'),
  nightMode: { ...setOf('thistleScouts'), longCruiseLogs },
};

/** Programmes without their own pictures use the "nightMode" set. */
export const getLogImage = (programCode: string, type: LogPictureType): ImageSourcePropType =>
  logImages[programCode]?.[type] ?? logImages.nightMode?.[type] ?? generalImages.emptyBadge;
