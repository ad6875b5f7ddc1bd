import type { NoFields, ReadActions } from '../read-actions';
import type { kinds } from './kinds';
import type { AdvancementEntry, AdvancementId, AdvancementType } from './types';

type Kinds = typeof kinds;

/** Actions for reading the catalogue and a scout's list of one kind. */
export type ListActions<
  Type extends AdvancementType,
  Entries = AdvancementEntry[],
  Plural extends string = Kinds[Type]['plural'],
  Result = Record<Kinds[Type]['slice'], Entries>,
> = ReadActions<`GET_${Plural}` | `LOAD_${Plural}`, NoFields, Result> &
  ReadActions<`GET_USER_${Plural}` | `LOAD_USER_${Plural}`, { userId: string }, Result> &
  Record<`LOAD_USER_${Plural}_SKIPPED`, { userId: string }>;

/** Actions for reading and saving the requirements of one advancement. Ranks have their own. */
export type RequirementActions<
  Type extends Exclude<AdvancementType, 'rank'>,
  Single extends string = Kinds[Type]['single'],
  // `eventLabel` names the advancement in the usage counts. `userAwardId` tells several records of the same award apart.
  Id = Record<`${Kinds[Type]['name']}Id`, AdvancementId> & { eventLabel?: string; userAwardId?: AdvancementId },
  Result = Record<Kinds[Type]['name'], Partial<AdvancementEntry & Id>> & { expiredDate?: number },
> = ReadActions<`GET_${Single}_REQUIREMENTS`, Id, Result> &
  ReadActions<`GET_USER_${Single}_REQUIREMENTS` | `UPDATE_USER_${Single}_REQUIREMENTS`, Id & { userId: string }, Result>;

/** The actions that all kinds except ranks share. */
export type KindActions<Type extends Exclude<AdvancementType, 'rank'>> = ListActions<Type> & RequirementActions<Type>;
