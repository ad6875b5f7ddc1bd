import type { ImageSourcePropType } from 'react-native';

/** Pictures bundled with the application, by id or name. If one is missing, the empty badge is shown instead. */
export type PictureTable = Readonly<Partial<Record<string | number, ImageSourcePropType>>>;
