import { defaultElectiveRequirements, electivesCatalogue } from 'catalogue/index';
import type { ElectiveRecord, ElectiveRequirementRecord } from 'catalogue/index';
import { listUnder } from './record-index';

export const getElectives = (): readonly ElectiveRecord[] => electivesCatalogue();

/** The requirements are stored in reverse order. They have no `id`, only a `moElectiveRequirementId`. */
export const getDefaultElectiveRequirements = (electiveId: unknown): readonly ElectiveRequirementRecord[] =>
  listUnder(defaultElectiveRequirements(), electiveId);
