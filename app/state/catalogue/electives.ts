import { defaultElectiveRequirements, electivesCatalogue } from 'catalogue/index';
import type { ElectiveRecord, ElectiveRequirementRecord } from 'catalogue/index';
import { listUnder } from './record-index';

export const getElectives = (): readonly ElectiveRecord[] => electivesCatalogue();

/** Stored in reverse reading order, and without an `id`: the records go by `moElectiveRequirementId`. */
export const getDefaultElectiveRequirements = (electiveId: unknown): readonly ElectiveRequirementRecord[] =>
  listUnder(defaultElectiveRequirements(), electiveId);
