/*
 * Defines which advancement panels a dashboard can show, in one ordered list that pairs each kind
 * with its feature flag and its components for youths and leaders. The program rules decide first
 * whether a kind belongs to a program, and an optional rule on the entry then looks at the scout
 * being viewed. The result still holds whole entries, so the caller picks the component and deals
 * with the flag.
 */
import type { ComponentType } from 'react';
import type { FlagBelow } from 'app/config/feature-flags';
import {
  ADVENTURES,
  AWARDS,
  CAREER_ACHIEVEMENTS,
  ELECTIVES,
  MERIT_BADGES,
  PALMS,
  PATH_TO_ZENITH,
  RANKS,
  SERVICE,
  VOCATA_AWARDS,
  VOCATA_REGULAR_AWARDS,
} from 'app/config/programs';
import type { AdvancementKind } from 'app/config/programs';
import type { AdvancementsView } from 'app/state/advancements/advancements-tab';
import { programAdvancement } from 'app/state/advancements/program-rules';
import type { useNavigate } from 'app/services/navigation-ref';
import { AdventuresPanel } from '../adventures/adventures-panel';
import { Adventures } from '../adventures/leader-adventures-card';
import { AwardsPanel } from '../awards/awards-panel';
import { LeaderAwardsCard } from '../awards/leader-awards-card';
import { PalmsPanel } from '../awards/palms-panel';
import { CareersPanel } from '../careers/careers-panel';
import { VocataAwardsPanel } from '../careers/vocata-awards-panel';
import { MoElectivesPanel } from '../electives/mo-electives-panel';
import { MeritBadges } from '../merit-badges/leader-merit-badges-card';
import { MeritBadgesPanel } from '../merit-badges/merit-badges-panel';
import { ServiceLog } from '../logs/service-log';
import { Ranks } from '../ranks/leader-ranks-card';
import { RanksPanel } from '../ranks/ranks-panel';
import { PathToZenithLink } from '../zenith/steps/path-to-zenith-link';
import type { DashboardStyles } from './dashboard-styles';

/**
 * A panel receives the whole view along with the styles and navigation, so youth and leader
 * components can be swapped without changing how they are rendered.
 */
export interface PanelProps extends AdvancementsView {
  styles: DashboardStyles;
  navigation: ReturnType<typeof useNavigate>;
  /** Returns the ids of a panel's elements for automated tests. */
  getId: (title: string, label: string) => string;
}

export interface DashboardPanel {
  kind: AdvancementKind;
  /** Its feature flag below "advancements". */
  flag: FlagBelow<'advancements'>;
  /**
   * Left out when the program alone decides. It can only narrow the choice, since a kind that the
   * program lacks is dropped before this is called.
   */
  isShown?: (view: AdvancementsView) => boolean;
  /** Shown to the scout and their parents. */
  YouthPanel?: ComponentType<PanelProps>;
  /** Shown to leaders who opened the scout from the roster. */
  LeaderPanel?: ComponentType<PanelProps>;
}

/**
 * Only the siskin den goes without adventures, and only outside the leader's view. A null den
 * passes, so adventures also show while no den is known.
 */
const isDenWithAdventures = ({ currentDen, viewYouthAsLeader }: AdvancementsView): boolean => viewYouthAsLeader || currentDen !== 'siskin';

/** The panels of the dashboards from top to bottom. To add a kind, add its components here. */
const dashboardPanels: readonly DashboardPanel[] = [
  {
    kind: PATH_TO_ZENITH,
    flag: 'pathToZenith.panel',
    // The exact opposite of the rule for palms, so a scout sees either this link or the palms,
    // never both.
    isShown: ({ isZenithScout }) => !isZenithScout,
    YouthPanel: PathToZenithLink,
    LeaderPanel: PathToZenithLink,
  },
  { kind: RANKS, flag: 'ranks.panel', YouthPanel: RanksPanel, LeaderPanel: Ranks },
  { kind: PALMS, flag: 'palms.panel', isShown: ({ isZenithScout }) => isZenithScout, YouthPanel: PalmsPanel, LeaderPanel: PalmsPanel },
  { kind: MERIT_BADGES, flag: 'meritBadges.panel', YouthPanel: MeritBadgesPanel, LeaderPanel: MeritBadges },
  { kind: ADVENTURES, flag: 'adventures.panel', isShown: isDenWithAdventures, YouthPanel: AdventuresPanel, LeaderPanel: Adventures },
  { kind: ELECTIVES, flag: 'moElectives.panel', YouthPanel: MoElectivesPanel },
  { kind: AWARDS, flag: 'awards.panel', YouthPanel: AwardsPanel, LeaderPanel: LeaderAwardsCard },
  { kind: CAREER_ACHIEVEMENTS, flag: 'vocata.careerPanel', YouthPanel: CareersPanel },
  { kind: VOCATA_AWARDS, flag: 'vocata.vocataAwardsPanel', YouthPanel: VocataAwardsPanel },
  { kind: SERVICE, flag: 'service.panel', YouthPanel: ServiceLog },
  { kind: VOCATA_REGULAR_AWARDS, flag: 'awards.panel', YouthPanel: AwardsPanel },
];

/**
 * Filtering keeps the order of the list. Flags are not checked here, and an entry without a
 * LeaderPanel, such as electives, is returned for leaders too, so the caller must handle a missing
 * component.
 */
export const getShownPanels = (view: AdvancementsView): DashboardPanel[] =>
  dashboardPanels.filter(({ kind, isShown }) => programAdvancement(kind, view.program.code) && (isShown?.(view) ?? true));
