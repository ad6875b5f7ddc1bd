import { memo, useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../library/app-text';
import { List } from '../library/list';
import { useAppTheme } from '../library/use-app-theme';
import { FormField } from './form-field';
import type { FormFieldConfig } from './form-field.types';

type Values = Record<string, unknown>;

export interface PlainFormRow {
  /** The key of the row's value in the form's values. */
  key: string;
  name?: string;
  validate?: (value: unknown) => boolean | undefined;
  errorMessage?: string;
  /** The kind of the row. Its other properties may follow. The form adds `value` and `onChange` unless the row has its own. */
  type: FormFieldConfig['type'];
  [property: string]: unknown;
}

export interface NestedFormRow {
  nested: true;
  key?: string;
  elements: PlainFormRow[];
}

export type FormRow = PlainFormRow | NestedFormRow;

export interface FormProps {
  formFields?: FormRow[];
  values?: Values;
  onChange: (value: unknown, fieldName: string, formName: string | undefined, invalid: boolean) => void;
  title?: string;
  name?: string;
}

const isNested = (row: FormRow): row is NestedFormRow => 'nested' in row && row.nested === true;

/** The first row whose check fails once the change is applied to the form's values. */
const findInvalidRow = (rows: FormRow[], values: Values, changed?: { name: string; value: unknown }): PlainFormRow | undefined =>
  rows
    .flatMap((row) => (isNested(row) ? row.elements : [row]))
    .find(({ name = '', validate }) => {
      if (!validate) return false;
      return validate(changed && name === changed.name ? changed.value : values[name]) !== true;
    });

const NO_ROWS: FormRow[] = [];
const NO_VALUES: Values = {};

/** Builds a form from records. It is controlled: each change is reported together with whether any row is invalid. */
export const Form = memo(function Form({ formFields = NO_ROWS, values = NO_VALUES, onChange, title, name }: FormProps) {
  const { TREVANA_RED, SEPARATOR } = useAppTheme();
  const [error, setError] = useState<{ message?: string }>();

  useEffect(() => {
    onChange(undefined, 'test', name, findInvalidRow(formFields, values) !== undefined);
    // Reports once, on mount, whether the initial values are valid.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  const change = useCallback(
    (value: unknown, fieldName: string) => {
      const invalid = findInvalidRow(formFields, values, { name: fieldName, value });
      setError(invalid ? { message: invalid.errorMessage } : undefined);
      onChange(value, fieldName, name, invalid !== undefined);
    },
    [formFields, name, onChange, values],
  );

  const drawRow = ({ key, ...row }: PlainFormRow) => (
    <FormField {...({ value: values[key], onChange: change, ...row } as unknown as FormFieldConfig)} />
  );

  return (
    <View>
      {title ? (
        <AppText bold style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <List
        data={formFields}
        extraData={values}
        itemStyle={styles.row}
        renderItem={(row: FormRow) =>
          isNested(row) ? (
            <View style={styles.nested}>
              {row.elements.map((element) => (
                <View key={`nested-form-${element.key}`} style={styles.element}>
                  {drawRow(element)}
                </View>
              ))}
            </View>
          ) : (
            drawRow({ ...row, value: values[row.key] })
          )
        }
        separatorStyle={{ backgroundColor: SEPARATOR }}
        type="white"
      />
      {error ? <AppText style={{ color: TREVANA_RED }}>{error.message}</AppText> : null}
    </View>
  );
});

const styles = StyleSheet.create({
  title: { margin: 12 },
  row: { marginHorizontal: 0, paddingVertical: 0 },
  nested: { flexDirection: 'row', backgroundColor: 'transparent' },
  element: { flex: 1 },
});
