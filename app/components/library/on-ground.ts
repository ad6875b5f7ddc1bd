import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { readableColor } from 'kit/utils/colors';

/** Returns the colour with enough contrast to be readable on screens and on cards. */
export const onGround = (color: string, { nightMode, BACKGROUND, BACKGROUND_DARKEN }: AppTheme): string =>
  // Compares with the background that gives less contrast: the cards at night, the screen by day.
  readableColor(color, nightMode ? BACKGROUND : BACKGROUND_DARKEN, 4.5);
