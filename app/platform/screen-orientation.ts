import * as ScreenOrientation from 'expo-screen-orientation';
import type { OrientationName, ScreenOrientationFacility } from './screen-orientation.types';

const { Orientation, OrientationLock } = ScreenOrientation;

const toName = (orientation: ScreenOrientation.Orientation): OrientationName => {
  switch (orientation) {
    case Orientation.LANDSCAPE_LEFT:
      return 'LANDSCAPE_LEFT';
    case Orientation.LANDSCAPE_RIGHT:
      return 'LANDSCAPE_RIGHT';
    case Orientation.PORTRAIT_DOWN:
      return 'PORTRAIT_DOWN';
    default:
      return 'PORTRAIT';
  }
};

export const readOrientation: ScreenOrientationFacility['readOrientation'] = async () =>
  toName(await ScreenOrientation.getOrientationAsync());

export const onOrientationChange: ScreenOrientationFacility['onOrientationChange'] = (listener) => {
  const subscription = ScreenOrientation.addOrientationChangeListener(({ orientationInfo }) =>
    listener(toName(orientationInfo.orientation)),
  );
  return () => subscription.remove();
};

export const lockPortrait: ScreenOrientationFacility['lockPortrait'] = () =>
  ScreenOrientation.lockAsync(OrientationLock.PORTRAIT_UP);

/** Every orientation, upside down included. */
export const unlockOrientation: ScreenOrientationFacility['unlockOrientation'] = () =>
  ScreenOrientation.lockAsync(OrientationLock.ALL);
