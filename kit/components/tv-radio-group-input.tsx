import { memo } from 'react';
import { View } from 'react-native';
import { getFieldStyles } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography/tv-text';
import { toKey, toRowProps } from './field-props';
import type { FieldOption, FormFieldProps } from './field-props';
import { TvRadioItem } from './tv-radio-item';
import { TvHelperText } from './tv-helper-text';
import { TvSelectionList } from './tv-selection-list';

export interface TvRadioGroupInputProps extends FormFieldProps<unknown> {
  options?: readonly FieldOption[];
  [rowProp: string]: unknown;
}

export const TvRadioGroupInput = memo(function TvRadioGroupInput({
  label,
  value,
  name,
  labelStyle,
  onChange,
  hasError,
  errorInfo,
  options = [],
  ...props
}: TvRadioGroupInputProps) {
  const theme = useTvThemeMode();
  return (
    <View role="radiogroup" aria-label={label}>
      <TvSelectionList
        multiple={false}
        value={value}
        onChange={onChange as ((selection: never) => void) | undefined}
        header={<TvText style={labelStyle}>{label}</TvText>}
      >
        {options.map((option) => {
          const row = toRowProps(option);
          return <TvRadioItem {...props} {...row} key={toKey(row.value)} />;
        })}
      </TvSelectionList>
      {hasError && errorInfo?.errorMessage ? (
        <TvHelperText variant="error" style={getFieldStyles(theme).helperText}>
          {errorInfo.errorMessage}
        </TvHelperText>
      ) : null}
    </View>
  );
});
