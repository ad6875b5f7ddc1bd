import type { ImageSourcePropType } from 'react-native';
import { rankImages } from './pictures/ranks';
import { rankNightModeImages } from './pictures/ranks-night-mode';

/** The picture of a rank, if there is one. Some ranks have a separate picture for night mode. */
export const getRankImage = (rankId: number | undefined, nightMode = false): ImageSourcePropType | undefined =>
  rankId === undefined ? undefined : (nightMode && rankNightModeImages[rankId]) || rankImages[rankId];
