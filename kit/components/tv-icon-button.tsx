/*
 * Wraps an icon in a touchable area and gives it a name for screen readers. The remaining props go
 * on to the icon, where a `color` replaces the default.
 */
import { memo } from 'react';
import type { AccessibilityProps, ViewStyle } from 'react-native';
import { TouchableHighlight } from 'react-native';
import { useTvThemeMode } from '../theme/theme-provider';
import { readableText } from '../theme/readable-text';
import { TvIcon } from './tv-icon';
import type { TvIconProps } from './tv-icon';

export interface TvIconButtonProps extends TvIconProps, AccessibilityProps {
  onPress: () => void;
  /**
   * A plain object, not an array, because it is spread over the default style.
   */
  style?: ViewStyle;
  /**
   * Blocks presses, fades the button to 0.6 and is reported in the accessibility state, where the
   * caller's own `disabled` takes precedence.
   */
  disabled?: boolean;
  testID?: string;
}

/**
 * Turns `filter-list` into "filter list", the last choice after `accessibilityLabel` and `label`.
 */
const spokenName = (name: string) => name.replace(/-/g, ' ');

/** A round button with an icon. Give it an `accessibilityLabel`, or screen readers read out the name of the icon. */
export const TvIconButton = memo(function TvIconButton({
  onPress,
  style,
  disabled = false,
  testID,
  accessibilityLabel,
  accessibilityHint,
  accessibilityState,
  ...icon
}: TvIconButtonProps) {
  const theme = useTvThemeMode();
  const { borderRadius, colors, spacing } = theme;
  return (
    <TouchableHighlight
      role="button"
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel || icon.label || spokenName(icon.name)}
      accessibilityHint={accessibilityHint}
      accessibilityState={{ disabled, ...accessibilityState }}
      aria-expanded={accessibilityState?.expanded}
      testID={testID}
      disabled={disabled}
      onPress={() => onPress()}
      underlayColor={colors.selectedElementBackground}
      hitSlop={4}
      style={{ overflow: 'hidden', borderRadius: borderRadius.buttons, padding: spacing(0.8), opacity: disabled ? 0.6 : 1, ...style }}
    >
      <TvIcon color={readableText(theme, colors.informative, 18)} {...icon} />
    </TouchableHighlight>
  );
});
