/*
 * Defines the props of the form rows and the handles for validating them. Each kind combines the
 * common properties with its own and fixes a literal `type`, by which `FormField` selects the
 * component and TypeScript narrows the union. `FormField` then adds `StyledRow`, so the components
 * receive their config and the shared styles together. Callbacks differ by kind: many report a
 * value with the row's name, others a part of the value or the value alone.
 */
import type { ComponentType, ReactElement, ReactNode } from 'react';
import type { KeyboardTypeOptions, StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { AppTextTransform } from '../library/app-text';
import type { FormFieldStyles } from './form-field-styles';

/** The properties that every row of a form supports. */
export interface CommonFieldConfig {
  /**
   * Comes back as the second argument of a `Report`, so one handler can serve several rows. Text,
   * select and zip code rows report an empty string if it is missing.
   */
  name?: string;
  /**
   * Replaces `name` in the element ids of the text, zip code and picture rows, and has no effect
   * on what they report.
   */
  id?: string | readonly string[];
  label?: string;
  subLabel?: string;
  size?: 'small' | 'big';
  labelStyle?: StyleProp<TextStyle>;
  labelNumberOfLines?: number;
  icon?: string | ReactElement;
  iconStyle?: { container?: StyleProp<ViewStyle>; icon?: StyleProp<TextStyle> };
  tag?: string | number;
  tagStyle?: StyleProp<TextStyle>;
  placeholder?: string;
  disabled?: boolean;
  underline?: boolean;
  overline?: boolean;
  /**
   * Text rows enforce this in `validate`, picture rows whenever their list changes. A date row
   * accepts a missing value all the same.
   */
  required?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/**
 * The value comes first and the row's name second.
 */
type Report<Value> = (value: Value, name: string) => void;
/** A custom check by the screen. Returns an error message, or nothing if the value is valid. */
type CustomValidation<Value> = (value: Value) => string | null | undefined;

export interface AddressFieldConfig extends CommonFieldConfig {
  type: 'address';
  valueKeys?: string[];
  /**
   * `valueKey` names the part that was edited, so the form receives one part at a time and not a
   * whole address.
   */
  onChange: (text: string, valueKey: string) => void;
  /** The initial text of each part, under the part's name. */
  [valueKey: string]: unknown;
}

export interface ButtonFieldConfig extends CommonFieldConfig {
  type: 'button';
  onPress: () => void;
  note?: string;
  numberOfLines?: number;
  titleStyle?: StyleProp<ViewStyle>;
  noteStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
  testId?: string;
}

export interface LinkFieldConfig extends CommonFieldConfig {
  type: 'link';
  onPress: (link: string, query: object) => void;
  link?: string;
  query?: object;
  /** Replaces the arrow on the right. */
  linkLabel?: string;
  hideRightArrow?: boolean;
  children?: ReactNode;
  rightActionStyle?: StyleProp<ViewStyle>;
  rightLabelStyle?: StyleProp<TextStyle>;
}

export interface CheckBoxFieldConfig extends CommonFieldConfig {
  type: 'checkBox';
  checked?: boolean;
  onChange: Report<boolean>;
  position?: 'left' | 'right';
  /** The colour of a check box on the left. On the right, `color` applies. */
  checkboxColor?: string;
  checkboxContainerStyle?: StyleProp<ViewStyle>;
  color?: string;
}

export interface CustomFieldConfig extends CommonFieldConfig {
  type: 'custom';
  /**
   * A function gets the row together with the shared styles, so custom content can align with the
   * other rows.
   */
  children?: ReactNode | ((row: CustomFieldConfig & StyledRow) => ReactNode);
  /**
   * Allows a custom row to carry extra properties. They are `unknown`, so code that reads them has
   * to narrow their type first.
   */
  [property: string]: unknown;
}

export interface DateFieldConfig extends CommonFieldConfig {
  type: 'date';
  value?: Date | string | number | null;
  /**
   * Is also called once on mount, with `null` if the row has no value, so a handler can't take
   * each call for an edit by the user.
   */
  onChange: Report<Date | string | number | null>;
  mode?: 'date' | 'time' | 'datetime';
  returnUTC?: boolean;
  minDate?: Date;
  maxDate?: Date;
}

export interface EmailFieldConfig extends CommonFieldConfig {
  type: 'email';
  value?: string | number | null;
  onChange: Report<string>;
}

export interface MultilineFieldConfig extends CommonFieldConfig {
  type: 'multiline';
  value?: string | number | null;
  onChange: Report<string>;
  placeholderTextColor?: string;
  labelTransform?: AppTextTransform;
  valueContainerStyle?: StyleProp<ViewStyle>;
}

export interface NumberFieldConfig extends CommonFieldConfig {
  type: 'number';
  value?: number;
  /**
   * Reports 0 when the input is emptied, and nothing for text that the row refuses, such as 12a.
   */
  onChange: Report<number>;
  min?: number;
  max?: number;
  /**
   * The limit of digits after the separator: with 2, 1.25 is accepted and 1.255 refused; with 0,
   * 1.5 is refused.
   */
  decimalPlaces?: number;
  selectTextOnFocus?: boolean;
}

export type PhonePart = 'countryId' | 'areaCode' | 'prefix' | 'lineNumber' | 'extension';

export interface PhoneFieldConfig extends CommonFieldConfig {
  type: 'phone';
  /**
   * Reports a single part and its key, so the form has to store the parts separately.
   */
  onChange: (text: string, part: PhonePart) => void;
  contryCodes?: { id: string; name: string }[];
  countryId?: string;
  areaCode?: string;
  prefix?: string;
  lineNumber?: string;
  extension?: string;
  extensionFlag?: boolean;
}

export interface RadioFieldConfig extends CommonFieldConfig {
  type: 'radio';
  selected?: boolean;
  /**
   * The second argument is `keyName` and not `name`.
   */
  onSelect?: (selected: boolean, keyName: string) => void;
  keyName?: string;
  color?: string;
  position?: 'left' | 'right';
  checkboxContainerStyle?: StyleProp<ViewStyle>;
}

export interface SelectOption {
  /**
   * Doubles as the React key of the entry, so it must be unique within `values`. The number 1 and
   * the string '1' collide, because React compares keys as strings.
   */
  value: string | number;
  label: string;
  /**
   * Shown below the label inside the opened entry; without it, the entry has only its label.
   */
  helpText?: string;
}

export interface SelectFieldConfig extends CommonFieldConfig {
  type: 'select';
  values: SelectOption[];
  value?: string | number | null;
  /** Reports `null` when the user presses the selected entry again. */
  onChange: Report<string | number | null>;
}

export interface SelectModalOption {
  /**
   * Shown in the closed row and reported when the user picks the option, whereas the open list
   * shows `label`.
   */
  key: string;
  label: string;
  /**
   * Lets the search find an option by words that aren't in its label.
   */
  searchKey?: string;
}

export interface SelectModalFieldConfig extends CommonFieldConfig {
  type: 'selectModal';
  options?: SelectModalOption[];
  value?: string | number | null;
  onChange: Report<string>;
}

export interface RemoteOption {
  value?: unknown;
  label?: string;
  id?: string | number;
  visible?: boolean;
  [field: string]: unknown;
}

export interface RemoteSearchSelectFieldConfig extends CommonFieldConfig {
  type: 'remoteSearchSelect';
  /**
   * A function receives the row, so the options can depend on its other properties.
   */
  options: RemoteOption[] | ((row: RemoteSearchSelectFieldConfig) => RemoteOption[]);
  onChange: Report<RemoteOption>;
  onSearch?: (text: string, otherProperties: Record<string, unknown>) => void;
  value?: RemoteOption | null;
  /** The `value` of an option that the user typed instead of picking one. */
  newOptionValue?: unknown;
  /** The name of another property of the row. A spinner shows while that property is truthy. */
  loadingProp?: string;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  [property: string]: unknown;
}

export interface SliderProps {
  value: number;
  min?: number;
  max?: number;
  step?: number;
  onChange?: (value: number) => void;
  disabled?: boolean;
  iconLeft?: string | ReactElement | ComponentType;
  iconRight?: string | ReactElement | ComponentType;
  iconStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The name for screen readers. */
  label?: string;
}

/**
 * The common `iconStyle` is an object with styles for container and icon, but a slider's is a
 * plain text style. Without `Omit`, the intersection would demand both at once.
 */
export type SliderFieldConfig = Omit<CommonFieldConfig, 'iconStyle'> & SliderProps & { type: 'slider' };

export interface SwitchFieldConfig extends CommonFieldConfig {
  type: 'switch';
  value?: boolean;
  /**
   * Gets the new state only, without the row's name.
   */
  onChange: (value: boolean) => void;
  color?: string;
}

export interface TextFieldConfig extends CommonFieldConfig {
  type: 'text';
  value?: string | number | null;
  onChange: Report<string>;
  /**
   * Gets the text after emoji were removed. While it returns a message, edits are reported as an
   * empty string.
   */
  customValidation?: CustomValidation<string>;
  keyboardType?: KeyboardTypeOptions;
}

export interface UploadImageFieldConfig extends CommonFieldConfig {
  type: 'uploadImage';
  value?: string[];
  /**
   * Gets the complete list after each change, not just the picture that was added or removed.
   */
  onChange: (pictures: string[]) => void;
  /**
   * Counts as true if left out. With false, the row offers no further picture once it has one.
   */
  multiple?: boolean;
  customValidation?: CustomValidation<string[]>;
}

export interface ZipCode {
  code?: string;
  ext?: string;
}

export interface ZipCodeFieldConfig extends CommonFieldConfig {
  type: 'zipCode';
  value?: ZipCode;
  /**
   * Gets both parts at once, including an extension that isn't displayed.
   */
  onChange: Report<ZipCode>;
  showExtension?: boolean;
}

/** One row of a form, of any kind. */
export type FormFieldConfig =
  | AddressFieldConfig
  | ButtonFieldConfig
  | CheckBoxFieldConfig
  | CustomFieldConfig
  | DateFieldConfig
  | EmailFieldConfig
  | LinkFieldConfig
  | MultilineFieldConfig
  | NumberFieldConfig
  | PhoneFieldConfig
  | RadioFieldConfig
  | SelectFieldConfig
  | SelectModalFieldConfig
  | RemoteSearchSelectFieldConfig
  | SliderFieldConfig
  | SwitchFieldConfig
  | TextFieldConfig
  | UploadImageFieldConfig
  | ZipCodeFieldConfig;

export interface StyledRow {
  /**
   * Supplied by `FormField`, so screens don't put it in their configs.
   */
  styles: FormFieldStyles;
}

/** The handle of rows that a screen can validate before it saves. */
export interface ValidatingField {
  /**
   * Returns true if the value is acceptable. A text row also stores the message to show, so
   * calling this can change the display.
   */
  validate: () => boolean;
}

export interface FormFieldHandle {
  /**
   * Undefined for kinds that can't be validated, so a screen has to allow for that before it calls
   * `validate`.
   */
  field?: ValidatingField;
}
