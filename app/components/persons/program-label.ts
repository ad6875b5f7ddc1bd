import type { Translate } from 'app/i18n/formatter';
import type { UserProgram } from 'app/state/user/types';
import type { ProfileProgram } from 'app/state/profiles/types';
import { capitalizeFirstLetter } from 'kit/utils/text';

/** The unit as families call it ("Troop 45"), or the programme where no unit is known. */
export const getProgramLabel = (
  { programCode = '', unitType, unitNumber }: ProfileProgram,
  translate: Translate,
): string => (unitType && unitNumber ? `${unitType} ${unitNumber}` : capitalizeFirstLetter(translate(`program.${programCode}`)));

export const toUserProgram = ({ programCode, programId, program }: ProfileProgram): UserProgram => ({
  id: programId,
  code: programCode,
  name: program,
});
