/*
 * Draws a slider between two optional icons. Each movement is stored in local state, which feeds
 * the slider's position, and is then reported through `onChange`. A later change of the `value`
 * property doesn't move the slider.
 */
import { createElement, isValidElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Slider } from 'app/platform/slider';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';
import type { SliderProps } from './form-field.types';

const noAction = () => undefined;

/** A slider. Only the initial `value` is used. Afterwards, the slider follows the user's finger. */
export const SliderField = ({
  value,
  min = 0,
  max = 2,
  step = 0.1,
  onChange = noAction,
  disabled = false,
  iconLeft,
  iconRight,
  iconStyle,
  containerStyle,
  label,
}: SliderProps) => {
  const { LIGHT_BLUE, FORM_FIELD_BORDER, FORM_FIELD_TEXT } = useAppTheme();
  const [shown, setShown] = useState(value);
  // Accepts an icon name, a finished element or a component. Only a named icon gets the theme
  // colour and `iconStyle`.
  const drawIcon = (icon: SliderProps['iconLeft']) => {
    if (!icon) return null;
    // Names must be handled before the last line, since `createElement` would take a string for
    // the name of a native element. `iconStyle` comes second, so it can override the colour.
    if (typeof icon === 'string') return <Icon name={icon} style={[{ color: FORM_FIELD_TEXT }, iconStyle]} />;
    // An element is drawn as it is, while a component is created without properties and so must
    // work without them.
    return isValidElement(icon) ? icon : createElement(icon as Extract<typeof icon, (...props: never[]) => unknown>);
  };
  return (
    <View style={[styles.row, containerStyle]}>
      {drawIcon(iconLeft)}
      <Slider
        accessibilityLabel={label}
        disabled={disabled}
        maximumTrackTintColor={FORM_FIELD_BORDER}
        maximumValue={max}
        minimumTrackTintColor={LIGHT_BLUE}
        minimumValue={min}
        onValueChange={(next) => {
          // The new value has to be stored as well, or the slider would be given its old position
          // again on the next render.
          setShown(next);
          onChange(next);
        }}
        step={step}
        style={styles.slider}
        thumbTintColor={LIGHT_BLUE}
        value={shown}
      />
      {drawIcon(iconRight)}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  slider: { flex: 1, height: 40, marginHorizontal: 8 },
});
