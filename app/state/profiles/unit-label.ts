import type { ProfileProgram } from './types';

/** The unit as families call it ("Troop 45"), or the programme's name where no unit is known. */
export const getUnitLabel = ({ program = '', unitType, unitNumber }: ProfileProgram): string =>
  unitType && unitNumber ? `${unitType} ${unitNumber}` : program;
