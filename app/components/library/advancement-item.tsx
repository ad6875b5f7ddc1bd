import { memo, useCallback } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import { TvAdvancementBadge } from 'kit';

/** The part of a scout's record that a tile shows. */
export interface TileAdvancement {
  id?: number | string;
  name?: string;
  status?: string;
  progress?: number;
  dateEarned?: string | null;
  dateCompleted?: string | null;
  dateAwarded?: string | null;
  imageUrl100?: string | null;
}

export type TileStatus = 'NOT_STARTED' | 'STARTED' | 'COMPLETED' | 'APPROVED' | 'AWARDED';

const TILE_STATUSES: Readonly<Partial<Record<string, TileStatus>>> = {
  LEADER_SIGNED: 'STARTED',
  IN_PROGRESS: 'STARTED',
  STARTED: 'STARTED',
  COMPLETED: 'COMPLETED',
  EARNED: 'COMPLETED',
  waiting: 'COMPLETED',
  COUNSELOR_APPROVED: 'APPROVED',
  LEADER_APPROVED: 'APPROVED',
  APPROVED: 'APPROVED',
  AWARDED: 'AWARDED',
};

export const tileStatus = (status = ''): TileStatus => TILE_STATUSES[status] ?? 'NOT_STARTED';

export interface AdvancementItemProps<Entry extends TileAdvancement = TileAdvancement> {
  advancement: Entry;
  onPress?: (advancement: Entry) => void;
  /** A bundled picture. It takes precedence over the record's address. */
  image?: ImageSourcePropType;
  /** The width that is available for a line of the name. */
  nameWidth?: number;
  /** `nightMode` and `style` only trigger a new render. */
  nightMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Tile = ({ advancement, onPress, image, nameWidth }: AdvancementItemProps) => {
  const { name = '', dateEarned, dateCompleted, dateAwarded, imageUrl100 } = advancement;
  const caption = dateEarned || dateCompleted || dateAwarded || '';
  const status = tileStatus(advancement.status);
  // Electives can be in progress without an overall progress.
  const hasNoProgress = advancement.status === 'IN_PROGRESS' && !advancement.progress;
  const open = useCallback(() => onPress?.(advancement), [advancement, onPress]);
  return (
    <TvAdvancementBadge
      caption={caption}
      displayProgressBar={caption === '' && status !== 'NOT_STARTED' && !hasNoProgress}
      image={image ?? (imageUrl100 ? { uri: imageUrl100 } : undefined)}
      name={name}
      nameWidth={nameWidth}
      onPress={open}
      progress={advancement.progress && status !== 'NOT_STARTED' ? advancement.progress : undefined}
      status={status}
    />
  );
};

// Lists contain the whole catalogue, so a tile only renders again when its state changes, not for every new record.
const isSameTile = (one: AdvancementItemProps, other: AdvancementItemProps): boolean =>
  one.onPress === other.onPress &&
  one.image === other.image &&
  one.nameWidth === other.nameWidth &&
  one.style === other.style &&
  one.nightMode === other.nightMode &&
  one.advancement.id === other.advancement.id &&
  one.advancement.progress === other.advancement.progress &&
  one.advancement.status === other.advancement.status;

/** The grid tile of one advancement of a scout. */
export const AdvancementItem = memo(Tile, isSameTile) as <Entry extends TileAdvancement>(
  props: AdvancementItemProps<Entry>,
) => React.ReactElement;
