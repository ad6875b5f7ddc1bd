import type { ImageSourcePropType } from 'react-native';
import { leadershipPositionPictures } from './pictures/leadership-positions';

export const leadershipPositionImages = leadershipPositionPictures;

/** The shipped picture of a leadership position, else the one that the service names. */
export const getPositionImage = (position: {
  positionId?: number;
  positionImageUrl200?: string | null;
}): ImageSourcePropType | undefined => {
  const { positionId, positionImageUrl200 } = position;
  const shipped = positionId === undefined ? undefined : leadershipPositionImages[positionId];
  return shipped ?? (positionImageUrl200 ? { uri: positionImageUrl200 } : undefined);
};
