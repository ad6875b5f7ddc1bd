/*
 * Turns a list of options into segments and places them in a single-choice selection list. The
 * picker keeps no selection itself: the initial value and the pick callback go straight to that
 * list. Children, when given, take the place of the generated segments.
 */
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvPickerItem } from './tv-picker-item';
import { TvSelectionList } from './tv-selection-list';

/**
 * A plain string is shorthand for this shape: 'A' becomes an option whose label and value are both
 * 'A'.
 */
interface PickerOption {
  label: string;
  value: unknown;
}

// The caller knows the type of its own options' values.
type AnyValue = ReturnType<typeof JSON.parse>;

interface TvPickerProps {
  onPick: (value: AnyValue) => void;
  /** Used only for the first render. */
  initialValue?: unknown;
  options?: readonly (string | PickerOption)[];
  /**
   * `options`, `disabled` and `selectedStyle` affect only generated segments, so custom children
   * must set their own.
   */
  children?: ReactNode;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  selectedStyle?: StyleProp<ViewStyle>;
  allowDeselect?: boolean;
}

/**
 * A shared constant, because an array literal as the default would be new in each render and
 * defeat the memoised items.
 */
const NO_OPTIONS: readonly string[] = [];

const createStyles = ({ colors, roundness }: TvTheme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'stretch',
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: roundness,
    overflow: 'hidden',
  } as ViewStyle,
});

/** A row of equally wide segments. The user selects one of them or none. */
export const TvPicker = ({
  onPick,
  initialValue = null,
  options = NO_OPTIONS,
  children,
  disabled = false,
  style,
  selectedStyle,
  allowDeselect = true,
}: TvPickerProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  // Keys come from the value turned into a string, so values must differ in that form: 1 and '1'
  // would clash, and so would two plain objects.
  const items = useMemo(
    () =>
      options
        .map((option) => (typeof option === 'string' ? { label: option, value: option } : option))
        .map(({ label, value }) => (
          <TvPickerItem
            key={String(value)}
            label={label}
            value={value}
            selected={false}
            selectedStyle={selectedStyle}
            allowDeselect={allowDeselect}
            disabled={disabled}
          />
        )),
    [allowDeselect, disabled, options, selectedStyle],
  );
  return (
    <TvSelectionList
      multiple={false}
      initialValue={initialValue}
      onChange={onPick}
      allowDeselect={allowDeselect}
      verticalDivider
      style={[styles.row, style]}
    >
      {children ?? items}
    </TvSelectionList>
  );
};
