import { adventuresCatalogue, defaultAdventuresRequirements } from 'catalogue/index';
import type { AdventureRecord, AdventureRequirementRecord } from 'catalogue/index';
import { listUnder, recordIndex } from './record-index';

/** One record per adventure and version. */
export const getAdventures = (): readonly AdventureRecord[] => adventuresCatalogue();

/** Finds the oldest version, as all look-ups of catalogue records by id do. */
export const findAdventure = recordIndex(getAdventures, (adventure) => adventure.id, 'first');

/** The version that a requirement links to. */
export const findNewestAdventure = recordIndex(getAdventures, (adventure) => adventure.id, 'last');

export const getDefaultAdventureRequirements = (adventureId: unknown): readonly AdventureRequirementRecord[] =>
  listUnder(defaultAdventuresRequirements(), adventureId);

const FIRST_VERSION_WITH_OWN_CATEGORY = 2016;

/** Two adventures changed their category in the 2016 version, whatever their `required` flag says. */
export const getAdventureCategory = (name: string, version: number, isRequired: boolean): 'required' | 'elective' => {
  if (version >= FIRST_VERSION_WITH_OWN_CATEGORY) {
    if (name === 'Tobin the Maker') return 'required';
    if (name === 'Keep Calm Onward') return 'elective';
  }
  return isRequired ? 'required' : 'elective';
};
