/*
 * Connects a form model to its fields on the screen. A change goes into the model and redraws,
 * leaving a field after a change validates by the blur rule, and submitting validates without a
 * trigger. The errors of the latest check are kept in state, while the values are read from the
 * model.
 */
import { cloneElement, memo, useMemo, useReducer, useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography';
import { defaultValidationTriggerRules } from './defaults';
import type { ValidationTriggerRules } from './defaults';
import { useTvFormFieldTypes } from './field-types';
import { processChildren } from './form-children';
import { FormFields } from './form-fields';
import { createFormStyles } from './form-styles';
import type { FieldsValues, FormErrors, FormModel } from './types';

interface TvFormProps {
  /**
   * Holds the values, so the same model must be passed on every render; a new one would lose what
   * was entered.
   */
  config: FormModel;
  /** Called only if the form is valid. */
  onSubmit?: (values: FieldsValues, isValid: true, errors: FormErrors) => void;
  /**
   * A null `onBlur` turns off the check on leaving a field.
   */
  validationTriggerRules?: ValidationTriggerRules;
  /**
   * `TvFieldConfig` elements, and an element whose `formRole` is "submit". The return key also submits, in a field whose
   * return key is "go".
   */
  children?: ReactNode;
  header?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  sectionLabelStyle?: StyleProp<TextStyle>;
  fieldContainerStyle?: StyleProp<ViewStyle>;
}

const NO_ERRORS: FormErrors = {};

/**
 * A change made directly on the model doesn't cause a render; it shows up when the form next
 * renders.
 */
export const TvForm = memo(function TvForm({
  config,
  onSubmit,
  validationTriggerRules = defaultValidationTriggerRules,
  children,
  header,
  containerStyle,
  ...fieldStyles
}: TvFormProps) {
  const styles = useStyleSheet(useTvThemeMode(), createFormStyles);
  const mapping = useTvFormFieldTypes();
  const [isChanged, setIsChanged] = useState(false);
  const [errors, setErrors] = useState(NO_ERRORS);
  // The form model is a plain object, so the form has to render again after each change.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Read through `meta`, which gives the same object each time. `config.flattenFields` would give
  // a new copy and make the memo below useless.
  const { flattenFields } = config.meta;
  const { overrides, submit } = useMemo(() => processChildren(children, flattenFields), [children, flattenFields]);

  const validate = (trigger?: string | null) => {
    // The overrides reach the validation as its context.
    const status = config.validate(overrides, trigger);
    setErrors(status.errors);
    setIsChanged(false);
    return status;
  };
  const change = (name: string, value: unknown) => {
    config.onChangeField(name, value);
    // From the second change on this is already true and wouldn't cause a render, so `redraw` is
    // needed as well.
    setIsChanged(true);
    redraw();
  };
  const leave = () => {
    const { onBlur } = validationTriggerRules;
    // Leaving a field when nothing has changed since the last check keeps the present errors.
    if (isChanged && onBlur) validate(onBlur);
  };
  const submitForm = () => {
    const status = validate();
    const values = config.getFieldValuesCopy();
    if (status.isValid) onSubmit?.(values, true, status.errors);
    // The submit element is rendered with `submitForm` as its `onPress`, so its own handler has to
    // be called here. Unlike `onSubmit`, it also runs when the form is invalid.
    submit?.props.onPress?.(status.isValid, values, status.errors);
  };

  return (
    <View style={[styles.form, containerStyle]}>
      {config.title ? (
        <TvText style={styles.title} accessibilityRole="header">
          {config.title}
        </TvText>
      ) : null}
      {header}
      <FormFields
        {...fieldStyles}
        fields={config.fields}
        values={config.meta.fieldsValues}
        errors={errors}
        overrides={overrides}
        mapping={mapping}
        onChange={change}
        onBlur={leave}
        onSubmit={submitForm}
        styles={styles}
      />
      {submit ? cloneElement(submit, { onPress: submitForm }) : null}
    </View>
  );
});
