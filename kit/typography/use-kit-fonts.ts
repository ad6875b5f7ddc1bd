import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useFonts } from 'expo-font';
import { FONT_FILES } from './font-files';

/** True once text can be drawn. The application also opens if a font fails to load. */
export const useKitFonts = (): boolean => {
  const [isLoaded, error] = useFonts({ ...FONT_FILES, ...MaterialIcons.font, ...MaterialCommunityIcons.font });
  return isLoaded || error !== null;
};
