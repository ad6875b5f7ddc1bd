/*
 * Wraps a checkbox row as a controlled form field with an error text below. The tick follows
 * `value`, so a press changes nothing on screen until the caller passes the new value back.
 */
import { memo, useCallback } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { getFieldStyles } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { FormFieldProps } from './field-props';
import { TvCheckboxItem } from './tv-checkbox-item';
import { TvHelperText } from './tv-helper-text';

export interface TvCheckboxInputProps extends FormFieldProps<unknown> {
  children?: ReactNode;
  /**
   * Other props go to the row, but those that the field sets itself win, because they come after
   * the spread.
   */
  [rowProp: string]: unknown;
}

/** A single checkbox as a form field. It reports true when ticked, and null when the tick is removed. */
export const TvCheckboxInput = memo(function TvCheckboxInput({
  label,
  value,
  name,
  labelStyle,
  onChange,
  hasError = false,
  errorInfo,
  children,
  ...props
}: TvCheckboxInputProps) {
  const theme = useTvThemeMode();
  // Any truthy value counts as ticked, so pressing while the value is "yes" reports null.
  const press = useCallback(() => onChange?.(value ? null : true), [onChange, value]);
  return (
    <View>
      <TvCheckboxItem
        {...props}
        label={label}
        value={value}
        color={hasError ? theme.colors.error : undefined}
        selected={Boolean(value)}
        onPress={press}
      >
        {children}
      </TvCheckboxItem>
      {hasError && errorInfo?.errorMessage ? (
        <TvHelperText variant="error" style={getFieldStyles(theme).immediateHelperText}>
          {errorInfo.errorMessage}
        </TvHelperText>
      ) : null}
    </View>
  );
});
