/*
 * Turns a Date into the text of a browser input and back again. NativePicker puts Entry in a popup
 * window, and Entry keeps the raw text while the user edits it. Ok and the Enter key both go
 * through confirm, which parses the text and calls onResult only if the browser accepts it. Cancel
 * and a press on the backdrop call onDismiss, and the edited text is dropped.
 */
import { createElement, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvH3 } from '../typography';
import type { NativePickerProps, PickerMode } from './native-picker.types';
import { PopupWindow } from './popup-window';
import { TvButton } from './tv-button';

/** Users who move through a form with the keyboard must not get a dialog at every date field. */
export const OPENS_ON_FOCUS = false;

const INPUT_TYPES: Record<PickerMode, string> = { date: 'date', time: 'time', datetime: 'datetime-local' };

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

/** The local date or time in the format of the browser's input. */
const toFieldText = (date: Date, mode: PickerMode): string => {
  // The input accepts only zero-padded text, and getMonth counts from 0. 5 March 2024, 9:07
  // becomes "2024-03-05", "09:07" or "2024-03-05T09:07", depending on the mode.
  const day = `${pad(date.getFullYear(), 4)}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;
  const time = `${pad(date.getHours())}:${pad(date.getMinutes())}`;
  return { date: day, time, datetime: `${day}T${time}` }[mode];
};

/**
 * Starts from a copy of start, so the parts that the field doesn't show keep their value: a time
 * field keeps the day, a date field keeps the time.
 */
const fromFieldText = (text: string, mode: PickerMode, start: Date): Date => {
  // "2024-03-05T09:07" gives [2024, 3, 5, 9, 7], and "09:07" gives [9, 7].
  const numbers = text.split(/\D/).map(Number);
  const date = new Date(start);
  if (mode !== 'time') {
    const [year = 0, month = 1, day = 1] = numbers;
    // Sets all three parts in one call. Changing only the month of 31 January to February would
    // roll over into March.
    date.setFullYear(year, month - 1, day);
  }
  if (mode !== 'date') {
    // The hour and minute are the last two numbers, whether or not a day stands before them.
    const [hour = 0, minute = 0] = numbers.slice(-2);
    date.setHours(hour, minute);
  }
  return date;
};

type EntryProps = Omit<NativePickerProps, 'isOpen'>;

const Entry = ({ label, onDismiss, onResult, date, mode, minimumDate, maximumDate, isTyped }: EntryProps) => {
  const { borderRadius, colors, dark, fonts, shadow, spacing } = useTvThemeMode();
  // Read from the date once, when Entry mounts. A later change of the prop doesn't overwrite what
  // the user has typed.
  const [text, setText] = useState(() => toFieldText(date, mode));
  const field = useRef<HTMLInputElement>(null);

  useEffect(() => {
    // Waits, because the window must first remember which field had the focus before.
    const timer = setTimeout(() => {
      field.current?.focus();
      // An open calendar takes over all keys.
      if (isTyped) return;
      try {
        field.current?.showPicker();
      } catch {
        // Some browsers open their calendar only when the user clicks it. Typing works everywhere.
      }
    });
    // If the window closes before the timer runs, nothing may take the focus any more.
    return () => clearTimeout(timer);
  }, [isTyped]);

  const confirm = () => {
    // An incomplete entry has an empty text in the browser, and a date outside min and max fails
    // checkValidity. In both cases the dialog stays open and the browser is asked to show its
    // message.
    if (text && field.current?.checkValidity() !== false) onResult(fromFieldText(text, mode, date));
    else field.current?.reportValidity();
  };
  // min and max must have the same format as the value, so they use the same mode. Without a limit
  // the attribute is left out.
  const bound = (limit?: Date | null) => (limit ? toFieldText(limit, mode) : undefined);

  return (
    <View style={styles.screen}>
      <Pressable
        focusable={false}
        tabIndex={-1}
        aria-hidden
        onPress={onDismiss}
        style={[StyleSheet.absoluteFill, { backgroundColor: colors.backdrop }]}
      />
      <View
        role="group"
        aria-label={label}
        style={[styles.card, shadow(), { backgroundColor: colors.surface, borderRadius: borderRadius.regular, padding: spacing(3) }]}
      >
        <TvH3>{label}</TvH3>
        {createElement('input', {
          ref: field,
          type: INPUT_TYPES[mode],
          'aria-label': label,
          'data-testid': 'dateTimePicker',
          value: text,
          min: bound(minimumDate),
          max: bound(maximumDate),
          onChange: (event: { target: HTMLInputElement }) => setText(event.target.value),
          onKeyDown: (event: KeyboardEvent) => event.key === 'Enter' && confirm(),
          style: {
            ...fonts.regular,
            fontSize: 18,
            color: colors.text,
            colorScheme: dark ? 'dark' : 'light',
            background: 'transparent',
            border: `1px solid ${colors.informative}`,
            borderRadius: borderRadius.regular,
            padding: 12,
            margin: '8px 0 16px',
          },
        })}
        <View style={styles.actions}>
          <TvButton label={kitText('cancel')} mode="text" onPress={onDismiss} />
          <TvButton label={kitText('ok')} onPress={confirm} />
        </View>
      </View>
    </View>
  );
};

/** The browser's own date and time inputs in a dialog. Closing the dialog returns the focus to the field. */
export const NativePicker = ({ isOpen, ...props }: NativePickerProps) => (
  <PopupWindow visible={isOpen} onRequestClose={props.onDismiss} animationType="fade">
    <Entry {...props} />
  </PopupWindow>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  card: { width: '100%', maxWidth: 340 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end' },
});
