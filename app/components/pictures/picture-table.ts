import type { ImageSourcePropType } from 'react-native';

/** Pictures shipped with the application, by id or name. A missing one is no error: the empty badge stands in. */
export type PictureTable = Readonly<Partial<Record<string | number, ImageSourcePropType>>>;
