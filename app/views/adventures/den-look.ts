/*
 * Turns the name of a den into a translated title and a pair of colours, with a fallback for a
 * missing den.
 */
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { denColorKey } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';

/** Without a den, the title only says "adventures". */
export const useDenTitle = (den?: string | null): string => useTranslate()(`adventures.${den ?? 'null'}.title`);

export const useDenColors = (den?: string | null) => {
  const { RANK_COLORS, RANK_FONT_COLORS } = useAppTheme(true);
  const key = denColorKey(den ?? '');
  const background = RANK_COLORS[key];
  // Without a background for the key, the text colour is undefined as well. If only the font
  // colour is missing, the background itself is the starting colour that readableColor receives.
  return { background, text: background && readableColor(RANK_FONT_COLORS[key] ?? background, background) };
};
