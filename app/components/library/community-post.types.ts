/*
 * Describes a community post for both the row and the card; all fields are optional.
 */
import type { ImageSourcePropType } from 'react-native';

export interface PostProps {
  name?: string;
  image?: ImageSourcePropType;
  date?: string;
  summary?: string;
  content?: string;
  favorite?: number;
  comments?: number;
  /** The reader has bookmarked the post. */
  saved?: boolean;
  onAuthorPress?: () => void;
  /**
   * Used by the row; the card does not react to it.
   */
  onPress?: () => void;
}
