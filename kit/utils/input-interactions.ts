/*
 * Keeps the state of an input field and moves its label. The props decide first:
 * `getRequestedType` names the status they force, and `initInteractionState` falls back to ENABLED
 * if there is none. Later changes go through `interactionStateReducer`, which copies the state but
 * keeps the same two animated values unless an interaction brings others. `moveLabel` animates
 * those values in place, so it needs no new state.
 */
import { Animated } from 'react-native';

export const INPUT_STATUSES = {
  ENABLED: 'enabled',
  FOCUSED: 'focused',
  LONG_PRESSED: 'longPressed',
  VALID: 'valid',
  ERROR: 'error',
  DISABLED: 'disabled',
} as const;

export type InteractionType = keyof typeof INPUT_STATUSES;
export type InputStatus = (typeof INPUT_STATUSES)[InteractionType];

/**
 * The way back from a status to its interaction type. The `Record` type makes a status without an
 * entry a type error.
 */
export const INPUT_INTERACTIONS: Record<InputStatus, InteractionType> = {
  enabled: 'ENABLED',
  focused: 'FOCUSED',
  longPressed: 'LONG_PRESSED',
  valid: 'VALID',
  error: 'ERROR',
  disabled: 'DISABLED',
};

export interface InteractionState {
  status: InputStatus;
  placeholder: string;
  isLongPressed: boolean;
  labelTop: Animated.Value;
  labelFontSize: Animated.Value;
  prevStatus?: InputStatus;
  prevInputValue?: string | null;
}

/**
 * Has no status of its own, because the reducer derives it from the type.
 */
export type Interaction = { type: InteractionType } & Partial<Omit<InteractionState, 'status'>>;

export interface StatusProps {
  editable: boolean;
  showInlineValidation: boolean;
  isValid: boolean;
  hasError: boolean;
}

/** The two positions of the label: inside the empty field, and above the text. */
export const RESTING = { labelTop: 10, labelFontSize: 16 };
export const RAISED = { labelTop: 0, labelFontSize: 12 };

/** The status required by the field's props, or undefined if it depends on what the user does. */
export const getRequestedType = ({ editable, showInlineValidation, isValid, hasError }: StatusProps): InteractionType | undefined => {
  // The first match wins: a field that can't be edited is DISABLED even with an error, and VALID
  // comes before ERROR if both flags are set.
  if (!editable) return 'DISABLED';
  if (showInlineValidation && isValid) return 'VALID';
  return showInlineValidation && hasError ? 'ERROR' : undefined;
};

export const initInteractionState = (
  props: StatusProps & { label: string; placeholder: string; value: string | null },
): InteractionState => {
  const place = props.value === '' ? RESTING : RAISED;
  return {
    status: INPUT_STATUSES[getRequestedType(props) ?? 'ENABLED'],
    placeholder: props.label === '' ? props.placeholder : '',
    isLongPressed: false,
    labelTop: new Animated.Value(place.labelTop),
    labelFontSize: new Animated.Value(place.labelFontSize),
  };
};

export const interactionStateReducer = (state: InteractionState, interaction: Interaction): InteractionState => {
  const { type, ...fields } = interaction;
  const status = INPUT_STATUSES[type] as InputStatus | undefined;
  if (!status) throw new Error('INVALID_INPUT_INTERACTION');
  // The status comes last, so nothing among the fields can replace it.
  return { ...state, ...fields, status };
};

/** Moves the label above the text, or back into the empty field. */
export const moveLabel = ({ labelTop, labelFontSize }: InteractionState, isRaised: boolean): void => {
  const place = isRaised ? RAISED : RESTING;
  // The native driver can't animate a font size, so these animations run in JavaScript.
  const timing = (value: Animated.Value, toValue: number) => Animated.timing(value, { toValue, duration: 150, useNativeDriver: false });
  Animated.parallel([timing(labelTop, place.labelTop), timing(labelFontSize, place.labelFontSize)]).start();
};
