import { Switch as NativeSwitch } from 'react-native';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface SwitchProps {
  value?: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
  color?: string;
  id?: string | readonly string[];
  label?: string;
}

/** Shows its owner's value only: an owner that ignores a change sees the switch spring back. */
export const ToggleSwitch = ({ value = false, onChange, disabled = false, color, id, label = '' }: SwitchProps) => {
  const { LIGHT_BLUE, FORM_FIELD_BORDER, WHITE } = useAppTheme();
  return (
    <NativeSwitch
      accessibilityLabel={label || undefined}
      // The browser's switch has a colour of its own for a knob that is on.
      {...({ activeThumbColor: WHITE } as object)}
      disabled={disabled}
      onValueChange={onChange}
      thumbColor={WHITE}
      trackColor={{ true: color ?? LIGHT_BLUE, false: FORM_FIELD_BORDER }}
      value={value}
      {...getElementIds(id ?? label, 'switch')}
    />
  );
};
