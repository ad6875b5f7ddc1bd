/*
 * Derives the orientation from a media query on the window's shape, so it can tell only upright
 * from sideways. Resizing a desktop window can therefore count as a change of orientation.
 */
import type { OrientationName, ScreenOrientationFacility } from './screen-orientation.types';

const portrait = () => window.matchMedia('(orientation: portrait)');
/**
 * The query can't tell which way a device was turned, so every landscape shape gets the same name.
 */
const toName = (isPortrait: boolean): OrientationName => (isPortrait ? 'PORTRAIT' : 'LANDSCAPE_LEFT');

export const readOrientation: ScreenOrientationFacility['readOrientation'] = async () => toName(portrait().matches);

export const onOrientationChange: ScreenOrientationFacility['onOrientationChange'] = (listener) => {
  const query = portrait();
  const report = ({ matches }: { matches: boolean }) => listener(toName(matches));
  query.addEventListener('change', report);
  // Needs the same query object and function that were registered above.
  return () => query.removeEventListener('change', report);
};

/** A page can't change the shape of its window. */
export const lockPortrait: ScreenOrientationFacility['lockPortrait'] = async () => undefined;
export const unlockOrientation: ScreenOrientationFacility['unlockOrientation'] = async () => undefined;
