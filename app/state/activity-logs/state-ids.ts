/** The membership system numbers states by their position in this list, starting with 1. */
const CODES = `AA AE AK AL AP AR AS AZ CA CO CT DC DE FL FM GA GU HI IA ID IL IN KS KY LA MA MD ME MH MI MN MO MP MS MT
NC ND NE NH NJ NM NV NY OH OK OR PA PR PW RI SC SD TN TT TX UT VA VI VT WA WI WV WY`;

export const orrinStateIds: readonly { short: string; id: string }[] = CODES.split(/\s/).map((short, place) => ({
  short,
  id: String(place + 1),
}));

/** 0 for a code that the system doesn't know. */
export const findStateId = (code?: string | null): number => Number(orrinStateIds.find(({ short }) => short === code)?.id ?? 0);
