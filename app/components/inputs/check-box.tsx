/*
 * Draws a checkbox as a pressable icon whose state belongs to the caller. The `checked` prop
 * selects the icon, the accessibility state and the test ids, and a press reports the opposite
 * value together with the box's name.
 */
import { TouchableOpacity } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

type Name = string | number;

export interface CheckBoxProps {
  /** Controlled: a press only calls `onChange` with the opposite value. */
  checked?: boolean;
  /**
   * `name` is handed back unchanged, so one handler can serve several boxes.
   */
  onChange?: (checked: boolean, name: Name) => void;
  name?: Name;
  disabled?: boolean;
  color?: string;
  /**
   * Applied to the icon after the default size and colour, so a colour in here wins over `color`.
   */
  style?: StyleProp<TextStyle>;
  /**
   * Applied to the touchable area and can replace its horizontal padding of 15.
   */
  containerStyle?: StyleProp<ViewStyle>;
  id?: string | readonly string[];
  /** The name for screen readers. The visible label is next to the box. */
  label?: string;
}

const noAction = () => undefined;

export const CheckBox = ({
  checked = false,
  onChange = noAction,
  name = '',
  disabled = false,
  color,
  style,
  containerStyle,
  id = '',
  label,
}: CheckBoxProps) => {
  const { CHECKBOX } = useAppTheme();
  // A disabled box shows the `block` icon instead of either glyph. Whether it is checked then
  // remains readable from the accessibility state and the test ids.
  const glyph = checked ? 'check-box' : 'check-box-outline-blank';
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="checkbox"
      accessibilityState={{ checked, disabled }}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={12}
      onPress={() => onChange(!checked, name)}
      style={[{ paddingHorizontal: 15 }, containerStyle]}
      {...getElementIds(id, checked ? 'checked' : 'unchecked')}
    >
      <Icon name={disabled ? 'block' : glyph} style={[{ fontSize: 20, color: color ?? CHECKBOX }, style]} />
    </TouchableOpacity>
  );
};
