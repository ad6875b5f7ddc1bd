/*
 * Holds the text of the field and its number as separate state. Typing and both buttons go through
 * `take`, which refuses text that is not a number, then stores and reports the new number. Typed
 * numbers are not held to the range there: `validate` compares the number with `min` and `max`
 * when the field loses focus or the parent calls it through the ref.
 */
import { useImperativeHandle, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { addDecimals } from 'app/utils/decimals';
import { isNumber } from 'app/utils/validation';
import { toNumber } from './number-text';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { getTestId, getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

/**
 * Lets the parent run the range check, for example before saving. The call also shows or clears
 * the message in the field.
 */
export interface NumberPickerHandle {
  validate: () => boolean;
}

export interface NumberPickerProps {
  /** Only the initial value is used. The field reports each new number through `onChange`. */
  value?: number;
  /**
   * The buttons stop at the limits: from 2, with a step of 5 and a `min` of 0, minus gives 0.
   */
  incrementValue?: number;
  decimalPlaces?: number;
  min?: number;
  max?: number;
  title?: string;
  unit?: string;
  vertical?: boolean;
  onChange?: (value: number) => void;
  ref?: Ref<NumberPickerHandle>;
}

/**
 * Room for one character, before the font scale is applied.
 */
const DIGIT_WIDTH = 30;
const noAction = () => undefined;

/** A field for a number, with a minus and a plus button. */
export const NumberPicker = ({
  value: startValue = 0,
  incrementValue = 1,
  decimalPlaces = 0,
  min = 0,
  max = Infinity,
  title = '',
  unit = '',
  vertical = false,
  onChange = noAction,
  ref,
}: NumberPickerProps) => {
  const translate = useTranslate();
  const theme = useAppTheme(true);
  const { FONT_SIZE_SCALE, FONT_MEDIUM_SIZE, TEXT, ERROR } = theme;
  // Kept apart from the number, because turning a number back into text would lose what was typed,
  // such as the last zero of "1.50".
  const [field, setField] = useState(String(startValue));
  const [value, setValue] = useState(startValue);
  const [width, setWidth] = useState(DIGIT_WIDTH * 3);
  const [check, setCheck] = useState<{ valid: boolean; message?: string }>();

  // Leading zeros are dropped only before another digit: "007" becomes "7", while "0" and "0.5"
  // stay as they are.
  const take = (text: string) => {
    // Refused text changes no state, so the controlled input goes back to its previous text.
    if (!isNumber(text, decimalPlaces)) return;
    const number = toNumber(text);
    // An empty field is reported as 0. Otherwise, the previous number would be saved.
    setField(text === '' ? '0' : text.replace(/^0+(?=\d)/, ''));
    setValue(number);
    // With 2 decimal places, "7" gets the minimum of 4 characters, so 120, and "12345" gets 150.
    setWidth(Math.max(decimalPlaces + 2, text.length) * DIGIT_WIDTH);
    // Reported even if it is out of range. A parent that needs a valid number must call
    // `validate`.
    onChange(number);
  };

  const validate = (): boolean => {
    let message: string | undefined;
    // Both limits are themselves allowed: with a `min` of 1 and a `max` of 10, 0 and 11 fail while
    // 1 and 10 pass.
    if (value < min) message = translate('validator.numberShouldBeGreater', { number: min });
    else if (value > max) message = translate('validator.numberShouldBeSmaller', { number: max });
    setCheck({ valid: !message, message });
    return !message;
  };
  // Has no dependency list, so the handle is renewed on each render and checks the current number,
  // not an old one.
  useImperativeHandle(ref, () => ({ validate }));

  // `next` runs only on a press. Its result is turned into text so that it takes the same path as
  // typing. `part` selects the sign in the label and is part of the test id.
  const button = (icon: string, color: string, part: string, disabled: boolean, next: () => number) => (
    <TouchableOpacity
      accessibilityLabel={`${title} ${part === 'substract' ? '−' : '+'}`}
      accessibilityRole="button"
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={() => take(String(next()))}
      style={disabled && styles.disabled}
      {...getElementIds('numberPicker', title, part)}
    >
      <View style={styles.sign} />
      <Icon name={icon} size={Math.floor(56 * FONT_SIZE_SCALE)} style={{ color }} />
    </TouchableOpacity>
  );

  // Placed above the number in a horizontal field and below it in a vertical one.
  const titleText = (
    <AppText id={['numberPicker', title, 'title']} style={[styles.title, { fontSize: FONT_MEDIUM_SIZE, color: TEXT }]}>
      {title}
    </AppText>
  );
  // Shared by the unit and the input, so that both have the same size and colour.
  const number = { fontSize: Math.floor(48 * FONT_SIZE_SCALE), color: TEXT };

  return (
    <View>
      <View style={vertical ? styles.column : styles.row}>
        {button('remove-circle', theme.NUMBER_PICKER_SUBSTRACT, 'substract', value <= min, () =>
          Math.max(min, addDecimals(value, -incrementValue)),
        )}
        <View style={vertical ? styles.valueVertical : styles.valueHorizontal}>
          {vertical ? null : titleText}
          <View style={styles.number}>
            {unit ? <AppText style={[styles.centred, number]}>{unit}</AppText> : null}
            <TextInput
              accessibilityLabel={title}
              allowFontScaling={false}
              keyboardType="numeric"
              onChangeText={take}
              onBlur={validate}
              selectTextOnFocus
              style={[styles.input, number, { width: width * Math.max(1, FONT_SIZE_SCALE) }]}
              testID={getTestId('numberPicker', title, 'input').testID}
              underlineColorAndroid="transparent"
              value={field}
            />
          </View>
          {vertical ? titleText : null}
        </View>
        {button('add-circle', theme.NUMBER_PICKER_ADD, 'add', value > max, () => Math.min(max, addDecimals(value, incrementValue)))}
      </View>
      {check?.valid ? null : (
        <AppText style={[styles.message, { color: ERROR, fontSize: FONT_MEDIUM_SIZE }]}>{check?.message ?? ''}</AppText>
      )}
    </View>
  );
};

/**
 * The children are in the order minus, number, plus, so `column-reverse` puts plus at the top of a
 * vertical field.
 */
const styles = StyleSheet.create({
  // The plus or minus is a hole in the icon. This white area shows through it on any background.
  sign: { position: 'absolute', inset: '25%', backgroundColor: '#FFFFFF' },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'flex-end' },
  column: { flexDirection: 'column-reverse', justifyContent: 'flex-end', alignItems: 'center' },
  valueHorizontal: { marginHorizontal: 12, alignItems: 'center' },
  valueVertical: { marginVertical: 12, alignItems: 'center' },
  title: { fontWeight: 'bold', textAlign: 'center' },
  number: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  centred: { textAlign: 'center' },
  input: { textAlign: 'center', padding: 0, borderWidth: 0, outlineColor: 'transparent' },
  message: { textAlign: 'center', paddingHorizontal: 20 },
  disabled: { opacity: 0.4 },
});
