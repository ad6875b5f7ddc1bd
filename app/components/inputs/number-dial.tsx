/*
 * Draws the keys 0 to 9 and a delete key, and reports each press. It holds no number: the parent
 * must add or remove the digits itself.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CircleIcon } from '../library/circle-icon';
import { MedalText } from '../library/medal-text';

export interface NumberDialProps {
  onPress: (digit: number) => void;
  onDelete: () => void;
}

const ROWS = [
  [1, 2, 3],
  [4, 5, 6],
  [7, 8, 9],
];

/** A telephone keypad. */
export const NumberDial = memo(function NumberDial({ onPress, onDelete }: NumberDialProps) {
  // Also passed straight to `map`, whose extra arguments it ignores. The digit serves as the React
  // key within its row.
  const key = (digit: number) => (
    <MedalText id={`number-dial-${digit}`} innerText={String(digit)} key={digit} onPress={() => onPress(digit)} theme="gray" />
  );
  return (
    <View>
      {ROWS.map((digits) => (
        <View key={digits.join('')} style={styles.row}>
          {digits.map(key)}
        </View>
      ))}
      <View style={styles.row}>
        <MedalText theme="clear" />
        {key(0)}
        <TouchableOpacity accessibilityLabel="number-dial-clear" accessibilityRole="button" onPress={onDelete} testID="number-dial-clear">
          <CircleIcon borderColor="transparent" borderWidth={22} name="backspace" size={80} />
        </TouchableOpacity>
      </View>
    </View>
  );
});

/**
 * Every row has three children. In the last row an empty medal fills the left place, so that 0
 * comes in the middle.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-evenly' } });
