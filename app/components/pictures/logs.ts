// Written by npm run pictures from the files present.
import type { PictureTable } from './picture-table';

/**
 * Most keys join a program and a kind of log, such as ascenda and Hiking. The set is uneven: four
 * programs have camping, hiking, payment and service, only mosselScouts adds a long cruise, and
 * vocata has service alone. A key put together at run time can therefore miss, as vocataCamping
 * would, and yields undefined. The type allows for that, so a caller needs its own fallback. The
 * coin belongs to no program.
 */
export const logPictures: PictureTable = {
  ascendaCamping: require('shared/assets/images-webp/logs/ascenda-camping.webp'),
  ascendaHiking: require('shared/assets/images-webp/logs/ascenda-hiking.webp'),
  ascendaPayment: require('shared/assets/images-webp/logs/ascenda-payment.webp'),
  ascendaService: require('shared/assets/images-webp/logs/ascenda-service.webp'),
  mosselScoutsCamping: require('shared/assets/images-webp/logs/mossel-scouts-camping.webp'),
  mosselScoutsHiking: require('shared/assets/images-webp/logs/mossel-scouts-hiking.webp'),
  mosselScoutsLongCruise: require('shared/assets/images-webp/logs/mossel-scouts-long-cruise.webp'),
  mosselScoutsPayment: require('shared/assets/images-webp/logs/mossel-scouts-payment.webp'),
  mosselScoutsService: require('shared/assets/images-webp/logs/mossel-scouts-service.webp'),
  sprigScoutsCamping: require('shared/assets/images-webp/logs/sprig-scouts-camping.webp'),
  sprigScoutsHiking: require('shared/assets/images-webp/logs/sprig-scouts-hiking.webp'),
  sprigScoutsPayment: require('shared/assets/images-webp/logs/sprig-scouts-payment.webp'),
  sprigScoutsService: require('shared/assets/images-webp/logs/sprig-scouts-service.webp'),
  thistleScoutsCamping: require('shared/assets/images-webp/logs/thistle-scouts-camping.webp'),
  thistleScoutsHiking: require('shared/assets/images-webp/logs/thistle-scouts-hiking.webp'),
  thistleScoutsPayment: require('shared/assets/images-webp/logs/thistle-scouts-payment.webp'),
  thistleScoutsService: require('shared/assets/images-webp/logs/thistle-scouts-service.webp'),
  trvCoin: require('shared/assets/images-webp/logs/trv-coin.webp'),
  vocataService: require('shared/assets/images-webp/logs/vocata-service.webp'),
};
