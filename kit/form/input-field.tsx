/*
 * Returns a memoised component that translates between the form's props and those of an input, so
 * that inputs with differently named change events share one interface.
 */
import { memo } from 'react';
import type { ComponentType } from 'react';
import { TvHelperText } from '../components/tv-helper-text';
import { useTvThemeMode } from '../theme/theme-provider';
import type { ValidationResult } from './types';

export interface InputFieldProps {
  hasError?: boolean;
  errorInfo?: Partial<ValidationResult>;
  onChange?: (value: unknown) => void;
  [prop: string]: unknown;
}

/** Wraps an input of the kit, adding its error text and reporting its changes to the form. */
export const getInputField = (Component: ComponentType<never>, changeProp = 'onChange') => {
  const Input = Component as unknown as ComponentType<Record<string, unknown>>;
  // Each call creates a new component type, so call it outside rendering; otherwise the input
  // would be mounted anew and lose its focus.
  return memo(function InputField({ hasError = false, errorInfo, onChange, ...inputProps }: InputFieldProps) {
    const { singleSpace } = useTvThemeMode();
    // With 'onChangeText' the input gets a prop of that name. `inputProps` is spread later, so an
    // equally named prop in it replaces this one.
    const change = { [changeProp]: (value: unknown) => onChange?.(value) };
    return (
      <>
        <Input {...change} showInlineValidation hasError={hasError} aria-invalid={hasError} {...inputProps} />
        {hasError && errorInfo?.errorMessage ? (
          <TvHelperText variant="error" aria-live="polite" style={{ paddingHorizontal: 2 * singleSpace }}>
            {errorInfo.errorMessage}
          </TvHelperText>
        ) : null}
      </>
    );
  });
};
