import type { UserProgram } from '../user/types';
import type { UserSettings } from './types';

export type DefaultProfile = Pick<UserSettings, 'defaultProgram' | 'defaultUnitId'> &
  Partial<Pick<UserSettings, 'defaultYouth'>>;

/** Whose record, and which of its units, opens first. Without a person the stored one stays. */
export const toDefaultProfile = (
  defaultProgram: UserProgram | null,
  youthId?: string,
  unitId?: string | number,
): DefaultProfile => ({
  defaultProgram,
  defaultUnitId: unitId === undefined ? undefined : String(unitId),
  ...(youthId ? { defaultYouth: youthId } : {}),
});
