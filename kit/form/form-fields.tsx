/*
 * Draws the fields of a form, calling itself for sections. For a field it looks up the component
 * by type, combines the field's settings with its overrides, and connects value, error and events
 * to the handlers it was given.
 */
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { TvText } from '../typography';
import { isNilOrEmpty } from '../utils/records';
import { isSection } from './create-form';
import type { FieldsMapping } from './field-types';
import type { FieldOverrides } from './form-children';
import type { FormStyles } from './form-styles';
import type { FieldsValues, FormErrors, FormField } from './types';

interface FormFieldsProps {
  fields: Record<string, FormField>;
  values: FieldsValues;
  errors: FormErrors;
  overrides: FieldOverrides;
  mapping: FieldsMapping;
  onChange: (name: string, value: unknown) => void;
  onBlur: (name: string, value: unknown) => void;
  onSubmit: () => void;
  /**
   * Gives the fields `flex: 1`, so that those of an inline section share the row equally.
   */
  isInSection?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  sectionLabelStyle?: StyleProp<TextStyle>;
  fieldContainerStyle?: StyleProp<ViewStyle>;
  styles: FormStyles;
}

/**
 * One object for the fields without an error, so their `errorInfo` stays identical between
 * renders.
 */
const NO_ERROR = {};

const Field = ({ field, ...props }: Omit<FormFieldsProps, 'fields'> & { field: FormField }) => {
  const { values, errors, overrides, mapping, onChange, onBlur, onSubmit, isInSection, labelStyle, fieldContainerStyle, styles } = props;
  // Reading `label` and `placeholder` here runs their getters, which translates them for this
  // render. `key` is taken out because React reserves it.
  const { placeholder, label, name, type, key: _key, isValid, ...own } = field;
  const Component = mapping[type ?? ''];
  if (!Component) return null;
  // The two handlers are taken out because they add to the form's handlers. The other overrides
  // replace the field's settings, but not the props set after them, such as `name`, `label` or
  // `value`.
  const { onChange: transform, onBlur: onOwnBlur, ...override } = overrides[name] ?? {};
  const errorInfo = errors[name] ?? NO_ERROR;
  return (
    <View style={[isInSection ? styles.inRowField : styles.field, fieldContainerStyle]}>
      <Component
        {...own}
        {...(override.returnKeyType === 'go' && { onSubmitEditing: onSubmit })}
        {...override}
        name={name}
        label={label}
        placeholder={placeholder}
        value={values[name]}
        labelStyle={[styles.label, labelStyle]}
        onChange={(value: unknown) => onChange(name, transform?.(value as never) || value)}
        onBlur={() => {
          // The field's own handler runs before the form's, which may validate.
          onOwnBlur?.(name, values[name]);
          onBlur(name, values[name]);
        }}
        hasError={!isNilOrEmpty(errorInfo)}
        isValid={isValid}
        errorInfo={errorInfo}
      />
    </View>
  );
};

export const FormFields = ({ fields, ...props }: FormFieldsProps) => (
  <>
    {Object.entries(fields).map(([name, field]) =>
      isSection(field) ? (
        <View key={name} style={props.styles.section}>
          {field.label ? <TvText style={[props.styles.sectionLabel, props.sectionLabelStyle]}>{field.label}</TvText> : null}
          <View style={field.inline ? props.styles.inlineFields : undefined}>
            <FormFields {...props} fields={field.fields ?? {}} isInSection />
          </View>
        </View>
      ) : (
        <Field key={name} {...props} field={field} />
      ),
    )}
  </>
);
