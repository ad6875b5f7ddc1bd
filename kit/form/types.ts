export type FieldsValues = Record<string, unknown>;
export type ValidationContext = Record<string, unknown>;

/** Returns an error key such as "tooShort", or nothing if the value is valid. */
export type Validator = (value: never, values: FieldsValues, context: ValidationContext) => string | null | undefined | void;

export type Translate = (key: string, parameters?: Record<string, unknown>) => string;

export interface FieldConfig {
  type?: string;
  label?: string;
  placeholder?: string;
  isRequired?: boolean;
  /** In a section: shows its fields in one row. */
  inline?: boolean;
  defaultValue?: unknown;
  isValid?: boolean;
  validators?: Validator[];
  /** Fields that are validated together with this one if the user has changed them. */
  validationDependants?: string[];
  /** Makes this entry a section with its own fields. */
  fields?: Record<string, FieldConfig>;
  /** All other entries become props of the field's component. */
  [prop: string]: unknown;
}

/** A field after the form has been created. */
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

/** Contains the checked value, including passwords, so never log it. */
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
  /** In order of their last change, the latest at the end. */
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
