/*
 * Holds the settings a form starts from, and the names of the triggers that decide which fields a
 * check covers.
 */
import { isNilOrEmpty } from '../utils/records';
import type { FieldConfig, FormConfig, ValidationResult } from './types';

/**
 * Checks the field changed last, together with its dependants that have been changed.
 */
export const LAST_TOUCHED = 'LAST_TOUCHED';
/**
 * Checks the changed fields, so an untouched required field doesn't make the result invalid.
 */
export const ALL_TOUCHED = 'ALL_TOUCHED';

export interface ValidationTriggerRules {
  onBlur?: string | null;
  onSubmit?: string | null;
}

export const defaultFormConfig: FormConfig = {
  title: '',
  key: '',
  performTranslation: false,
  translationBaseKey: '',
  fields: {},
  labelTransformation: (label) => label,
};

export const defaultField: FieldConfig = { type: 'text', isRequired: false, inline: false, hasError: false, isValid: false };

/**
 * One shared object, which `validationFunction` below returns on each call, so changing a result
 * would change the default too.
 */
export const defaultValidationObject: ValidationResult = { isValid: true, error: null, value: null, fieldName: null };

export const defaultValidationTriggerRules: ValidationTriggerRules = { onBlur: LAST_TOUCHED, onSubmit: null };

/** 0 and false count as answers. */
export const isRequiredValidator = (value: unknown): string | undefined => (isNilOrEmpty(value) ? 'isEmpty' : undefined);

export const defaults = {
  formConfig: defaultFormConfig,
  field: defaultField,
  validationFunction: () => defaultValidationObject,
  validationObject: defaultValidationObject,
  isRequiredValidator,
  validationTriggerRules: defaultValidationTriggerRules,
};
