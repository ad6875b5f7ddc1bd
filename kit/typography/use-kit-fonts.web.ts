import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import { BOLD_FONT_FILES, FONT_FILES } from './font-files';

const STYLE_ID = 'kit-fonts';

const face = (family: string, file: number, weight: string) =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");font-weight:${weight};font-display:swap}`;

/** Families named after a weight apply to every weight. Otherwise the browser would embolden a font that is already bold. */
const declareFonts = () => {
  if (typeof document === 'undefined' || document.getElementById(STYLE_ID)) return;
  const style = document.createElement('style');
  style.id = STYLE_ID;
  style.textContent = Object.entries(FONT_FILES)
    .map(([family, file]) => {
      const bold = BOLD_FONT_FILES[family];
      return bold ? face(family, file, '100 500') + face(family, bold, '600 900') : face(family, file, '100 900');
    })
    .join('\n');
  document.head.appendChild(style);
  // Icons load their font when they are first drawn. Loading it now avoids that wait.
  loadAsync(MaterialIcons.font).catch(() => undefined);
};

declareFonts();

/** Always true: the browser shows text at once and changes the font when it has loaded. */
export const useKitFonts = (): boolean => true;
