import type { ChangeEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderProps } from './slider.types';

/** The browser's own slider supports the arrow keys and tells screen readers its value. */
export const Slider = ({
  accessibilityLabel,
  value,
  minimumValue,
  maximumValue,
  step,
  onValueChange,
  disabled,
  thumbTintColor,
  style,
}: SliderProps) => (
  <input
    aria-label={accessibilityLabel}
    disabled={disabled}
    max={maximumValue}
    min={minimumValue}
    onChange={({ target }: ChangeEvent<HTMLInputElement>) => onValueChange(Number(target.value))}
    step={step}
    style={{ minWidth: 0, accentColor: thumbTintColor, ...(StyleSheet.flatten(style) as object) }}
    type="range"
    value={value}
  />
);
