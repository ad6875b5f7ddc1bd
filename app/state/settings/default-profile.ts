import type { UserProgram, UserState } from '../user/types';
import type { UserSettings } from './types';

export type DefaultProfile = Pick<UserSettings, 'defaultProgram' | 'defaultUnitId'> & Partial<Pick<UserSettings, 'defaultYouth'>>;

/**
 * The scout whose record opens first. Undefined for adults who chose their own record, as if they had chosen none, and once
 * the connection to the scout has ended.
 */
export const getDefaultScout = (
  { defaultYouth }: Partial<DefaultProfile>,
  { id, scouts }: Pick<UserState, 'id' | 'scouts'>,
): string | undefined => {
  if (!defaultYouth || String(defaultYouth) === String(id)) return undefined;
  const isConnected = scouts?.includes(String(defaultYouth)) ?? true;
  return isConnected ? defaultYouth : undefined;
};

/** The person and the unit that open first. Without `youthId`, the stored person stays. */
export const toDefaultProfile = (defaultProgram: UserProgram | null, youthId?: string, unitId?: string | number): DefaultProfile => ({
  defaultProgram,
  defaultUnitId: unitId === undefined ? undefined : String(unitId),
  ...(youthId ? { defaultYouth: youthId } : {}),
});
