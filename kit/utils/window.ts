import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

/** The current size of the window, which follows rotation. */
export const getWindowDimensions = (): { width: number; height: number } => {
  const { width, height } = Dimensions.get('window');
  return { width, height };
};

/** Height of the system's status bar; 0 in a browser. */
export const getStatusBarHeight = (): number =>
  Platform.OS === 'web' ? 0 : Math.max(initialWindowMetrics?.insets.top ?? 0, StatusBar.currentHeight ?? 0);

/** Height of the system's bar at the bottom. On phones, the application also draws behind it. */
export const getBottomInset = (): number => initialWindowMetrics?.insets.bottom ?? 0;
