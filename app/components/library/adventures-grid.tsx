/*
 * Shows the adventures of a rank as a grid of badges that lead to their details. An empty entry
 * becomes a "Start new" cell that opens the list of electives instead. Both routes get the rank
 * name in camel case. The cells are drawn by one memoised callback, and the number of columns
 * follows from the available width.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import type { Navigate } from 'app/services/navigation-ref';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { camelCase, capitalize } from 'kit/utils/text';
import { isNilOrEmpty } from 'kit/utils/records';
import { adventureImages } from '../pictures/adventures';
import { Badge } from './badge';
import { EmptyBadge } from './empty-badge';
import { Grid, useColumns } from './grid';
import { onGround } from './on-ground';
import { useAppTheme } from './use-app-theme';

/** An adventure that a rank's requirement links to. An empty object shows "Start new" instead. */
export interface GridAdventure {
  /**
   * Selects the bundled picture and is passed to the details screen. Without it, the badge gets
   * only the picture address.
   */
  id?: number;
  name?: string;
  status?: string;
  progress?: number;
  dateCompleted?: string | null;
  dateAwarded?: string | null;
  imageUrl200?: string | null;
}

export interface AdventuresGridProps {
  adventures: readonly GridAdventure[];
  rankName: string;
  navigation: { navigate: Navigate };
}

/** Three fit side by side on a phone 360 wide. */
const CELL_WIDTH = 98;
/** The total space that the card and the screen need on both sides of the grid. */
const AROUND = 64;

/**
 * Compares without regard to case, because the spelling of a status may differ from the theme's
 * keys. An unknown status gives `undefined`, so the badge gets no colour of its own.
 */
const statusColor = ({ STATUS_COLORS }: AppTheme, status = ''): string | undefined => {
  const key = Object.keys(STATUS_COLORS).find((name) => name.toLowerCase() === status.toLowerCase());
  return key === undefined ? undefined : STATUS_COLORS[key];
};

export const AdventuresGrid = ({ adventures, rankName, navigation }: AdventuresGridProps) => {
  const theme = useAppTheme();
  const translate = useTranslate();
  // The callback stays the same until the navigation, rank, theme or language function changes, so
  // the grid does not get a new one on every render.
  const renderCell = useCallback(
    (adventure: GridAdventure) => {
      const den = camelCase(rankName);
      // Must come before the fields are read, since an empty entry has no name or id to show or
      // open.
      if (isNilOrEmpty(adventure)) {
        return (
          <View style={styles.startNew}>
            <EmptyBadge
              icon="add"
              name={capitalize(translate('global.startNew'))}
              onPress={() => navigation.navigate('AdventuresList', { rankName: den, filters: ['elective'] })}
              styles={{ name: { color: onGround(theme.BLUE, theme) } }}
            />
          </View>
        );
      }
      const { id, name = '', status = '', progress, dateCompleted, dateAwarded, imageUrl200 } = adventure;
      return (
        <Badge
          dateAwarded={dateAwarded}
          dateCompleted={dateCompleted}
          id={name}
          image={id === undefined ? undefined : adventureImages[id]}
          imageContainerStyle={styles.pictureBox}
          imageStyle={styles.picture}
          imageUrl={imageUrl200}
          name={name}
          onPress={() => navigation.navigate('AdventureDetails', { rankName: den, status: status.toLowerCase(), name, id })}
          progress={progress}
          progressColor={statusColor(theme, status)}
          style={styles.badge}
        />
      );
    },
    [navigation, rankName, theme, translate],
  );
  // On a screen 360 wide, 64 go to the surroundings and 296 remain, just enough for three cells of
  // 98, which take 294. A larger value for either constant would break that fit.
  const columns = useColumns(3, CELL_WIDTH, AROUND);
  return <Grid columnStyle={styles.row} columns={columns} data={adventures} itemStyle={styles.badge} renderCell={renderCell} />;
};

/**
 * These are plain objects, so `as const` keeps values such as '100%' as literal types. The picture
 * is square and at most 160 wide: 176 less 8 of padding on each side.
 */
const styles = {
  row: { paddingHorizontal: 0 },
  startNew: { flex: 1, marginTop: 16, paddingHorizontal: 20 },
  // A date needs more width than the picture.
  badge: { flex: 1, paddingVertical: 20, paddingHorizontal: 12 },
  pictureBox: { width: '100%', maxWidth: 176, paddingHorizontal: 8 },
  picture: { width: '100%', aspectRatio: 1 },
} as const;
