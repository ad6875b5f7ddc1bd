/*
 * Draws a dropdown row that keeps the choice in local state, seeded from the row's `value`, and
 * reports each pick to the form.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvDropdown, TvDropdownItem, TvText } from 'kit';
import { FormIcon, KitField } from './form-parts';
import type { SelectFieldConfig, StyledRow } from './form-field.types';

/**
 * `memo` skips a render while the props are shallowly equal, so a parent that creates a new
 * `values` array or handler each time gets no benefit.
 */
export const FormFieldSelect = memo(function FormFieldSelect(row: SelectFieldConfig & StyledRow) {
  const { values, value = '', onChange, disabled = false, name = '', label = '', containerStyle } = row;
  const [selected, setSelected] = useState(value);
  return (
    <KitField containerStyle={containerStyle} styles={row.styles}>
      <TvDropdown
        disabled={disabled}
        helper={<TvCaption style={styles.caption}>{label}</TvCaption>}
        label={label}
        left={row.icon ? <FormIcon {...row} /> : undefined}
        onChange={(picked: unknown) => {
          // An `undefined` pick becomes `null`, while 0 and an empty string pass through
          // unchanged, because `??` ignores them.
          const choice = (picked ?? null) as string | number | null;
          onChange(choice, name);
          // The dropdown shows this state, so it gets the same choice as the form.
          setSelected(choice);
        }}
        value={selected}
      >
        {values.map((option) => (
          <TvDropdownItem key={option.value} label={option.label} value={option.value}>
            {option.helpText ? (
              <View>
                <TvText>{option.label}</TvText>
                <TvCaption>{option.helpText}</TvCaption>
              </View>
            ) : null}
          </TvDropdownItem>
        ))}
      </TvDropdown>
    </KitField>
  );
});

const styles = StyleSheet.create({
  caption: { paddingHorizontal: 16, paddingVertical: 8 },
});
