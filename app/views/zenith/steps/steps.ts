/*
 * Joins the step links with the components and the image for each step into the list of slides.
 * The links give the order, the numbers and the names. The list is built once, when the module
 * loads, so it stays the same array between renders.
 */
import type { ComponentType } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { zenithStepLinks, type StepName } from '../step-names';
import { zenithPathImages } from '../zenith-path-images';
import { LeaderConference } from './leader-conference';
import { Leadership, LeadershipFooter } from './leadership-step';
import { LifeStatement } from './life-statement';
import { KeystoneScout, PathToZenithMeritBadges, PathToZenithMeritBadgesFooter, ScoutSpirit } from './progress-steps';
import { ScoutService } from './scout-service';

interface StepBody {
  /**
   * Rendered without props, so a screen must get its data itself.
   */
  Screen: ComponentType;
  Footer?: ComponentType;
}

export interface ZenithStep extends StepBody {
  number: number;
  title: StepName;
  image?: ImageSourcePropType;
}

/**
 * The Record type demands an entry for every StepName. The order here has no effect on the slides.
 */
const bodies: Readonly<Record<StepName, StepBody>> = {
  keystoneScout: { Screen: KeystoneScout },
  scoutSpirit: { Screen: ScoutSpirit },
  meritBadges: { Screen: PathToZenithMeritBadges, Footer: PathToZenithMeritBadgesFooter },
  leadership: { Screen: Leadership, Footer: LeadershipFooter },
  scoutService: { Screen: ScoutService },
  leaderConference: { Screen: LeaderConference },
  lifeStatement: { Screen: LifeStatement },
};

/**
 * The label also selects the image: keystoneScout reads keystoneScoutImage.
 */
export const zenithStepSlides = zenithStepLinks.map(({ number, label }): ZenithStep => ({
  ...bodies[label],
  number,
  title: label,
  image: zenithPathImages[`${label}Image`],
}));
