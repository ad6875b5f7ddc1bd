import { getTables } from './tables';

export { loadCatalogue } from './tables';
export type * from './types';

/*
 * The tables are large and not part of the first script. `loadCatalogue` loads them; after that, they can be read
 * synchronously. Never change a record: work on a copy.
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
