/*
 * Provides two bars with an outlined action button, one with a date input beside it and one
 * without. The first keeps the chosen date in local state and hands it over only when the button
 * is pressed. The second is attached to the first as its `Button` property, and both share the
 * same styles.
 */
import { useState } from 'react';
import type { ComponentProps, ComponentType } from 'react';
import { View } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvButton } from './tv-button';
import { TvDatePicker } from './tv-date-picker';
import { createRequirementStyles } from './requirement-styles';

type DatePickerProps = ComponentProps<typeof TvDatePicker>;

interface TvRequirementActionBarProps {
  onAction: (date: Date) => void;
  actionLabel: string;
  /**
   * A replacement must be controlled: it shows `value` and reports changes through `onChange`, or
   * the submitted date stays the same.
   */
  DateInputComponent?: ComponentType<DatePickerProps>;
  /**
   * Replaces the default empty label as a whole, so a caller that passes other props must include
   * the label too.
   */
  datePickerProps?: Omit<DatePickerProps, 'value' | 'onChange'>;
  /**
   * Blocks only the button; the date can still be changed.
   */
  disabled?: boolean;
}

const NO_LABEL = { label: '' };

const ActionBar = ({
  onAction,
  actionLabel,
  DateInputComponent = TvDatePicker,
  datePickerProps = NO_LABEL,
  disabled = false,
}: TvRequirementActionBarProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createRequirementStyles);
  // Until the user changes it, the date is the time when the bar was first shown.
  const [date, setDate] = useState(() => new Date());
  return (
    <View style={styles.actionBar}>
      <View style={styles.actionDate}>
        <DateInputComponent {...datePickerProps} value={date} onChange={setDate} />
      </View>
      <TvButton
        mode="outlined"
        label={actionLabel}
        disabled={disabled}
        onPress={() => onAction(date)}
        style={styles.actionButton}
        contentStyle={COMPACT}
      />
    </View>
  );
};

/**
 * Can stand below ActionBar because it is read only during rendering, after the module has loaded.
 */
const COMPACT = { minHeight: 44 } as const;

interface TvActionProps {
  onAction: () => void;
  actionLabel: string;
  disabled?: boolean;
}

/**
 * The press handler calls `onAction` without arguments, so the press event doesn't reach the
 * caller.
 */
const TvAction = ({ onAction, actionLabel, disabled = false }: TvActionProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createRequirementStyles);
  return (
    <View style={styles.actionBar}>
      <TvButton
        mode="outlined"
        label={actionLabel}
        disabled={disabled}
        onPress={() => onAction()}
        style={styles.actionButton}
        contentStyle={COMPACT}
      />
    </View>
  );
};

/** Submits the selected requirements with a date. `TvRequirementActionBar.Button` is an action without a date. */
export const TvRequirementActionBar = Object.assign(ActionBar, { Button: TvAction, displayName: 'TvRequirementActionBar' });
