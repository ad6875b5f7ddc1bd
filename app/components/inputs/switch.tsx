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

/** A controlled switch. If the parent component ignores a change, the switch moves back. */
export const ToggleSwitch = ({ value = false, onChange, disabled = false, color, id, label = '' }: SwitchProps) => {
  const { LIGHT_BLUE, FORM_FIELD_BORDER, WHITE } = useAppTheme();
  return (
    <NativeSwitch
      accessibilityLabel={label || undefined}
      // In browsers, the thumb has a separate colour while the switch is on.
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
