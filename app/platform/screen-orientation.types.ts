/** The names used in the device slice. Only "PORTRAIT" is upright. */
export type OrientationName = 'PORTRAIT' | 'PORTRAIT_DOWN' | 'LANDSCAPE_LEFT' | 'LANDSCAPE_RIGHT';

export interface ScreenOrientationFacility {
  readOrientation: () => Promise<OrientationName>;
  onOrientationChange: (listener: (orientation: OrientationName) => void) => () => void;
  lockPortrait: () => Promise<void>;
  unlockOrientation: () => Promise<void>;
}
