import type { ImageSourcePropType } from 'react-native';
import { rankImages } from './pictures/ranks';
import { rankNightModeImages } from './pictures/ranks-night-mode';

/** The picture of a rank; some have one of their own for dark ground. Nothing for ranks without a picture. */
export const getRankImage = (rankId: number | undefined, nightMode = false): ImageSourcePropType | undefined =>
  rankId === undefined ? undefined : (nightMode && rankNightModeImages[rankId]) || rankImages[rankId];
