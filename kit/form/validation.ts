/*
 * Works out which fields a trigger covers, adds their changed dependants, runs the validators and
 * merges the outcome into the form's previous status. The field names come from `form.meta`, and
 * so do the values that are checked. Results go two ways: into the returned status, and through
 * `setIsValid` to the field in the form's own tree. The returned status isn't stored on the form
 * here.
 */
import { ALL_TOUCHED, LAST_TOUCHED, isRequiredValidator } from './defaults';
import type { FormErrors, FormField, FormModel, FormStatus, Translate, ValidationContext, ValidationResult, Validator } from './types';

export const translate = (baseKey: string, translator: Translate, key: string, parameters: Record<string, unknown> = {}): string =>
  translator(`${baseKey}.${key}`, parameters);

/** Finds a field in the tree. The flattened map contains only copies. */
const findField = (form: FormModel, path: string[]): FormField | undefined => {
  let fields: Record<string, FormField> | undefined = form.fields;
  let found: FormField | undefined;
  // Field keys sit at the even places of the path, so ['a', 'x', 'b'] visits a, then b.
  for (const key of path.filter((_key, place) => place % 2 === 0)) {
    found = fields?.[key];
    fields = found?.fields;
  }
  return found;
};

const getFieldsToValidate = ({ meta }: FormModel, trigger?: string | null): string[] => {
  const { touchedFields, flattenFields } = meta;
  // With nothing touched this is an empty list, and the validation then reports valid.
  if (trigger === LAST_TOUCHED) return touchedFields.slice(-1);
  if (trigger === ALL_TOUCHED) return [...touchedFields];
  const required = Object.values(flattenFields).filter(({ isRequired }) => isRequired === true);
  // A required field that was also touched appears twice here; the set in `withDependants` removes
  // the repeat.
  return [...required.map(({ name }) => name), ...touchedFields];
};

/** Each field followed by its dependants that have been changed. Stops where fields depend on each other in a circle. */
const withDependants = ({ meta }: FormModel, names: string[]): string[] => {
  const touched = new Set(meta.touchedFields);
  const expand = (name: string, way: string[]): string[] => {
    // The way is kept per branch: if a and b depend on each other and both are touched, a expands
    // to a, b and stops.
    const wayHere = [...way, name];
    const dependants = meta.flattenFields[name]?.validationDependants ?? [];
    return [
      name,
      ...dependants
        .filter((dependant) => touched.has(dependant) && !wayHere.includes(dependant))
        .flatMap((dependant) => expand(dependant, wayHere)),
    ];
  };
  return [...new Set(names.flatMap((name) => expand(name, [])))];
};

const validateField = ({ meta }: FormModel, field: FormField, context: ValidationContext): ValidationResult => {
  const value = meta.fieldsValues[field.name];
  // The required check runs first, and the first error ends the loop, so a field reports one error
  // at a time.
  const checks: Validator[] = [...(field.isRequired === true ? [isRequiredValidator] : []), ...(field.validators ?? [])];
  for (const check of checks) {
    const error = check(value as never, meta.fieldsValues, context);
    if (error !== null && error !== undefined) return { isValid: false, error, value, fieldName: field.name };
  }
  return { isValid: true, error: null, value, fieldName: field.name };
};

export const performValidation = (form: FormModel, trigger?: string | null, context: ValidationContext = {}): FormStatus => {
  const { meta, performTranslation } = form;
  // Errors of fields outside this run are carried over, whereas `isValid` covers only the fields
  // checked now.
  const errors: FormErrors = { ...form.status?.errors };
  let isValid = true;
  for (const name of withDependants(form, getFieldsToValidate(form, trigger))) {
    const field = meta.flattenFields[name];
    if (!field) continue;
    const result = validateField(form, field, context);
    if (result.isValid) {
      delete errors[name];
    } else {
      const error = String(result.error);
      // Field values are spread last, so they win over context entries of the same name.
      const errorMessage =
        performTranslation && meta.translator ? meta.translator(`${name}.errors.${error}`, { ...context, ...meta.fieldsValues }) : error;
      errors[name] = { ...result, errorMessage };
      isValid = false;
    }
    findField(form, field.pathArray)?.setIsValid(result.isValid);
  }
  return { ...form.status, isValid, errors };
};
