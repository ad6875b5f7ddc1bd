/*
 * Switches between an "Add" button at quantity 0 and a number field with a minus and a plus button
 * at other quantities. The quantity lives in this component: buttons, typing and a changed
 * initialQuantity only set the state, and one effect reports the result to the parent. That effect
 * runs on mount and after each real change, so refused input causes no call. Typed text passes
 * through parseQuantity first.
 */
import { useEffect, useRef, useState } from 'react';
import { TextInput, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { readableColor } from '../utils/colors';
import { TvButton } from './tv-button';
import { TvIconButton } from './tv-icon-button';

interface QuantityActionsProps {
  /** The first quantity. The control also follows later changes of this prop. */
  initialQuantity?: number;
  onChange?: (quantity: number) => void;
  styles?: { actionsQuantityInput?: StyleProp<TextStyle> };
}

const createStyles = ({ colors, fonts, fontSizes }: TvTheme) => {
  const button: ViewStyle = {
    width: 36,
    height: 36,
    padding: 0,
    margin: 0,
    backgroundColor: colors.primary,
    alignItems: 'center',
    justifyContent: 'center',
  };
  // Rounds only the outer side of each button, so that the minus button, the field and the plus
  // button look like one control.
  const corners = (left: number, right: number): ViewStyle => ({
    borderRadius: 0,
    borderTopLeftRadius: left,
    borderBottomLeftRadius: left,
    borderTopRightRadius: right,
    borderBottomRightRadius: right,
  });
  return {
    row: { flexDirection: 'row', flexWrap: 'nowrap', height: 36 } as ViewStyle,
    add: { margin: 0, height: 36, justifyContent: 'center' } as ViewStyle,
    addContent: { minWidth: 60 } as ViewStyle,
    addLabel: { fontSize: fontSizes.medium } as TextStyle,
    decrement: { ...button, ...corners(4, 0) },
    increment: { ...button, ...corners(0, 4) },
    input: {
      ...fonts.regular,
      minWidth: 50,
      width: 50,
      textAlign: 'center',
      padding: 0,
      margin: 0,
      color: '#1A1A1A',
      backgroundColor: '#FFFFFF',
      borderWidth: 1,
      borderColor: '#ccc',
    } as TextStyle,
  };
};

/** Accepts only digits; an empty field counts as 0. Returns null for anything else. */
const parseQuantity = (text: string): number | null => {
  if (text === '') return 0;
  // Number alone would also accept "1e9", "-3" or "1.5", so the pattern comes first. The safe
  // integer check turns away NaN and digits too long to be stored exactly, such as twenty nines.
  const quantity = /^\d+$/.test(text) ? Number(text) : NaN;
  return Number.isSafeInteger(quantity) ? quantity : null;
};

export const QuantityActions = ({ initialQuantity = 0, onChange, styles: own }: QuantityActionsProps) => {
  const { colors } = useTvThemeMode();
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  const [quantity, setQuantity] = useState(initialQuantity);
  const [followed, setFollowed] = useState(initialQuantity);
  // Compares with the last prop seen, not with the quantity. If the prop stays 3 while the user
  // goes to 4, nothing is reset; if the prop then becomes 7, the quantity becomes 7. Setting
  // followed as well stops this from repeating in the next render.
  if (followed !== initialQuantity) {
    setFollowed(initialQuantity);
    setQuantity(initialQuantity);
  }
  // Holds the newest callback, so that a parent passing a new function in each render doesn't
  // trigger another report.
  const latestOnChange = useRef(onChange);
  // Must stay above the reporting effect. Effects run in order, so a render that changes both the
  // quantity and the callback calls the new one.
  useEffect(() => {
    latestOnChange.current = onChange;
  });
  useEffect(() => {
    latestOnChange.current?.(quantity);
  }, [quantity]);

  // Clearing the field counts as 0 too, so the field gives way to the "Add" button, which starts
  // again at 1.
  if (quantity === 0) {
    return (
      <View style={styles.row}>
        <TvButton
          label={kitText('add')}
          size="small"
          testID="btn-add"
          style={styles.add}
          contentStyle={styles.addContent}
          labelStyle={styles.addLabel}
          onPress={() => setQuantity(1)}
        />
      </View>
    );
  }
  const iconColor = readableColor('#FFFFFF', colors.primary);
  return (
    <View style={styles.row}>
      <TvIconButton
        name={quantity === 1 ? 'delete' : 'remove'}
        color={iconColor}
        size={20}
        style={styles.decrement}
        testID="btn-decrement-quantity"
        accessibilityLabel={quantity === 1 ? kitText('removeProduct') : kitText('oneLess')}
        onPress={() => setQuantity(quantity - 1)}
      />
      <TextInput
        value={String(quantity)}
        onChangeText={(text) => setQuantity((current) => parseQuantity(text) ?? current)}
        keyboardType="number-pad"
        selectTextOnFocus
        testID="input-quantity"
        accessibilityLabel={kitText('quantity')}
        style={[styles.input, own?.actionsQuantityInput]}
      />
      <TvIconButton
        name="add"
        color={iconColor}
        size={20}
        style={styles.increment}
        testID="btn-increment-quantity"
        accessibilityLabel={kitText('oneMore')}
        onPress={() => setQuantity(quantity + 1)}
      />
    </View>
  );
};
