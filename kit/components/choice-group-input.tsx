/*
 * Makes memoised form fields that show a labelled list of options as selectable rows. The factory
 * fixes the row component, the single or multiple mode and the error rule once; the field it
 * returns turns each option into a row and hands the value and `onChange` to `TvSelectionList`.
 * Any error text goes below the rows.
 */
import { memo } from 'react';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { getFieldStyles } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography';
import { toKey, toRowProps } from './field-props';
import type { FieldOption, FormFieldProps } from './field-props';
import { TvHelperText } from './tv-helper-text';
import { TvSelectionList } from './tv-selection-list';

export interface ChoiceGroupInputProps<V> extends FormFieldProps<V> {
  options?: readonly FieldOption[];
  /** All other props are passed to every row. */
  [rowProp: string]: unknown;
}

interface GroupKind {
  /**
   * `never` lets a component with any props be given here; the factory casts it back before
   * rendering it.
   */
  Row: ComponentType<never>;
  multiple: boolean;
  /** Whether the error text is shown only when `hasError` is set. */
  needsErrorFlag: boolean;
}

/** Creates a form field with several rows, of which the user selects one or many. */
export const choiceGroupInput = <V,>(displayName: string, { Row, multiple, needsErrorFlag }: GroupKind) => {
  const ChoiceRow = Row as ComponentType<Record<string, unknown>>;
  // The props named here are taken out so that they don't reach the rows; what remains in `props`
  // is spread onto each row.
  const GroupInput = ({
    label,
    value,
    name,
    labelStyle,
    onChange,
    hasError,
    errorInfo,
    options = [],
    ...props
  }: ChoiceGroupInputProps<V>) => {
    const theme = useTvThemeMode();
    // The list gets the value under one name only: `values` when many rows can be selected,
    // `value` when one can.
    const selection = multiple ? { values: value as readonly unknown[] | undefined } : { value };
    return (
      <View role={multiple ? 'group' : 'radiogroup'} aria-label={label}>
        <TvSelectionList
          multiple={multiple}
          {...selection}
          onChange={onChange as ((selection: never) => void) | undefined}
          header={<TvText style={labelStyle}>{label}</TvText>}
        >
          {options.map((option) => {
            const row = toRowProps(option);
            // An option's own props come last and so win over the shared ones. The key includes
            // the type, so 1 and '1' become "number-1" and "string-1" and don't clash.
            return <ChoiceRow {...props} {...row} key={toKey(row.value)} />;
          })}
        </TvSelectionList>
        {errorInfo?.errorMessage && (hasError || !needsErrorFlag) ? (
          <TvHelperText variant="error" style={getFieldStyles(theme).helperText}>
            {errorInfo.errorMessage}
          </TvHelperText>
        ) : null}
      </View>
    );
  };
  GroupInput.displayName = displayName;
  return memo(GroupInput);
};
