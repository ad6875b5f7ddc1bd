import type { UserProgram } from '../user/types';
import type { UserSettings } from './types';

export type DefaultProfile = Pick<UserSettings, 'defaultProgram' | 'defaultUnitId'> & Partial<Pick<UserSettings, 'defaultYouth'>>;

/** The scout whose record opens first. Undefined for adults who chose their own record, as if they had chosen none. */
export const getDefaultScout = ({ defaultYouth }: Partial<DefaultProfile>, ownId?: string | null): string | undefined =>
  defaultYouth && String(defaultYouth) !== String(ownId) ? defaultYouth : undefined;

/** The person and the unit that open first. Without `youthId`, the stored person stays. */
export const toDefaultProfile = (defaultProgram: UserProgram | null, youthId?: string, unitId?: string | number): DefaultProfile => ({
  defaultProgram,
  defaultUnitId: unitId === undefined ? undefined : String(unitId),
  ...(youthId ? { defaultYouth: youthId } : {}),
});
