export interface TvFieldConfigProps {
  /** The name of the field to configure. */
  name: string;
  /** Receives the new value and returns the value to store. */
  onChange?: (value: never) => unknown;
  onBlur?: (name: string, value: unknown) => void;
  /** All other props are passed to the field's component. */
  [prop: string]: unknown;
}

/** Renders nothing. The form reads its props as settings for one field. */
export const TvFieldConfig = (_props: TvFieldConfigProps) => null;
