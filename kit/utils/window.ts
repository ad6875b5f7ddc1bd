import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The window's size now, so that it follows rotation. */
export const getWindowDimensions = (): { width: number; height: number } => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

/** Height of the system's status bar; a browser has none. */
export const getStatusBarHeight = (): number =>
  Platform.OS === 'web' ? 0 : Math.max(initialWindowMetrics?.insets.top ?? 0, StatusBar.currentHeight ?? 0);

/** Height of the system's bar at the foot, under which phones draw the application too. */
export const getBottomInset = (): number => initialWindowMetrics?.insets.bottom ?? 0;
