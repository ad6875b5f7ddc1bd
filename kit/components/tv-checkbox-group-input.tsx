import { memo } from 'react';
import { View } from 'react-native';
import { getFieldStyles } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography/tv-text';
import { toKey, toRowProps } from './field-props';
import type { FieldOption, FormFieldProps } from './field-props';
import { TvCheckboxItem } from './tv-checkbox-item';
import { TvHelperText } from './tv-helper-text';
import { TvSelectionList } from './tv-selection-list';

export interface TvCheckboxGroupInputProps extends FormFieldProps<readonly unknown[]> {
  options?: readonly FieldOption[];
  [rowProp: string]: unknown;
}

export const TvCheckboxGroupInput = memo(function TvCheckboxGroupInput({
  label,
  value,
  name,
  labelStyle,
  onChange,
  hasError,
  errorInfo,
  options = [],
  ...props
}: TvCheckboxGroupInputProps) {
  const theme = useTvThemeMode();
  return (
    <View role="group" aria-label={label}>
      <TvSelectionList
        multiple
        values={value}
        onChange={onChange as ((selection: never) => void) | undefined}
        header={<TvText style={labelStyle}>{label}</TvText>}
      >
        {options.map((option) => {
          const row = toRowProps(option);
          return <TvCheckboxItem {...props} {...row} key={toKey(row.value)} />;
        })}
      </TvSelectionList>
      {errorInfo?.errorMessage ? (
        <TvHelperText variant="error" style={getFieldStyles(theme).helperText}>
          {errorInfo.errorMessage}
        </TvHelperText>
      ) : null}
    </View>
  );
});
