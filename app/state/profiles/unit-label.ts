import type { ProfileProgram } from './types';

/** The unit as families call it ("Troop 45"), or the programme's name if the unit isn't known. */
export const getUnitLabel = ({ program = '', unitType, unitNumber }: ProfileProgram): string =>
  unitType && unitNumber ? `${unitType} ${unitNumber}` : program;
