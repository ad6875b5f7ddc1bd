export type FieldsValues = Record<string, unknown>;
export type ValidationContext = Record<string, unknown>;

/** Null or nothing for an acceptable value, else an error key such as "tooShort". */
export type Validator = (value: never, values: FieldsValues, context: ValidationContext) => string | null | undefined | void;

export type Translate = (key: string, parameters?: Record<string, unknown>) => string;

export interface FieldConfig {
  type?: string;
  label?: string;
  placeholder?: string;
  isRequired?: boolean;
  /** For a section: its fields share one row. */
  inline?: boolean;
  defaultValue?: unknown;
  isValid?: boolean;
  validators?: Validator[];
  /** Validated together with this field once they have been touched. */
  validationDependants?: string[];
  /** Makes the record a section. */
  fields?: Record<string, FieldConfig>;
  /** Anything else becomes a prop of the field's component. */
  [prop: string]: unknown;
}

/** A configured field after a form has been made of it. */
export interface FormField extends FieldConfig {
  name: string;
  pathArray: string[];
  __label?: string;
  __placeholder?: string;
  isValid: boolean;
  setIsValid: (isValid: unknown) => unknown;
  fields?: Record<string, FormField>;
}

export interface FormConfig {
  title: string;
  key: string;
  performTranslation: boolean;
  translationBaseKey: string;
  fields: Record<string, FieldConfig>;
  labelTransformation: (label: string) => string;
}

/** Holds the checked value, passwords included: it never goes into a log. */
export interface ValidationResult {
  isValid: boolean;
  error: string | null;
  value: unknown;
  fieldName: string | null;
  errorMessage?: string;
}

export type FormErrors = Record<string, ValidationResult>;

export interface FormStatus {
  isValid: boolean;
  errors: FormErrors;
}

export interface FormMeta {
  fieldsValues: FieldsValues;
  /** Least recently changed first. */
  touchedFields: string[];
  translator: Translate | null;
  flattenFields: Record<string, FormField>;
}

export interface FormModel extends Omit<FormConfig, 'fields'> {
  fields: Record<string, FormField>;
  readonly meta: FormMeta;
  readonly fieldsValues: FieldsValues;
  readonly touchedFields: string[];
  readonly flattenFields: Record<string, FormField>;
  readonly lastTouchedField: string | undefined;
  readonly translator: Translate | null;
  status?: FormStatus;
  setTranslator: (translate: Translate) => Translate;
  initializeFields: (values: FieldsValues) => FieldsValues;
  onChangeField: <T>(name: string, value: T) => T | undefined;
  validate: (context?: ValidationContext, trigger?: string | null) => FormStatus;
  getFieldValuesCopy: () => FieldsValues;
}
