import { useCallback } from 'react';
import { useFlag } from '../flags';
import { progressFromPercent } from 'app/state/advancements/entries';
import type { AdvancementEntry, LinkedAdvancement, RequirementNode } from 'app/state/advancements/types';
import { AdventuresGrid } from '../library/adventures-grid';
import type { AdventuresGridProps, GridAdventure } from '../library/adventures-grid';
import { Badge } from '../library/badge';
import { Grid } from '../library/grid';
import { useAppTheme } from '../library/use-app-theme';
import { meritBadgeImages } from '../pictures/merit-badges';

export type GridNavigation = AdventuresGridProps['navigation'];

interface MeritBadgeGridProps {
  meritBadges: readonly AdvancementEntry[];
  notStartedMeritBadges?: readonly AdvancementEntry[];
  isTablet?: boolean;
  navigation: GridNavigation;
}

const DETAILS_FLAG = ['advancements', 'meritBadges', 'details'];

/** The merit badges that count for a rank's requirement. */
export const RequirementMBGrid = ({ meritBadges, isTablet = false, navigation }: MeritBadgeGridProps) => {
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const renderCell = useCallback(
    (badge: AdvancementEntry) => (
      <Badge
        dateAwarded={badge.dateAwarded}
        dateCompleted={badge.dateCompleted}
        id={badge.name}
        image={meritBadgeImages[badge.id]}
        imageStyle={styles.picture}
        imageUrl={badge.imageUrl200 as string | undefined}
        name={badge.name}
        onPress={hasDetails ? () => navigation.navigate('MeritBadgeDetails', badge) : undefined}
        progress={badge.progress}
        progressColor={(STATUS_COLORS as Record<string, string | undefined>)[badge.status]}
        status={badge.status}
        style={styles.badge}
      />
    ),
    [STATUS_COLORS, hasDetails, navigation],
  );
  return <Grid columnStyle={styles.row} columns={isTablet ? 6 : 3} data={meritBadges} renderCell={renderCell} scrollEnabled={false} />;
};

interface AdventureGridProps {
  adventures: readonly LinkedAdvancement[];
  advancementName?: string;
  navigation: GridNavigation;
}

/** Adventures on record tell their progress as a fraction; those of the catalogue have none. */
const toGridAdventure = (adventure: LinkedAdvancement): GridAdventure => ({
  ...(adventure as GridAdventure),
  progress: adventure.progress ?? (adventure.percentCompleted === undefined ? undefined : progressFromPercent(adventure.percentCompleted)),
});

export const RequirementAdventureGrid = ({ adventures, advancementName = '', navigation }: AdventureGridProps) => (
  <AdventuresGrid adventures={adventures.map(toGridAdventure)} navigation={navigation} rankName={advancementName} />
);

interface GridContentProps {
  requirement: RequirementNode;
  meritBadges?: readonly AdvancementEntry[];
  linkedAdventures?: readonly LinkedAdvancement[];
  advancementName?: string;
  isTablet?: boolean;
  navigation: GridNavigation;
}

/** What a requirement links to; merit badges come before adventures. */
export const GridContent = ({ requirement, meritBadges, linkedAdventures, advancementName = '', isTablet = false, navigation }: GridContentProps) => {
  if (meritBadges?.length) {
    const notStarted = requirement.notStartedMeritBadges as AdvancementEntry[] | undefined;
    return <RequirementMBGrid isTablet={isTablet} meritBadges={meritBadges} navigation={navigation} notStartedMeritBadges={notStarted} />;
  }
  if (linkedAdventures?.length) {
    return <RequirementAdventureGrid advancementName={advancementName} adventures={linkedAdventures} navigation={navigation} />;
  }
  return null;
};

const styles = {
  row: { paddingHorizontal: 0 },
  badge: { flex: 1, padding: 10 },
  picture: { width: 70, height: 70 },
} as const;
