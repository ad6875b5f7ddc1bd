/*
 * Adds an arrow to the anchor that turns and takes the informative colour while open. The
 * remaining props are spread last, so a `right` among them would replace the arrow.
 */
import { useTvThemeMode } from '../theme/theme-provider';
import { TvAnchor } from './tv-anchor';
import type { TvAnchorProps } from './tv-anchor';
import { TvRotateIcon } from './tv-rotate-icon';

interface TvDropdownAnchorProps extends TvAnchorProps {
  indicatorIconName?: string;
}

export const TvDropdownAnchor = ({ indicatorIconName = 'expand-more', open = false, theme, ...anchorProps }: TvDropdownAnchorProps) => {
  const { colors } = useTvThemeMode(theme);
  return (
    <TvAnchor
      open={open}
      theme={theme}
      right={<TvRotateIcon iconName={indicatorIconName} isRotated={open} style={{ color: open ? colors.informative : colors.text }} />}
      {...anchorProps}
    />
  );
};
