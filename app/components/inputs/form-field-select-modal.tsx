import { useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import { FormIcon, FormLabel } from './form-parts';
import type { SelectModalFieldConfig, SelectModalOption, StyledRow } from './form-field.types';
import { OptionListModal } from './option-list-modal';

const NO_OPTIONS: SelectModalOption[] = [];

export const FormFieldSelectModal = (row: SelectModalFieldConfig & StyledRow) => {
  const { options = NO_OPTIONS, value, onChange, placeholder = '', disabled = false, label = '', name = '', styles } = row;
  const translate = useTranslate();
  const [open, setOpen] = useState(false);
  return (
    <View style={[styles.container, row.containerStyle]}>
      <FormIcon {...row} />
      <TouchableOpacity
        accessibilityHint={placeholder}
        accessibilityRole="button"
        aria-expanded={open}
        disabled={disabled}
        onPress={() => setOpen(true)}
        style={styles.valueContainer}
        testID={`select-modal-${name}`}
      >
        <FormLabel {...row} size="small" />
        {value ? (
          <AppText
            disableScale
            style={[styles.value, { paddingTop: 4 }, row.valueStyle]}
            {...getElementIds('formField', 'modalSelect', row.id ?? name)}
          >
            {value}
          </AppText>
        ) : (
          <AppText style={[styles.selectPlaceholder, { paddingTop: 4 }]}>{placeholder}</AppText>
        )}
      </TouchableOpacity>
      {open ? (
        <OptionListModal
          filterPlaceholder={placeholder}
          onCancel={() => setOpen(false)}
          onSelect={({ key }) => {
            setOpen(false);
            onChange(key, name);
          }}
          options={options}
          selectedKey={String(value ?? '')}
          styles={styles}
          title={translate('form.selectFrom', { label })}
        />
      ) : null}
    </View>
  );
};
