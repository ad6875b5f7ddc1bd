import type { Reference, ReferenceKind, ScoutSpirit } from './types';

export type ReferenceSlot = 'parent' | 'religious' | 'educational' | 'employer' | 'other1' | 'other2';

interface SlotRow {
  ref: ReferenceSlot;
  kind: ReferenceKind;
  /** Index in the section's list of this kind. */
  place: number;
  /** Text key under "zenithPath.recommendation.tabTitles" and ".iconTitles". */
  label: 'parent' | 'religion' | 'educational' | 'employer' | 'other';
  icon: string;
}

/** The scout's six references, in the order shown. */
export const referenceSlots: readonly SlotRow[] = [
  { ref: 'parent', kind: 'parent', place: 0, label: 'parent', icon: 'home' },
  { ref: 'religious', kind: 'religious', place: 0, label: 'religion', icon: 'account-balance' },
  { ref: 'educational', kind: 'educational', place: 0, label: 'educational', icon: 'school' },
  { ref: 'employer', kind: 'employer', place: 0, label: 'employer', icon: 'business-center' },
  { ref: 'other1', kind: 'other', place: 0, label: 'other', icon: 'face' },
  { ref: 'other2', kind: 'other', place: 1, label: 'other', icon: 'face' },
];

const NOBODY: Reference = {};

export const getReference = (section: ScoutSpirit | undefined, { kind, place }: SlotRow): Reference => section?.[kind]?.[place] ?? NOBODY;

/** Returns the whole section with one reference replaced. Unfilled slots become empty records. */
export const withReference = (section: ScoutSpirit | undefined, changed: ReferenceSlot, reference: Reference): ScoutSpirit => {
  const result: ScoutSpirit = {};
  for (const slot of referenceSlots) {
    (result[slot.kind] ??= []).push(slot.ref === changed ? reference : getReference(section, slot));
  }
  return result;
};
