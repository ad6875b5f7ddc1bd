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

/** Counts the requests, because only the latest one counts, even if an earlier one takes longer. */
let wishes = 0;

export const lockPortrait: ScreenOrientationFacility['lockPortrait'] = () => {
  wishes += 1;
  return ScreenOrientation.lockAsync(OrientationLock.PORTRAIT_UP);
};

/** Allows every orientation. Devices with a home indicator don't support upside down and would reject the whole request. */
export const unlockOrientation: ScreenOrientationFacility['unlockOrientation'] = async () => {
  wishes += 1;
  const wish = wishes;
  const isAllPossible = await ScreenOrientation.supportsOrientationLockAsync(OrientationLock.ALL);
  if (wish === wishes) await ScreenOrientation.lockAsync(isAllPossible ? OrientationLock.ALL : OrientationLock.DEFAULT);
};
