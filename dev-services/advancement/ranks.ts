import { ranksCatalogue } from 'catalogue/index';

import type { MemberAdvancements } from '../seed/advancements';
import { summaryOf } from './record';

/** The name of the highest rank that the member has earned in a programme, or "". */
export const latestRankName = (advancements: MemberAdvancements | undefined, programId: number): string =>
  ranksCatalogue()
    .filter((rank) => rank.programId === programId)
    .toSorted((one, other) => other.level - one.level)
    .find(({ id }) => {
      const record = advancements?.ranks[id];
      return record !== undefined && summaryOf('ranks', record).percentCompleted === 1;
    })?.name ?? '';
