import type { UserProgram } from '../user/types';
import type { UserSettings } from './types';

export type DefaultProfile = Pick<UserSettings, 'defaultProgram' | 'defaultUnitId'> & Partial<Pick<UserSettings, 'defaultYouth'>>;

/** The scout whose record opens first. An adult who chose himself starts like one without a choice. */
export const getDefaultScout = ({ defaultYouth }: Partial<DefaultProfile>, ownId?: string | null): string | undefined =>
  defaultYouth && String(defaultYouth) !== String(ownId) ? defaultYouth : undefined;

/** Whose record, and which of its units, opens first. Without a person the stored one stays. */
export const toDefaultProfile = (defaultProgram: UserProgram | null, youthId?: string, unitId?: string | number): DefaultProfile => ({
  defaultProgram,
  defaultUnitId: unitId === undefined ? undefined : String(unitId),
  ...(youthId ? { defaultYouth: youthId } : {}),
});
