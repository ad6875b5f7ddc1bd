import { StyleSheet, TouchableOpacity } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface RadioButtonProps {
  selected?: boolean;
  disabled?: boolean;
  onSelect?: (selected: boolean, keyName: string) => void;
  keyName?: string;
  /** The name for screen readers. The visible label is next to the button. */
  label?: string;
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
}

const noAction = () => undefined;

/** A controlled radio button. */
export const RadioButton = ({
  selected = false,
  disabled = false,
  onSelect = noAction,
  keyName = '',
  color,
  containerStyle,
  style,
  label,
}: RadioButtonProps) => {
  const { PRIMARY, WHITE, nightMode } = useAppTheme();
  // The red ring is hard to see on the dark background of night mode.
  const ringColor = color ?? (nightMode ? WHITE : PRIMARY);
  const chosen = selected ? 'radio-button-checked' : 'radio-button-unchecked';
  return (
    <TouchableOpacity
      accessibilityLabel={label}
      accessibilityRole="radio"
      aria-checked={selected}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onSelect(!selected, keyName)}
      style={[styles.area, containerStyle]}
      {...getElementIds(keyName, 'radio')}
    >
      <Icon name={disabled ? 'block' : chosen} size={20} style={[{ color: ringColor }, style]} />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  area: { minWidth: 32, minHeight: 32, alignItems: 'center', justifyContent: 'center' },
});
