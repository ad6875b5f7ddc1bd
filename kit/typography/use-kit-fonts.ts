import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useFonts } from 'expo-font';
import { FONT_FILES } from './font-files';

/** True once text can be drawn. A font that fails to load must not keep the application closed. */
export const useKitFonts = (): boolean => {
  const [isLoaded, error] = useFonts({ ...FONT_FILES, ...MaterialIcons.font, ...MaterialCommunityIcons.font });
  return isLoaded || error !== null;
};
