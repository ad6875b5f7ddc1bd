import { isEnabled } from 'app/config/feature-flags';

const STEPS = ['keystoneScout', 'scoutSpirit', 'meritBadges', 'leadership', 'scoutService', 'leaderConference', 'lifeStatement'] as const;

export type StepName = (typeof STEPS)[number];

/** The steps that are switched on. Each keeps its number when another one is off. */
export const zenithStepLinks = STEPS.map((label, place) => ({ number: place + 1, label })).filter(({ label }) =>
  isEnabled(`zenithPath.${label}`),
);
