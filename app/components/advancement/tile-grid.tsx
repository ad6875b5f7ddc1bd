import { useCallback, useMemo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { useFormatDate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { AdvancementItem } from '../library/advancement-item';
import type { TileAdvancement } from '../library/advancement-item';
import { Grid } from '../library/grid';
import type { GridProps } from '../library/grid';

interface TileGridProps<Entry> extends Partial<GridProps<Entry>> {
  data: readonly Entry[];
  images: Readonly<Record<string | number, ImageSourcePropType | undefined>>;
  onPress: (entry: Entry) => void;
}

/** A scout's advancements as tiles of the same height, with their dates as people write them. */
export const TileGrid = <Entry extends TileAdvancement>({ data, images, onPress, ...grid }: TileGridProps<Entry>) => {
  const formatDate = useFormatDate();
  const nightMode = useAppSelector(({ settings }) => settings.user.isNightModeEnabled);
  const tiles = useMemo(() => {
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
      const entry = data.find((candidate) => candidate.id === id);
      if (entry) onPress(entry);
    },
    [data, onPress],
  );
  const renderTile = useCallback(
    (tile: Entry) => <AdvancementItem advancement={tile} image={images[tile.id ?? '']} nightMode={nightMode} onPress={open} />,
    [images, nightMode, open],
  );
  return <Grid columnStyle={styles.row} columns={3} itemStyle={styles.empty} style={styles.grid} {...grid} data={tiles} renderCell={renderTile} />;
};

const styles = {
  row: { alignItems: 'stretch' },
  // An empty place is as wide as a tile.
  empty: { padding: 0, margin: 8 },
  grid: { overflow: 'visible' },
} as const;
