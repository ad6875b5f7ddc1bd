import { getTables } from './tables';

export { loadCatalogue } from './tables';
export type * from './types';

/*
 * The tables are large and no part of the first script. `loadCatalogue` brings them; from then on they are read
 * without waiting. Nobody may change a record: who adapts one works on a copy.
 */
export const ranksCatalogue = () => getTables().ranksCatalogue();
export const defaultRankRequirements = () => getTables().defaultRankRequirements();
export const adventuresCatalogue = () => getTables().adventuresCatalogue();
export const defaultAdventuresRequirements = () => getTables().defaultAdventuresRequirements();
export const meritBadgesCatalogue = () => getTables().meritBadgesCatalogue();
export const defaultMeritBadgeRequirements = () => getTables().defaultMeritBadgeRequirements();
export const awardsCatalogue = () => getTables().awardsCatalogue();
export const defaultAwardRequirements = () => getTables().defaultAwardRequirements();
export const electivesCatalogue = () => getTables().electivesCatalogue();
export const defaultElectiveRequirements = () => getTables().defaultElectiveRequirements();
