/*
 * Turns a form configuration into a model that holds values, the order of changes and the
 * validation status. Field records are named and flattened first, then the form object is built,
 * and the helpers that need it are added last. The functions share one `meta` object: changes
 * write to it and the getters read from it.
 */
import { copyDeep } from '../utils/copy-deep';
import { isNilOrEmpty } from '../utils/records';
import { defaultFormConfig } from './defaults';
import type { FieldConfig, FieldsValues, FormConfig, FormField, FormMeta, FormModel, Translate } from './types';
import { performValidation, translate } from './validation';

/**
 * An empty `fields` object doesn't make a section; such a record is an ordinary field.
 */
export const isSection = ({ fields }: FieldConfig): boolean => !isNilOrEmpty(fields);

const addNameAndPathToFields = (fields: Record<string, FormField>, path: string[] = []) => {
  for (const [name, field] of Object.entries(fields)) {
    field.name = name;
    // The path leads through the configuration: `city` in `address` gets ['address', 'fields',
    // 'city'].
    field.pathArray = [...path, name];
    if (isSection(field)) addNameAndPathToFields(field.fields ?? {}, [...field.pathArray, 'fields']);
  }
};

/**
 * Values and touched names use the bare field name, so names must be unique across sections; of
 * two equal names the later record wins here. The leaves are copies taken before the getters
 * exist, so they keep the configured label and don't follow later changes of `isValid`.
 */
const flatNestedFields = (fields: Record<string, FormField>): Record<string, FormField> => {
  const flat: Record<string, FormField> = {};
  for (const [name, field] of Object.entries(fields)) {
    if (isSection(field)) {
      Object.assign(flat, flatNestedFields(field.fields ?? {}));
    } else {
      const { fields: _fields, ...leaf } = field;
      flat[name] = leaf as FormField;
    }
  }
  return flat;
};

/** Labels and placeholders are translated on every read, so that they follow a change of language. */
const manageTranslation = (form: FormModel, field: FormField, part: 'label' | 'placeholder'): string | undefined => {
  const { performTranslation, labelTransformation, meta } = form;
  const configured = part === 'label' ? field.__label : field.__placeholder;
  const text = performTranslation && meta.translator ? meta.translator(`${field.name}.${part}`) : configured;
  return part === 'label' && text !== undefined ? labelTransformation(text) : text;
};

const addFieldsHelpers = (form: FormModel, fields: Record<string, FormField>) => {
  for (const field of Object.values(fields)) {
    if (isSection(field)) addFieldsHelpers(form, field.fields ?? {});
    // Saved before the getters below replace the properties, since the getters return these texts
    // when there is no translation.
    field.__label = field.label;
    field.__placeholder = field.placeholder;
    field.isValid = false;
    field.setIsValid = (isValid) => {
      field.isValid = Boolean(isValid);
      return isValid;
    };
    for (const part of ['label', 'placeholder'] as const) {
      Object.defineProperty(field, part, {
        get: () => manageTranslation(form, field, part),
        enumerable: true,
        configurable: true,
      });
    }
    // A default goes through the normal change, so its field counts as touched from the start.
    if (field.defaultValue !== null && field.defaultValue !== undefined) form.onChangeField(field.name, field.defaultValue);
  }
};

export const onChangeField = <T>({ meta }: FormModel, name: string, value: T): T | undefined => {
  // Sections and unknown names are ignored, so they never get a value.
  if (!Object.hasOwn(meta.flattenFields, name)) return undefined;
  meta.fieldsValues[name] = value;
  // Moves the name to the end: after changes to a, b and a again the list is ['b', 'a'], and
  // `lastTouchedField` is 'a'.
  meta.touchedFields = [...meta.touchedFields.filter((touched) => touched !== name), name];
  return value;
};

/**
 * Adds to the existing values rather than clearing them, and marks the accepted names as touched.
 */
export const initializeFields = (form: FormModel, values: FieldsValues): FieldsValues => {
  for (const [name, value] of Object.entries(values)) onChangeField(form, name, value);
  return form.getFieldValuesCopy();
};

/**
 * Creates a form from its configuration. The form changes the field records of the configuration, so every form needs a
 * new one: build it in a function.
 */
export const createForm = (config: Partial<FormConfig>): FormModel => {
  const merged = { ...defaultFormConfig, ...config };
  const fields = merged.fields as Record<string, FormField>;
  // Names must be set before flattening, which copies the records.
  addNameAndPathToFields(fields);
  const meta: FormMeta = { fieldsValues: {}, touchedFields: [], translator: null, flattenFields: flatNestedFields(fields) };

  const form: FormModel = {
    ...merged,
    fields,
    // The live object, unlike `fieldsValues` and `touchedFields`, which return copies. Writing to
    // it changes the form.
    get meta() {
      return meta;
    },
    get fieldsValues() {
      return copyDeep(meta.fieldsValues);
    },
    get touchedFields() {
      return [...meta.touchedFields];
    },
    get flattenFields() {
      return copyDeep(meta.flattenFields);
    },
    get lastTouchedField() {
      return meta.touchedFields[meta.touchedFields.length - 1];
    },
    get translator() {
      return meta.translator;
    },
    setTranslator: (translator: Translate) => {
      meta.translator = (key, parameters = {}) => translate(form.translationBaseKey, translator, key, parameters);
      return meta.translator;
    },
    initializeFields: (values) => initializeFields(form, values),
    onChangeField: (name, value) => onChangeField(form, name, value),
    validate: (context = {}, trigger = null) => {
      // During this call `form.status` still holds the result of the previous check.
      form.status = performValidation(form, trigger, context);
      return form.status;
    },
    getFieldValuesCopy: () => copyDeep(meta.fieldsValues),
  };
  addFieldsHelpers(form, fields);
  return form;
};
