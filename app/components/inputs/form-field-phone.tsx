import { useState } from 'react';
import { TextInput, View } from 'react-native';
import type { TextStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import { Select } from './picker';
import { FormIcon, FormLabel } from './form-parts';
import type { PhoneFieldConfig, PhonePart, StyledRow } from './form-field.types';

const HOME_COUNTRY = '636';

export const FormFieldPhone = (row: PhoneFieldConfig & StyledRow) => {
  const { onChange, contryCodes, extensionFlag = false, disabled = false, styles } = row;
  const [parts, setParts] = useState<Record<PhonePart, string>>({
    countryId: row.countryId || HOME_COUNTRY,
    areaCode: row.areaCode ?? '',
    prefix: row.prefix ?? '',
    lineNumber: row.lineNumber ?? '',
    extension: row.extension ?? '',
  });

  const edit = (part: PhonePart, text: string) => {
    setParts((held) => ({ ...held, [part]: text }));
    onChange(text, part);
  };

  const separator = (text: string) => <AppText style={[styles.valuePhoneSeparator, row.valueStyle]}>{text}</AppText>;
  const input = (part: PhonePart, placeholder: string, width: TextStyle) => (
    <TextInput
      allowFontScaling={false}
      editable={!disabled}
      keyboardType="numeric"
      onChangeText={(text) => edit(part, text)}
      placeholder={placeholder}
      placeholderTextColor={styles.placeholder}
      returnKeyType="next"
      style={[styles.valuePhone, width, row.valueStyle]}
      underlineColorAndroid="transparent"
      value={parts[part]}
      {...getElementIds('formField', 'phone', part)}
    />
  );

  return (
    <View style={[styles.container, row.containerStyle]}>
      <FormIcon {...row} />
      <View style={styles.valueContainer}>
        <FormLabel {...row} size="small" />
        <View style={styles.phoneContainer}>
          {contryCodes ? (
            <View style={styles.pickerContainer}>
              <Select
                disabled={disabled}
                onChange={(id) => edit('countryId', String(id))}
                selected={parts.countryId}
                values={contryCodes.map(({ id, name }) => ({ label: name, value: id }))}
              />
            </View>
          ) : null}
          <View style={styles.areaCodeContainer}>
            {separator('(')}
            {input('areaCode', 'area', styles.valuePhoneArea)}
            {separator(')')}
            {input('prefix', 'prefix', styles.valuePhonePrefix)}
            {separator('-')}
            {input('lineNumber', 'number', styles.valuePhoneNumber)}
            {extensionFlag ? separator('-') : null}
            {extensionFlag ? input('extension', 'ext', styles.valuePhoneExt) : null}
          </View>
        </View>
      </View>
    </View>
  );
};
