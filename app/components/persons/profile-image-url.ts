/*
 * Picks one picture address from the up to four that a profile can hold, falling back from the
 * wanted size to the others.
 */
import { isNilOrEmpty } from 'kit/utils/records';

type PictureSize = 'small' | 'default' | 'large';

export interface ProfilePictures {
  imageSmallPath?: string | null;
  imagePath?: string | null;
  imageLargePath?: string | null;
  pictureUrl?: string | null;
}

/**
 * Each row runs from the best fit to the last resort. For `small`, an empty `imageSmallPath` is
 * skipped and `imagePath` is taken.
 */
const ORDER = {
  small: ['imageSmallPath', 'imagePath', 'imageLargePath', 'pictureUrl'],
  default: ['imagePath', 'imageLargePath', 'imageSmallPath', 'pictureUrl'],
  large: ['imageLargePath', 'imagePath', 'imageSmallPath', 'pictureUrl'],
} as const satisfies Record<PictureSize, readonly string[]>;

/** The address of the person's picture that is closest to the wanted size. */
export const getProfileImageUrl = (profile: ProfilePictures = {}, size: PictureSize = 'default'): string | null => {
  const field = (ORDER[size] ?? ORDER.default).find((name) => !isNilOrEmpty(profile[name]));
  return field ? (profile[field] ?? null) : null;
};
