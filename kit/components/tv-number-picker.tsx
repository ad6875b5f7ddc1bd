/*
 * Lets the user step a number up and down within a range. The number and the blocked side are kept
 * in local state, and each move updates both together. The sequence picker draws the buttons and
 * receives the blocked side as its disabled prop.
 */
import { memo, useState } from 'react';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { NumberForPicker } from './number-for-picker';
import { NEXT, PREVIOUS, TvSequencePicker } from './tv-sequence-picker';
import type { DisabledSide } from './tv-sequence-picker';

export interface TvNumberPickerProps {
  start?: number;
  end?: number;
  step?: number;
  /** Used only for the first render. */
  initialValue?: number;
  disabled?: boolean;
  /** Displays the number, which it receives as `value`. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const createStyles = ({ fontSizes }: TvTheme) => ({
  numberContainer: { justifyContent: 'center', alignItems: 'center' } as ViewStyle,
  text: { fontSize: fontSizes.big } as TextStyle,
});

/** The side whose next step would leave the range, or true if neither step fits. */
export const getBlockedSide = (value: number, step: number, lower: number, upper: number): DisabledSide => {
  // Landing exactly on a bound is allowed. At 7 with step 5 between 0 and 10, 12 is too high but 2
  // fits, so only next is blocked.
  const [isAtEnd, isAtStart] = [value + step > upper, value - step < lower];
  if (isAtEnd && isAtStart) return true;
  if (isAtEnd) return NEXT;
  return isAtStart && PREVIOUS;
};

export const TvNumberPicker = memo(function TvNumberPicker({
  start = 0,
  end = Infinity,
  step = 1,
  initialValue = 0,
  disabled = false,
  children,
  style,
}: TvNumberPickerProps) {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  // The bounds may be given in either order: a start of 10 and an end of 0 still mean 0 to 10.
  const lower = Math.min(start, end);
  const upper = Math.max(start, end);
  // An initial value outside the range moves to the nearest bound, so 15 between 0 and 10 becomes
  // 10.
  const [value, setValue] = useState(() => Math.max(lower, Math.min(upper, initialValue)));
  // The blocked side doesn't change while the picker is disabled.
  const [side, setSide] = useState<DisabledSide>(() => disabled || getBlockedSide(value, step, lower, upper));
  // The side is worked out from the new number, because `value` still holds the old one until the
  // next render.
  const move = (next: number) => {
    if (!disabled) setSide(getBlockedSide(next, step, lower, upper));
    setValue(next);
  };
  return (
    <TvSequencePicker
      value={value}
      onNext={() => move(value + step)}
      onPrevious={() => move(value - step)}
      disabled={side}
      previous="remove"
      next="add"
      style={style}
    >
      {children ?? <NumberForPicker styles={styles} />}
    </TvSequencePicker>
  );
});
