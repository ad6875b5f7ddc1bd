/*
 * Turns advancement entries into display tiles and lays them out in a grid whose column count
 * depends on the window width. The tiles are copies with formatted dates, so a press is traced
 * back by id to the caller's own entry before `onPress` runs.
 */
import { useCallback, useMemo } from 'react';
import { useWindowDimensions } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { useFormatDate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { AdvancementItem } from '../library/advancement-item';
import type { TileAdvancement } from '../library/advancement-item';
import { Grid, useColumns } from '../library/grid';
import type { GridProps } from '../library/grid';
import { useAppTheme } from '../library/use-app-theme';

interface TileGridProps<Entry> extends Partial<GridProps<Entry>> {
  data: readonly Entry[];
  /**
   * Looked up by the entry's id.
   */
  images: Readonly<Record<string | number, ImageSourcePropType | undefined>>;
  onPress: (entry: Entry) => void;
}

const TILE_MARGIN = 4;
const TILE_PADDING = 8;
/** Three fit side by side on a phone 320 wide. */
const TILE_WIDTH = 97;

/** Shows a scout's advancements as tiles of equal height, with formatted dates. */
export const TileGrid = <Entry extends TileAdvancement>({ data, images, onPress, columns: wanted = 3, ...grid }: TileGridProps<Entry>) => {
  const formatDate = useFormatDate();
  const nightMode = useAppSelector(({ settings }) => settings.user.isNightModeEnabled);
  const { GRID_GUTTER_HORIZONTAL, GRID_PADDING_HORIZONTAL } = useAppTheme();
  const { width } = useWindowDimensions();
  // The space left and right of the tiles together: the screen padding less the gutter, on both
  // sides.
  const around = 2 * (GRID_PADDING_HORIZONTAL - GRID_GUTTER_HORIZONTAL);
  const rowWidth = width - around;
  const columns = useColumns(wanted, TILE_WIDTH, around);
  // The width left for the name inside a tile. Margin and padding take 2 * (4 + 8) = 24, so a row
  // of 360 with three columns leaves 120 - 24 = 96.
  const nameWidth = Math.floor(rowWidth / columns - 2 * (TILE_MARGIN + TILE_PADDING));
  const tiles = useMemo(() => {
    // Missing dates pass through unchanged instead of being formatted.
    const show = (date?: string | null) => (date ? formatDate(date) : date);
    return data.map((entry) => ({
      ...entry,
      dateEarned: show(entry.dateEarned),
      dateCompleted: show(entry.dateCompleted),
      dateAwarded: show(entry.dateAwarded),
    }));
  }, [data, formatDate]);
  const open = useCallback(
    ({ id }: TileAdvancement) => {
      // The pressed tile carries display text in its date fields, so the caller gets the original
      // entry instead. Ids should be unique, since the first match wins.
      const entry = data.find((candidate) => candidate.id === id);
      if (entry) onPress(entry);
    },
    [data, onPress],
  );
  const renderTile = useCallback(
    (tile: Entry) => (
      <AdvancementItem advancement={tile} image={images[tile.id ?? '']} nameWidth={nameWidth} nightMode={nightMode} onPress={open} />
    ),
    [images, nameWidth, nightMode, open],
  );
  // Props spread from `grid` can replace the styles above them, but not `data` or `renderCell`,
  // which come later.
  return (
    <Grid
      columnStyle={styles.row}
      columns={columns}
      itemStyle={styles.empty}
      style={styles.grid}
      {...grid}
      data={tiles}
      renderCell={renderTile}
    />
  );
};

const styles = {
  row: { alignItems: 'stretch' },
  // Empty cells are as wide as a tile.
  empty: { padding: 0, marginHorizontal: TILE_MARGIN },
  grid: { overflow: 'visible' },
} as const;
