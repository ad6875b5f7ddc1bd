/*
 * Shows a date or time as a text field and opens a native picker to change it. The parent owns the
 * value: the text is derived from it, and both picked and typed dates leave through `onChange`.
 * Where `OPENS_ON_FOCUS` is true, focusing the field opens the picker; elsewhere the field is
 * read-only and opens by press, Enter or Space. With `allowInput` the field takes typed text
 * instead, and the icon becomes the button that opens the picker.
 */
import { useCallback, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, View } from 'react-native';
import { readableText } from '../theme/readable-text';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { isValidDate, mergeDateAndTime, sameDate, sameTime } from '../utils/dates';
import { useInteractions } from '../utils/interactions';
import { NativePicker, OPENS_ON_FOCUS } from './native-picker';
import type { PickerMode, PickerProps } from './native-picker.types';
import { TvIcon } from './tv-icon';
import { TvIconButton } from './tv-icon-button';
import { TvInputText } from './tv-input-text';
import type { InputTextHandle, TvInputTextProps } from './tv-input-text';

export interface TvDateTimePickerProps {
  label: string;
  /** Names the field and its dialog for screen readers when there is no visible label. */
  accessibilityLabel?: string;
  value?: Date | null;
  onChange: (date: Date) => void;
  mode?: PickerMode;
  placeholder?: string;
  /** The name of an icon, or an element that is shown as it is. */
  icon?: ReactNode;
  formatter?: (value: Date | null) => string;
  parser?: (text: string) => Date;
  mask?: (text: string) => string;
  /** The length of a complete value, which takes no further typed character. */
  maxLength?: number;
  /** Lets the user type the value. Only the icon then opens the picker. */
  allowInput?: boolean;
  pickerProps?: PickerProps;
  /** The date is shown, but the picker can't be opened. */
  disabled?: boolean;
  testID?: string;
}

const createStyles = ({ singleSpace }: TvTheme) => ({
  icon: { padding: singleSpace, marginHorizontal: -singleSpace },
});

const NO_PROPS: PickerProps = {};
/**
 * Null becomes an empty text, which lets the placeholder show. A date without a `formatter`
 * appears in JavaScript's long default form.
 */
const asText = (value: unknown) => String(value ?? '');
const asDate = (text: string) => new Date(text);

export const TvDateTimePicker = ({
  label,
  accessibilityLabel = label,
  value = null,
  onChange,
  mode = 'date',
  placeholder = '',
  icon,
  formatter = asText,
  parser = asDate,
  mask,
  maxLength,
  allowInput = false,
  pickerProps = NO_PROPS,
  disabled = false,
  testID,
}: TvDateTimePickerProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  const [isOpen, setIsOpen] = useState(false);
  const [isTyped, setIsTyped] = useState(false);
  // The date handed to the picker while it is open or while there is no value. It is set again at
  // each opening, so an empty field starts from the moment of opening, not of mounting.
  const [firstShown, setFirstShown] = useState(() => new Date());
  const [field, setField] = useInteractions<InputTextHandle>();
  const text = useMemo(() => formatter(value), [formatter, value]);
  const isLocked = disabled || pickerProps.disabled === true;

  const openBy = useCallback(
    (isKeyboard: boolean) => {
      // Checked here because icon, focus, press and keys all lead to this function.
      if (isLocked) return;
      setIsTyped(isKeyboard);
      if (OPENS_ON_FOCUS) Keyboard.dismiss();
      setFirstShown(value ?? new Date());
      setIsOpen(true);
    },
    [isLocked, value],
  );
  const open = useCallback(() => openBy(false), [openBy]);

  // Only a result reaches `onChange`; dismissing the picker just closes it.
  const report = (date: Date) => {
    setIsOpen(false);
    onChange(date);
  };

  // Runs when editing ends. Invalid or unchanged input leaves `value` as it is, so the formatted
  // text has to be put back by force. In date mode the parsed date is reported as it is, which
  // means that its time of day comes from the parser and not from the old value.
  const readTyped = (typed: string) => {
    const parsed = parser(typed);
    const isTime = mode === 'time';
    // Compares only the part that the mode edits: in time mode, 09:15 typed over a value at 09:15
    // is unchanged, whatever its day. Without a value, any valid input counts as new.
    const isSame = value !== null && (isTime ? sameTime : sameDate)(parsed, value);
    if (!isValidDate(parsed) || isSame) field.forceValue?.(text);
    // A typed time keeps the day of the current value.
    else onChange(isTime && value ? mergeDateAndTime(value, parsed) : parsed);
  };

  const color = readableText(theme, isLocked ? theme.colors.placeholder : theme.colors.informative, theme.fontSizes.big);
  const opening: Partial<TvInputTextProps> = OPENS_ON_FOCUS
    ? {}
    : ({
        readOnly: true,
        'aria-haspopup': 'dialog',
        // The read-only field takes no text, so these keys can act as they do on a button. `true`
        // reaches the picker as `isTyped`.
        onKeyPress: ({ nativeEvent }: { nativeEvent: { key: string } }) => {
          if (nativeEvent.key === 'Enter' || nativeEvent.key === ' ') openBy(true);
        },
      } as Partial<TvInputTextProps>);
  const decoration = () => {
    if (typeof icon !== 'string') return icon;
    return allowInput ? (
      <TvIconButton
        name={icon}
        color={color}
        onPress={open}
        disabled={isLocked}
        accessibilityLabel={accessibilityLabel}
        style={{ marginHorizontal: -theme.spacing(0.8) }}
      />
    ) : (
      <TvIcon name={icon} color={color} containerStyle={styles.icon} />
    );
  };

  return (
    <View>
      <TvInputText
        label={label}
        {...(accessibilityLabel ? { accessibilityLabel } : undefined)}
        value={text}
        placeholder={placeholder}
        mask={mask}
        keyboardType="number-pad"
        editable={!isLocked}
        testID={testID}
        interactionsRef={setField}
        rightChildren={decoration()}
        {...((allowInput
          ? { maxLength, onEndEditing: ({ nativeEvent }: { nativeEvent: { text: string } }) => readTyped(nativeEvent.text) }
          : {
              ...opening,
              ...(OPENS_ON_FOCUS ? { onFocus: open, showSoftInputOnFocus: false } : { onPress: open }),
            }) as Partial<TvInputTextProps>)}
      />
      <NativePicker
        {...pickerProps}
        label={accessibilityLabel}
        isOpen={isOpen}
        onDismiss={() => setIsOpen(false)}
        onResult={report}
        // On phones, a new date would replace the one that the user is choosing.
        date={isOpen || !value ? firstShown : value}
        mode={mode}
        {...(OPENS_ON_FOCUS ? undefined : { isTyped })}
      />
    </View>
  );
};
