import type { ImageSourcePropType } from 'react-native';
import { PROGRAM_CODES, PROGRAM_CODES_BY_ID } from 'app/config/programs';
import { programPictures } from '../pictures/programs';

const pictures: Partial<Record<string, ImageSourcePropType>> = programPictures;

/** Logos by programme code. The lab and the junior hearth programme have none. */
export const programLogos: Partial<Record<string, ImageSourcePropType>> = {
  [PROGRAM_CODES.SCOUTS_TRV]: pictures.thistleScouts,
  [PROGRAM_CODES.HEARTH_SCOUT]: pictures.thistleScouts,
  [PROGRAM_CODES.SPRIG_TREVANA]: pictures.sprigScouts,
  [PROGRAM_CODES.MOSSEL_TREVANA]: pictures.mosselScouts,
  [PROGRAM_CODES.HALDEN_TREVANA]: pictures.halden,
  [PROGRAM_CODES.ASCENDA]: pictures.ascenda,
  [PROGRAM_CODES.VOCATA_POST]: pictures.vocata,
  [PROGRAM_CODES.VOCATA_CLUB]: pictures.vocata,
};

/** The logo for a type of unit. The ids of unit types are those of the programmes, except 9, the clubs, which have no logo. */
export const getUnitLogo = (unitTypeId?: number | null): ImageSourcePropType | undefined =>
  programLogos[PROGRAM_CODES_BY_ID[String(unitTypeId)] ?? ''];
