import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';

/** The colour, as strong as it must be to be read on screens and on cards. */
export const onGround = (color: string, { nightMode, BACKGROUND, BACKGROUND_DARKEN }: AppTheme): string =>
  // The ground that is harder to stand out from: the cards at night, the screen by day.
  readableColor(color, nightMode ? BACKGROUND : BACKGROUND_DARKEN, 4.5);
