/*
 * Decides which component draws a field of a given type. Forms read the mapping from context,
 * which starts with the defaults here. A provider lays its own entries over the mapping around it,
 * so providers can be nested.
 */
import { createContext, useContext, useMemo } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { TvCheckboxGroupInput } from '../components/tv-checkbox-group-input';
import { TvCheckboxInput } from '../components/tv-checkbox-input';
import { TvInputPassword } from '../components/tv-input-password';
import { TvInputText } from '../components/tv-input-text';
import { TvRadioGroupInput } from '../components/tv-radio-group-input';
import { isNilOrEmpty } from '../utils/records';
import { getInputField } from './input-field';

export const TEXT = 'text';
export const PASSWORD = 'password';
export const CHECK = 'check';
export const CHECK_GROUP = 'checkGroup';
export const RADIO_GROUP = 'radioGroup';

/** The form passes the same props to all field components. Each uses what it needs. */
type FieldComponent = ComponentType<Record<string, unknown>>;
/**
 * A type mapped to undefined has no component, and its field isn't drawn.
 */
export type FieldsMapping = Readonly<Record<string, FieldComponent | undefined>>;

/**
 * The text inputs report changes through `onChangeText`, so they are wrapped to give the form an
 * `onChange` and to show the error text. The other inputs get the form's props directly.
 */
export const defaultFieldsMapping: FieldsMapping = {
  [TEXT]: getInputField(TvInputText as ComponentType<never>, 'onChangeText') as FieldComponent,
  [PASSWORD]: getInputField(TvInputPassword as ComponentType<never>, 'onChangeText') as FieldComponent,
  [CHECK]: TvCheckboxInput as unknown as FieldComponent,
  [CHECK_GROUP]: TvCheckboxGroupInput as unknown as FieldComponent,
  [RADIO_GROUP]: TvRadioGroupInput as unknown as FieldComponent,
};

export const FormFieldsContext = createContext(defaultFieldsMapping);
export const FormFieldTypesConsumer = FormFieldsContext.Consumer;

export const useTvFormFieldTypes = (map?: FieldsMapping): FieldsMapping => {
  const inherited = useContext(FormFieldsContext);
  // Without a map the inherited object itself is returned, so context readers don't render again.
  // A map written inline is new on each render and defeats the memo.
  return useMemo(() => (isNilOrEmpty(map) ? inherited : { ...inherited, ...map }), [inherited, map]);
};

/** Adds or replaces field types for all forms inside it. */
export const FormFieldTypesProvider = ({ map, children }: { map?: FieldsMapping; children: ReactNode }) => (
  <FormFieldsContext.Provider value={useTvFormFieldTypes(map)}>{children}</FormFieldsContext.Provider>
);
