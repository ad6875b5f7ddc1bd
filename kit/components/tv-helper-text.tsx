/*
 * Colours a caption by its variant and marks errors as alerts for screen readers, unless the
 * caller's props say otherwise.
 */
import type { ThemeColors } from '../theme/types';
import { readableText } from '../theme/readable-text';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvCaption } from '../typography';
import type { TypographyProps } from '../typography';

/** A line below a field, with a hint or an error. */
export const TvHelperText = ({ variant = 'informative', ...props }: TypographyProps) => {
  const theme = useTvThemeMode();
  // A variant that is not a colour of the theme takes the normal text colour.
  const color = theme.colors[variant as keyof ThemeColors] ?? theme.colors.text;
  const isError = variant === 'error';
  return (
    <TvCaption
      accessibilityLiveRegion={isError ? 'polite' : undefined}
      role={isError ? 'alert' : undefined}
      {...props}
      color={readableText(theme, color)}
    />
  );
};
