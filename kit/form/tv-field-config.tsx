export interface TvFieldConfigProps {
  /** A field of the form. */
  name: string;
  /** Given the new value, returns the one to store. */
  onChange?: (value: never) => unknown;
  onBlur?: (name: string, value: unknown) => void;
  /** Anything else goes to the field's component. */
  [prop: string]: unknown;
}

/** Draws nothing: it only tells a form more about one of its fields. */
export const TvFieldConfig = (_props: TvFieldConfigProps) => null;
