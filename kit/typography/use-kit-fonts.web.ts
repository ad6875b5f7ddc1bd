import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import { BOLD_FONT_FILES, FONT_FILES } from './font-files';

const STYLE_ID = 'kit-fonts';

const face = (family: string, file: number, weight: string) =>
  `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");font-weight:${weight};font-display:swap}`;

/** Families named after a weight take every weight, or the browser would draw bold text on top of a bold font. */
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
  // Icons ask for their font themselves when drawn; asking now only saves the wait.
  loadAsync(MaterialIcons.font).catch(() => undefined);
};

declareFonts();

/** The browser draws text at once and swaps the fonts in, so nothing has to wait. */
export const useKitFonts = (): boolean => true;
