import type { ImageSourcePropType } from 'react-native';
import { leadershipPositionPictures } from './pictures/leadership-positions';

export const leadershipPositionImages = leadershipPositionPictures;

/** The bundled picture of a leadership position, or else the one from the service. */
export const getPositionImage = (position: {
  positionId?: number;
  positionImageUrl200?: string | null;
}): ImageSourcePropType | undefined => {
  const { positionId, positionImageUrl200 } = position;
  const shipped = positionId === undefined ? undefined : leadershipPositionImages[positionId];
  return shipped ?? (positionImageUrl200 ? { uri: positionImageUrl200 } : undefined);
};
