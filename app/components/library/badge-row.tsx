import type { ImageSourcePropType } from 'react-native';
import { TvElementProgress } from 'kit';

export interface BadgeRowProps {
  name?: string;
  subLabel?: string;
  /** A bundled picture. It takes precedence over the address. */
  image?: ImageSourcePropType;
  imageUrl?: string | null;
  imageSize?: number;
  /** `null` if the progress is unknown. */
  progress?: number | null;
  progressColor?: string;
  /** Marks a favourite. */
  bookmark?: boolean;
  onPress?: () => void;
  showLinkArrowIcon?: boolean;
}

/** One advancement as a row of a dashboard panel or list. */
export const BadgeRow = ({
  name,
  subLabel = '',
  image,
  imageUrl,
  imageSize = 48,
  progress,
  progressColor,
  bookmark = false,
  onPress,
  showLinkArrowIcon = true,
}: BadgeRowProps) => (
  <TvElementProgress
    iconName={bookmark ? 'bookmark' : undefined}
    image={image ?? (imageUrl ? { uri: imageUrl } : undefined)}
    imageSize={imageSize}
    name={name}
    onPress={onPress}
    progress={progress}
    progressColor={progressColor}
    showLinkIcon={showLinkArrowIcon}
    subLabel={subLabel}
  />
);
