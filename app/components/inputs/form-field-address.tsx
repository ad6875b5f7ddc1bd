import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { getElementIds } from '../library/test-ids';
import { FormIcon, FormLabel } from './form-parts';
import type { AddressFieldConfig, StyledRow } from './form-field.types';

const DEFAULT_PARTS = ['city', 'state', 'zip'];

const startingText = (value: unknown): string => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');

export const FormFieldAddress = (row: AddressFieldConfig & StyledRow) => {
  const { valueKeys = DEFAULT_PARTS, onChange, disabled = false, styles } = row;
  const translate = useTranslate();
  const [parts, setParts] = useState<Record<string, string>>(() =>
    Object.fromEntries(valueKeys.map((part) => [part, startingText(row[part])])),
  );
  return (
    <View style={[styles.container, row.containerStyle]}>
      <FormIcon {...row} />
      <View style={styles.addressContainer}>
        {valueKeys.map((part) => (
          <View key={part} style={styles.addressValueContainer}>
            <FormLabel {...row} label={translate(`formField.labels.${part}`)} size="small" />
            <TextInput
              allowFontScaling={false}
              editable={!disabled}
              onChangeText={(text) => {
                setParts((held) => ({ ...held, [part]: text }));
                onChange(text, part);
              }}
              placeholder={translate(`formField.placeholder.${part}`)}
              placeholderTextColor={styles.placeholder}
              style={[styles.value, row.valueStyle]}
              underlineColorAndroid="transparent"
              value={parts[part] ?? ''}
              {...getElementIds('formField', 'address', part)}
            />
          </View>
        ))}
      </View>
    </View>
  );
};
