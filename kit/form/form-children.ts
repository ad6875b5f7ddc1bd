/*
 * Reads the children of a form as settings instead of content. `TvFieldConfig` elements become
 * overrides by field name, and the element with the submit role is returned for the form to
 * render.
 */
import { Children, isValidElement } from 'react';
import type { ReactElement, ReactNode } from 'react';
import { TvFieldConfig } from './tv-field-config';
import type { TvFieldConfigProps } from './tv-field-config';
import type { FormErrors, FieldsValues, FormField } from './types';

export type FieldOverrides = Record<string, Partial<TvFieldConfigProps>>;

export interface SubmitProps {
  formRole: 'submit';
  onPress?: (isValid: boolean, values: FieldsValues, errors: FormErrors) => void;
}

/** Separates a form's children into field settings and the submit element. */
export const processChildren = (children: ReactNode, fields: Record<string, FormField>) => {
  const overrides: FieldOverrides = {};
  let submit: ReactElement<SubmitProps> | null = null;
  // `toArray` flattens nested arrays but not fragments, so settings inside a fragment aren't
  // found.
  for (const child of Children.toArray(children)) {
    if (!isValidElement(child)) continue;
    const props = child.props as Partial<TvFieldConfigProps> & Partial<SubmitProps>;
    if (child.type === TvFieldConfig) {
      const { name = '', ...override } = props;
      // Names that aren't fields are skipped. Two elements for one field are merged, the later one
      // winning prop by prop.
      if (Object.hasOwn(fields, name)) overrides[name] = { ...overrides[name], ...override };
    } else if (props.formRole === 'submit') {
      submit = child as ReactElement<SubmitProps>;
    }
  }
  return { overrides, submit: submit as ReactElement<SubmitProps> | null };
};
