/*
 * Draws a switch whose position follows `selected`. A press only reports the wanted value through
 * `onSelect`, so the caller has to pass it back for the switch to stay there.
 */
import { Switch } from 'react-native';
import Color from 'color';
import { colors as palette } from '../theme/colors';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';

interface TvSwitchProps {
  selected?: boolean;
  disabled?: boolean;
  onSelect?: (selected: boolean) => void;
  theme?: PartialTheme | null;
  accessibilityLabel?: string;
  testID?: string;
}

export const TvSwitch = ({
  selected = false,
  disabled = false,
  onSelect,
  theme: partialTheme,
  accessibilityLabel,
  testID,
}: TvSwitchProps) => {
  const { colors } = useTvThemeMode(partialTheme);
  // Disabled is tested first, so a disabled switch is grey even while it is on.
  const thumb = disabled ? palette.grayScale.gray4 : selected ? colors.informative : colors.topSurface;
  // Computed for the current state, so `trackColor` can take the same value for on and off.
  const track = selected && !disabled ? Color(colors.informative).lighten(0.4).hex() : palette.grayScale.gray3;
  // The browser's switch uses separate colours while it is on.
  const browserProps = { activeThumbColor: thumb, activeTrackColor: track } as object;
  return (
    <Switch
      value={selected}
      disabled={disabled}
      onValueChange={onSelect}
      thumbColor={thumb}
      trackColor={{ false: track, true: track }}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      {...browserProps}
    />
  );
};
