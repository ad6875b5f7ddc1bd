import type { StyleProp, TextStyle } from 'react-native';

/** Props that every form field accepts. */
export interface FormFieldProps<V> {
  label?: string;
  value?: V;
  name?: string;
  labelStyle?: StyleProp<TextStyle>;
  onChange?: (value: V | null) => void;
  hasError?: boolean;
  errorInfo?: { errorMessage?: string } | null;
}

export type FieldOption = string | ({ label: string; value: unknown } & Record<string, unknown>);

/** A plain string serves as both label and value. */
export const toRowProps = (option: FieldOption): { label: string; value: unknown } & Record<string, unknown> =>
  typeof option === 'string' ? { label: option, value: option } : option;

export const toKey = (value: unknown): string => `${typeof value}-${String(value)}`;
