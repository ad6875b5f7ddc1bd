import { Roboto_100Thin } from '@expo-google-fonts/roboto/100Thin';
import { Roboto_300Light } from '@expo-google-fonts/roboto/300Light';
import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { RobotoSlab_300Light } from '@expo-google-fonts/roboto-slab/300Light';
import { RobotoSlab_400Regular } from '@expo-google-fonts/roboto-slab/400Regular';
import { RobotoSlab_700Bold } from '@expo-google-fonts/roboto-slab/700Bold';

/** The font file of each family: first the kit's own names, then those in the application's theme. */
export const FONT_FILES: Record<string, number> = {
  'Roboto-Regular': Roboto_400Regular,
  'Roboto-Medium': Roboto_500Medium,
  'Roboto-Light': Roboto_300Light,
  'Roboto-Thin': Roboto_100Thin,
  'Roboto-Bold': Roboto_700Bold,
  'RobotoSlab-Bold': RobotoSlab_700Bold,
  'RobotoSlab-Regular': RobotoSlab_400Regular,
  roboto: Roboto_400Regular,
  'Roboto Slab': RobotoSlab_400Regular,
  'Roboto Slab Light': RobotoSlab_300Light,
};

/** Families with a separate file for bold text. */
export const BOLD_FONT_FILES: Record<string, number> = {
  roboto: Roboto_700Bold,
  'Roboto Slab': RobotoSlab_700Bold,
};
