/*
 * Shows what a requirement links to as a grid of merit badges or adventures. `GridContent` picks
 * the grid, and the two smaller components adapt the data for the library's grids. Adventures pass
 * through `toGridAdventure` on the way, which gives them one form of progress.
 */
import { progressFromPercent } from 'app/state/advancements/entries';
import type { AdvancementEntry, LinkedAdvancement, RequirementNode } from 'app/state/advancements/types';
import { AdventuresGrid } from '../library/adventures-grid';
import type { AdventuresGridProps, GridAdventure } from '../library/adventures-grid';
import { MeritBadgesGrid } from '../library/merit-badges-grid';
import type { MeritBadgesGridProps } from '../library/merit-badges-grid';

export type GridNavigation = AdventuresGridProps['navigation'];

type MeritBadgeGridProps = Pick<MeritBadgesGridProps, 'meritBadges' | 'notStartedMeritBadges' | 'navigation'> & { isTablet?: boolean };

/** The merit badges that count for a rank's requirement. */
export const RequirementMBGrid = ({ isTablet = false, ...props }: MeritBadgeGridProps) => (
  <MeritBadgesGrid {...props} isTablet={isTablet} />
);

interface AdventureGridProps {
  adventures: readonly LinkedAdvancement[];
  advancementName?: string;
  navigation: GridNavigation;
}

/** Recorded adventures have their progress as a fraction. Adventures of the catalogue have no progress. */
const toGridAdventure = (adventure: LinkedAdvancement): GridAdventure => ({
  ...(adventure as GridAdventure),
  progress: adventure.progress ?? (adventure.percentCompleted === undefined ? undefined : progressFromPercent(adventure.percentCompleted)),
});

/**
 * Existing progress wins over the percentage, even if it is 0, because only null and undefined
 * fall through. An adventure with neither keeps an undefined progress. The advancement's name is
 * passed on as the rank's name.
 */
export const RequirementAdventureGrid = ({ adventures, advancementName = '', navigation }: AdventureGridProps) => (
  <AdventuresGrid adventures={adventures.map(toGridAdventure)} navigation={navigation} rankName={advancementName} />
);

interface GridContentProps {
  requirement: RequirementNode;
  /**
   * If both lists have entries, these are shown and the adventures are left out.
   */
  meritBadges?: MeritBadgesGridProps['meritBadges'];
  linkedAdventures?: readonly LinkedAdvancement[];
  advancementName?: string;
  isTablet?: boolean;
  navigation: GridNavigation;
}

/** Shows the merit badges that a requirement links to, or else its adventures. */
export const GridContent = ({
  requirement,
  meritBadges,
  linkedAdventures,
  advancementName = '',
  isTablet = false,
  navigation,
}: GridContentProps) => {
  // An empty list counts as missing, so a requirement with no merit badges in its list can still
  // show its adventures.
  if (meritBadges?.length) {
    // The badges not yet started come from the requirement itself, not from a separate prop, and
    // may be undefined.
    const notStarted = requirement.notStartedMeritBadges as AdvancementEntry[] | undefined;
    return <RequirementMBGrid isTablet={isTablet} meritBadges={meritBadges} navigation={navigation} notStartedMeritBadges={notStarted} />;
  }
  if (linkedAdventures?.length) {
    return <RequirementAdventureGrid advancementName={advancementName} adventures={linkedAdventures} navigation={navigation} />;
  }
  return null;
};
