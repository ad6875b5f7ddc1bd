/*
 * Implements a text field with a label that rests inside it and rises on focus or when there is
 * text. The visible text lives in `inputValue`, and the look in a reducer whose status selects the
 * styles of frame and label. Typing passes through the mask before it is shown and reported.
 * Focus, blur and long press send interactions that carry the present status and text, so that a
 * later one can return to them. Changes of the caller's `value` or status flags are taken over
 * during render, by comparison with the last ones seen.
 */
import { memo, useCallback, useEffect, useLayoutEffect, useMemo, useReducer, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, Platform, Pressable, TextInput, View } from 'react-native';
import type { BlurEvent, FocusEvent, StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';
import { colors as palette } from '../theme/colors';
import { fontSizes } from '../theme/fonts';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import {
  INPUT_INTERACTIONS,
  RAISED,
  RESTING,
  getRequestedType,
  initInteractionState,
  interactionStateReducer,
  moveLabel,
} from '../utils/input-interactions';
import type { InputStatus, InteractionType } from '../utils/input-interactions';
import { useInteractionsSource } from '../utils/interactions';
import type { InteractionsRef } from '../utils/interactions';
import { TvSectionRender } from './tv-section-render';

export interface InputTextHandle {
  focus: () => void;
  blur: () => void;
  /** The last text reported by the platform's field, before the mask changed it. */
  getNativeText: () => string;
  /** Sets the visible text without applying the mask or calling `onChangeText`. */
  forceValue: (value: string) => void;
}

/**
 * Other props go to the platform's field. They can replace the accessibility label, but not
 * `value`, `editable` or the handlers set here.
 */
export interface TvInputTextProps extends Omit<TextInputProps, 'value' | 'onFocus' | 'onPress' | 'style' | 'children'> {
  label?: string;
  value?: string | null;
  showInlineValidation?: boolean;
  isValid?: boolean;
  hasError?: boolean;
  /**
   * In a browser a press on the frame calls this; on other platforms the platform's field does.
   */
  onPress?: () => void;
  /**
   * Called twice for an accepted focus: with the event first, then without it once the status
   * change is sent. A field that is not editable makes only the first call.
   */
  onFocus?: (event?: FocusEvent) => void;
  leftChildren?: ReactNode;
  rightChildren?: ReactNode;
  /**
   * Comes last on the frame, so it can override the border colour of a status.
   */
  containerStyle?: StyleProp<ViewStyle>;
  interactionsRef?: InteractionsRef<InputTextHandle>;
  /** Reformats the text after every change by the user, before it is shown and reported. */
  mask?: (text: string) => string;
}

const isBrowser = Platform.OS === 'web';

const createStyles = (theme: TvTheme) => {
  const { borderRadius, colors, singleSpace, fonts } = theme;
  const idle = readableText(theme, colors.placeholder);
  const frame = (borderColor: string): ViewStyle => ({ borderColor });
  const label = (color: string): TextStyle => ({ color: readableText(theme, color) });
  return {
    frame: {
      flexDirection: 'row' as const,
      borderWidth: 1,
      borderStyle: 'solid' as const,
      borderRadius: borderRadius.regular,
      paddingHorizontal: singleSpace * 2,
      paddingTop: singleSpace,
      paddingBottom: singleSpace / 2,
      backgroundColor: colors.surface,
    },
    enabledFrame: frame(colors.surface),
    focusedFrame: frame(colors.informative),
    longPressedFrame: frame(palette.grayScale.gray4),
    validFrame: frame(colors.confirmation),
    errorFrame: frame(colors.error),
    disabledFrame: frame(colors.surface),
    left: { flexDirection: 'row' as const, alignItems: 'center' as const, paddingRight: singleSpace * 2 },
    right: { flexDirection: 'row' as const, alignItems: 'center' as const, paddingLeft: singleSpace },
    column: { flex: 1 },
    field: {
      ...fonts.regular,
      color: colors.text,
      fontSize: theme.fontSizes.xLarge,
      letterSpacing: 0.5,
      paddingTop: singleSpace * 2.5,
      paddingBottom: singleSpace / 2,
      paddingHorizontal: 0,
      margin: 0,
      minWidth: 0,
    },
    fieldWithoutLabel: { paddingTop: singleSpace, paddingBottom: singleSpace },
    disabledField: { color: idle },
    // The frame already shows the focus, so the field has no outline. The style is `solid` because browsers ignore the
    // width of their default outline style.
    browserField: { outlineStyle: 'solid', outlineWidth: 0 } as TextStyle,
    placeholder: { color: idle },
    label: { ...fonts.regular, position: 'absolute' as const, left: 0, right: 0, letterSpacing: 0.5 },
    enabledLabel: { color: idle },
    focusedLabel: label(colors.informative),
    longPressedLabel: { color: idle },
    validLabel: label(colors.confirmation),
    errorLabel: label(colors.error),
    disabledLabel: { color: idle },
  };
};

/** Height of a line in relation to the font size. */
const LINE_HEIGHT = 1.17;

const unchanged = (text: string) => text;

export const TvInputText = memo(function TvInputText(props: TvInputTextProps) {
  const {
    label = '',
    value = '',
    placeholder = '',
    editable = true,
    showInlineValidation = false,
    isValid = false,
    hasError = false,
    onChangeText,
    onPress,
    onFocus,
    onBlur,
    onEndEditing,
    leftChildren,
    rightChildren,
    containerStyle,
    interactionsRef,
    mask = unchanged,
    multiline = false,
    ...fieldProps
  } = props;
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);

  const statusProps = { editable, showInlineValidation, isValid, hasError };
  // The initial state is computed once; later flag changes go through the comparison with `seen`
  // below.
  const [state, dispatch] = useReducer(interactionStateReducer, undefined, () =>
    initInteractionState({ ...statusProps, label, placeholder, value }),
  );
  const [inputValue, setInputValue] = useState(value);
  const [seenValue, setSeenValue] = useState(value);
  const [seen, setSeen] = useState(statusProps);
  // A separate state, because the status can change to an error while the field has the focus.
  const [isFocused, setIsFocused] = useState(false);

  // Setting state during render makes React render again at once, and updating `seenValue` stops
  // the repetition. Typed text stays while `value` is unchanged: with `value` a, typing ab leaves
  // ab visible even if the caller does not follow.
  if (seenValue !== value) {
    setSeenValue(value);
    setInputValue(value);
  }

  const interact = (type: InteractionType, fields = {}) =>
    dispatch({ type, prevStatus: state.status, prevInputValue: inputValue, ...fields });
  const previousType = INPUT_INTERACTIONS[state.prevStatus ?? 'enabled'];

  // Compared flag by flag, because `statusProps` is a new object in each render.
  const isSeen = (Object.keys(statusProps) as (keyof typeof statusProps)[]).every((key) => seen[key] === statusProps[key]);
  if (!isSeen) {
    setSeen(statusProps);
    // Flags that ask for a status win over the focus. Otherwise the earlier status is reset to
    // enabled, so a later blur does not bring back an error that has been withdrawn.
    const requested = getRequestedType(statusProps);
    if (requested) interact(requested);
    else interact(isFocused ? 'FOCUSED' : 'ENABLED', { prevStatus: 'enabled' });
  }

  // Text that the caller sets must not overlap the label.
  const isFilled = inputValue !== '';
  // Remembers whether there was text, so the effect moves the label only when that changes. While
  // focused, the label is already raised, so only the memory is updated.
  const wasFilled = useRef(isFilled);
  useEffect(() => {
    if (wasFilled.current === isFilled) return;
    wasFilled.current = isFilled;
    if (!isFocused) moveLabel(state, isFilled);
  }, [isFilled, isFocused, state]);

  // Scales sizes made for the default font: with 14 there and 21 in the theme, the factor is 1.5.
  const labelScale = theme.fontSizes.medium / fontSizes.medium;
  // While the label rests, the placeholder is left out, as both would take the same place.
  const isLabelResting = label !== '' && !isFilled && !isFocused;
  const lineOf = ({ labelFontSize }: typeof RAISED) => labelFontSize * labelScale * LINE_HEIGHT;
  // Measured after layout. At a raised size of 12 and a scale of 1, a line is 14.04 high, so a
  // label 28 high counts as 2 lines and adds 14.04 to the field's top padding.
  const [labelLines, setLabelLines] = useState(1);
  const labelSize = useMemo(() => Animated.multiply(state.labelFontSize, labelScale), [labelScale, state.labelFontSize]);

  const field = useRef<TextInput>(null);
  const nativeText = useRef(value ?? '');
  // Needs no dependencies: refs and state setters keep their identity, so the handle stays the
  // same and still reads the current field and text.
  const handle = useMemo<InputTextHandle>(
    () => ({
      focus: () => field.current?.focus(),
      blur: () => field.current?.blur(),
      getNativeText: () => nativeText.current,
      forceValue: setInputValue,
    }),
    [],
  );
  useInteractionsSource(interactionsRef, handle);

  // The raw text is stored before masking. With an upper-case mask, abc is kept for
  // `getNativeText`, while ABC is shown and reported.
  const change = (text: string) => {
    nativeText.current = text;
    const masked = mask(text);
    setInputValue(masked);
    onChangeText?.(masked);
  };

  const handleOnFocus = (event: FocusEvent) => {
    onFocus?.(event);
    if (!editable) return;
    setIsFocused(true);
    moveLabel(state, true);
    interact('FOCUSED', { placeholder });
    onFocus?.();
  };

  const handleOnBlur = (event: BlurEvent) => {
    onBlur?.(event);
    // The browser's field doesn't report the end of editing itself.
    if (isBrowser) onEndEditing?.({ ...event, nativeEvent: { ...event.nativeEvent, text: inputValue ?? '' } } as never);
    // False if the focus was not accepted because the field was not editable, so there is no
    // status to undo.
    if (!isFocused) return;
    setIsFocused(false);
    const isEmpty = inputValue === '';
    if (isEmpty) moveLabel(state, false);
    // An empty field with a label shows no placeholder, because the label returns to that place.
    const shown = isEmpty ? (label === '' ? placeholder : '') : state.placeholder;
    // Keeps a status that was set while the field had the focus.
    const leftType = state.status === 'focused' ? previousType : INPUT_INTERACTIONS[state.status];
    // Compares with the text stored by an earlier interaction. If it is the same, the status is
    // kept or restored; otherwise the field becomes enabled.
    interact(inputValue === state.prevInputValue ? leftType : 'ENABLED', { placeholder: shown });
  };

  const pressFrame = () => {
    handle.focus();
    if (isBrowser) onPress?.();
  };

  // A press timer can outlive a render, so these handlers read the latest values.
  const latest = useRef({ interact, previousType, isLongPressed: state.isLongPressed });
  // Has no dependency list, so it refreshes the values after each commit.
  useLayoutEffect(() => {
    latest.current = { interact, previousType, isLongPressed: state.isLongPressed };
  });
  const handleOnLongPress = useCallback(() => latest.current.interact('LONG_PRESSED', { isLongPressed: true }), []);
  // Acts only after a long press, so an ordinary press leaves the status as it is.
  const handleOnPressOut = useCallback(() => {
    const { isLongPressed, interact: send, previousType: type } = latest.current;
    if (isLongPressed) send(type, { isLongPressed: false });
  }, []);

  // Picks styles by name, such as `errorFrame` and `errorLabel` for error. A new status therefore
  // needs both entries in `createStyles`.
  const status: InputStatus = state.status;
  return (
    <Pressable
      accessible={false}
      focusable={false}
      tabIndex={-1}
      onPress={pressFrame}
      onLongPress={handleOnLongPress}
      onPressOut={handleOnPressOut}
      style={[styles.frame, styles[`${status}Frame`], containerStyle]}
    >
      <TvSectionRender section={leftChildren} style={styles.left} />
      <View style={styles.column}>
        <TextInput
          accessibilityLabel={label || placeholder || undefined}
          aria-invalid={status === 'error' || undefined}
          {...fieldProps}
          ref={field}
          multiline={multiline}
          editable={editable}
          placeholder={isLabelResting ? '' : state.placeholder}
          placeholderTextColor={styles.placeholder.color}
          value={inputValue ?? ''}
          onChangeText={change}
          onFocus={handleOnFocus}
          onBlur={handleOnBlur}
          {...(isBrowser ? undefined : { onPress, onEndEditing })}
          style={[
            styles.field,
            label === '' && styles.fieldWithoutLabel,
            labelLines > 1 && { paddingTop: theme.spacing(2.5) + (labelLines - 1) * lineOf(RAISED) },
            status === 'disabled' && styles.disabledField,
            isBrowser && styles.browserField,
          ]}
        />
        {label !== '' && (
          <Animated.Text
            aria-hidden
            importantForAccessibility="no"
            onLayout={({ nativeEvent: { layout } }) =>
              setLabelLines(Math.max(1, Math.round(layout.height / lineOf(isLabelResting ? RESTING : RAISED))))
            }
            style={[styles.label, styles[`${status}Label`], { top: state.labelTop, fontSize: labelSize, pointerEvents: 'none' } as never]}
          >
            {label}
          </Animated.Text>
        )}
      </View>
      <TvSectionRender section={rightChildren} style={styles.right} />
    </Pressable>
  );
});
