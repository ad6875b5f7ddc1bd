/*
 * Gives each status variant its picture, the rectangle that goes with it and the picture's size.
 * The three tables share the same keys, so a caller looks up all of them with one variant. Because
 * each is a Record over StatusVariant, a new variant doesn't compile until every table has an
 * entry for it.
 */
import type { ImageSourcePropType, ImageStyle } from 'react-native';
import confirmationPicture from '../assets/images/status-variants/bonfire-confirmation.png';
import informativePicture from '../assets/images/status-variants/bonfire-informative.png';
import cautionPicture from '../assets/images/status-variants/bonfire-caution.png';
import errorPicture from '../assets/images/status-variants/bonfire-error.png';
import loadingPicture from '../assets/images/status-variants/bonfire-loading.png';
import confirmationRectangle from '../assets/images/status-variants/rectangle-confirmation.png';
import informativeRectangle from '../assets/images/status-variants/rectangle-informative.png';
import cautionRectangle from '../assets/images/status-variants/rectangle-caution.png';
import errorRectangle from '../assets/images/status-variants/rectangle-error.png';
import type { StatusVariant } from '../constants/variants';

/**
 * The keys follow StatusVariant, not the file names: the key for a warning points to the caution
 * picture.
 */
export const statusPictures: Record<StatusVariant, ImageSourcePropType> = {
  confirmation: confirmationPicture,
  informative: informativePicture,
  warning: cautionPicture,
  error: errorPicture,
  loading: loadingPicture,
};

/**
 * Loading has no rectangle of its own and borrows the informative one, so replacing that image
 * changes both states.
 */
export const statusRectangles: Record<StatusVariant, ImageSourcePropType> = {
  confirmation: confirmationRectangle,
  informative: informativeRectangle,
  warning: cautionRectangle,
  error: errorRectangle,
  loading: informativeRectangle,
};

/** The size of each picture, and its distance from the lower edge of the rectangle. */
export const getPictureStyles = (unit: number): Record<StatusVariant, ImageStyle> => ({
  confirmation: { height: 256, width: 230, marginBottom: unit },
  informative: { height: 224, width: 240, marginBottom: unit },
  warning: { height: 224, width: 240, marginBottom: unit },
  error: { height: 256, width: 220, marginBottom: unit },
  loading: { height: 165, width: 163, marginBottom: unit },
});
