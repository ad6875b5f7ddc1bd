/*
 * Shows a date as text in a bordered box and opens the platform's picker when pressed. The chosen
 * date goes to `onChange`, and the text changes only once the parent passes the new `value`. The
 * one piece of state, `start`, is both the open flag and the picker's first date: a press sets it,
 * and a result or a dismissal clears it.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { NativePicker } from 'kit/components/native-picker';
import { useFormatDate, useFormatTime, useTranslate } from 'app/i18n/utils-provider';
import { toDate } from 'app/utils/dates';
import { AppText } from '../library/app-text';
import type { AppTextSize } from '../library/app-text';
import { Icon } from '../library/icon';
import { onGround } from '../library/on-ground';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface InputDatePickerProps {
  onChange: (date: Date, name: string) => void;
  /**
   * Null, undefined and an empty string all show the placeholder.
   */
  value?: Date | string | null;
  mode?: 'date' | 'datetime';
  /**
   * Both limits are only handed to the picker. A `value` outside them is still shown.
   */
  minimumDate?: Date;
  maximumDate?: Date;
  placeholder?: string;
  /** The name for screen readers, if the placeholder doesn't describe the date. */
  accessibilityLabel?: string;
  /**
   * The parent decides when the message appears. Its text starts with the placeholder, so a field
   * that uses it needs one.
   */
  showRequiredLabel?: boolean;
  disabled?: boolean;
  icon?: string;
  iconSize?: number;
  valueSize?: AppTextSize;
  placeholderSize?: AppTextSize;
  name?: string;
  /**
   * Replaces `name` in the test ids. `onChange` still gets `name`.
   */
  id?: string | string[];
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
}

/** A compact, controlled date field that opens the platform's picker. */
export const InputDatePicker = ({
  onChange,
  value,
  mode = 'date',
  minimumDate,
  maximumDate,
  placeholder = '',
  accessibilityLabel = placeholder,
  showRequiredLabel = false,
  disabled = false,
  icon,
  iconSize = 20,
  valueSize = 'medium',
  placeholderSize,
  name = '',
  id,
  containerStyle,
  inputStyle,
  iconStyle,
  valueStyle,
  placeholderStyle,
}: InputDatePickerProps) => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const formatTime = useFormatTime();
  const theme = useAppTheme();
  const [start, setStart] = useState<Date>();
  const opacity = disabled ? 0.5 : 1;
  // Carries its own leading space, so a date without a time needs no trimming. If the parts are "3
  // May", "at" and "14:30", the field shows "3 May at 14:30".
  const time = value && mode === 'datetime' ? ` ${translate('global.at')} ${formatTime(value)}` : '';
  // An empty text selects the placeholder below and is left out of the screen reader label.
  const shown = value ? `${formatDate(value)}${time}` : '';

  return (
    <View>
      <View
        style={[
          styles.box,
          { borderColor: theme.FORM_FIELD_BORDER, backgroundColor: theme.FORM_FIELD_BACKGROUND, opacity },
          containerStyle,
        ]}
      >
        {icon ? <Icon name={icon} size={iconSize} style={[styles.icon, { color: theme.FORM_FIELD_ICON }, iconStyle]} /> : null}
        <TouchableOpacity
          accessibilityLabel={[accessibilityLabel, shown].filter(Boolean).join(', ')}
          accessibilityRole="button"
          accessibilityState={{ disabled }}
          disabled={disabled}
          hitSlop={8}
          onPress={() => {
            Keyboard.dismiss();
            // Read at the moment of the press, so an empty field starts from the current time and
            // not from the time of the first render.
            setStart(value ? toDate(value) : new Date());
          }}
          style={[styles.input, inputStyle]}
          {...getElementIds('formField', 'date', id ?? name)}
        >
          {shown ? (
            <AppText size={valueSize} style={[{ color: theme.TEXT }, valueStyle]}>
              {shown}
            </AppText>
          ) : (
            <AppText size={placeholderSize} style={[{ color: onGround(theme.FORM_FIELD_PLACEHOLDER, theme) }, placeholderStyle]}>
              {placeholder}
            </AppText>
          )}
        </TouchableOpacity>
      </View>
      {showRequiredLabel ? (
        <AppText style={{ color: theme.FORM_FIELD_ERROR_TEXT }}>{`${placeholder} ${translate('global.isRequired')}`}</AppText>
      ) : null}
      {start ? (
        <NativePicker
          date={start}
          isOpen
          label={accessibilityLabel}
          maximumDate={maximumDate}
          minimumDate={minimumDate}
          mode={mode}
          onDismiss={() => setStart(undefined)}
          onResult={(date) => {
            // Clearing `start` removes the picker, so the next press mounts it again with the date
            // that is current then.
            onChange(date, name);
            setStart(undefined);
          }}
        />
      ) : null}
    </View>
  );
};

/**
 * The input's minimum height of 28 and the two borders of 1 add up to the box's 30. Change them
 * together.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 30, borderWidth: 1, borderRadius: 3, overflow: 'hidden' },
  icon: { marginLeft: 6 },
  input: { flex: 1, minHeight: 28, justifyContent: 'center', paddingHorizontal: 8 },
});
