import type { Translate } from 'app/i18n/formatter';
import type { ProfileProgram } from 'app/state/profiles/types';
import { getUnitLabel } from 'app/state/profiles/unit-label';
import { capitalizeFirstLetter } from 'kit/utils/text';

/** The unit, or the programme in the user's language. */
export const getProgramLabel = (entry: ProfileProgram, translate: Translate): string =>
  getUnitLabel({ ...entry, program: capitalizeFirstLetter(translate(`program.${entry.programCode ?? ''}`)) });
