/*
 * Draws one floating button in the bottom right corner, through a portal, and provides the style
 * and icon helpers that the button group shares. The caller's `style` is applied after the base
 * style and can override it.
 */
import type { ReactElement } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { FAB } from 'react-native-paper';
import type { FABProps } from 'react-native-paper';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';
import { TvPortal } from './material';

export type FABMode = 'primary' | 'accent';

interface TvFABProps {
  handler: () => void;
  icon?: string | null;
  image?: ReactElement | null;
  label?: string;
  /**
   * By default a readable colour is computed against the mode's own background. A background
   * passed in `style` isn't taken into account, so it may need a `color` to go with it.
   */
  color?: string | null;
  disabled?: boolean;
  /** The button is drawn above all screens, so hide it when its own screen loses the focus. */
  visible?: boolean;
  loading?: boolean;
  mode?: FABMode;
  style?: StyleProp<ViewStyle>;
  /**
   * Falls back to the label, then to the icon's name. A button with only a picture has neither and
   * needs this.
   */
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * With `right` and `bottom` at 0, the margin alone keeps the button 16 away from both edges.
 */
export const getFABStyle = ({ colors }: TvTheme, mode: FABMode): ViewStyle => ({
  position: 'absolute',
  right: 0,
  bottom: 0,
  margin: 16,
  backgroundColor: mode === 'accent' ? colors.accent : colors.primary,
});

/** A picture replaces the icon. */
export const getFABIcon = (icon?: string | null, image?: ReactElement | null): NonNullable<FABProps['icon']> =>
  (image ? () => image : (icon ?? '')) as NonNullable<FABProps['icon']>;

export const TvFAB = ({
  handler,
  icon = null,
  image = null,
  label = '',
  color = null,
  disabled = false,
  visible = true,
  loading = false,
  mode = 'primary',
  style,
  accessibilityLabel,
  testID,
}: TvFABProps) => {
  const theme = useTvThemeMode();
  // Removed rather than shrunk: the keyboard could still reach a shrunken button on every other screen.
  if (!visible) return null;
  const base = getFABStyle(theme, mode);
  return (
    <TvPortal>
      <FAB
        icon={getFABIcon(icon, image)}
        label={label || undefined}
        accessibilityLabel={accessibilityLabel ?? (label || icon || undefined)}
        color={color || readableColor(theme.colors.label, base.backgroundColor as ColorValue as string)}
        disabled={disabled}
        loading={loading}
        onPress={handler}
        style={[base, style]}
        testID={testID}
      />
    </TvPortal>
  );
};
