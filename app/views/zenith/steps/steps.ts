import type { ComponentType } from 'react';
import { isEnabled } from 'app/config/feature-flags';
import { zenithPathImages } from '../zenith-path-images';
import { LeaderConference } from './leader-conference';
import { Leadership, LeadershipFooter } from './leadership-step';
import { LifeStatement } from './life-statement';
import { KeystoneScout, PathToZenithMeritBadges, PathToZenithMeritBadgesFooter, ScoutSpirit } from './progress-steps';
import { ScoutService } from './scout-service';

export type StepName =
  | 'keystoneScout'
  | 'scoutSpirit'
  | 'meritBadges'
  | 'leadership'
  | 'scoutService'
  | 'leaderConference'
  | 'lifeStatement';

export interface ZenithStep {
  /** Stays when another step is switched off. */
  number: number;
  title: StepName;
  Screen: ComponentType;
  Footer?: ComponentType;
}

const steps: readonly ZenithStep[] = [
  { number: 1, title: 'keystoneScout', Screen: KeystoneScout },
  { number: 2, title: 'scoutSpirit', Screen: ScoutSpirit },
  { number: 3, title: 'meritBadges', Screen: PathToZenithMeritBadges, Footer: PathToZenithMeritBadgesFooter },
  { number: 4, title: 'leadership', Screen: Leadership, Footer: LeadershipFooter },
  { number: 5, title: 'scoutService', Screen: ScoutService },
  { number: 6, title: 'leaderConference', Screen: LeaderConference },
  { number: 7, title: 'lifeStatement', Screen: LifeStatement },
];

export const zenithStepSlides = steps
  .filter(({ title }) => isEnabled(`zenithPath.${title}`))
  .map((step) => ({ ...step, image: zenithPathImages[`${step.title}Image`] }));
