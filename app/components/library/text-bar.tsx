/*
 * Combines a multiline input with a button that hands over the typed text. The component keeps the
 * text itself and reports it only on a press, not while typing. The input reports the height of
 * its content, and the box around it follows.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Button } from './button';

export interface TextBarProps {
  buttonLabel: string;
  value?: string;
  placeholder?: string;
  disabled?: boolean;
  inputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Called with the typed text when the button is pressed. */
  onPress?: (text: string) => void;
}

/** An input that grows with its text, next to a small button. */
export const TextBar = ({
  buttonLabel,
  value = '',
  placeholder = '',
  disabled = false,
  inputStyle,
  containerStyle,
  onPress,
}: TextBarProps) => {
  // `value` only sets the initial text. A later change of the prop doesn't replace what's in the
  // input.
  const [text, setText] = useState(value);
  // 30 fits one line: a line height of 20 plus 5 of padding above and below. A reported height of
  // 50 enlarges the box to 50, while 17 leaves it at 30. An `inputStyle` with other measurements
  // doesn't change this minimum.
  const [textHeight, setTextHeight] = useState(30);
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={[styles.box, { height: textHeight }]}>
        <TextInput
          accessibilityLabel={placeholder}
          allowFontScaling={false}
          editable={!disabled}
          multiline
          onChangeText={setText}
          onContentSizeChange={({ nativeEvent }) => setTextHeight(Math.max(30, nativeEvent.contentSize.height))}
          placeholder={placeholder}
          style={[styles.input, inputStyle]}
          underlineColorAndroid="transparent"
          value={text}
        />
      </View>
      <Button color="red" label={buttonLabel} onPress={() => onPress?.(text)} size="small" />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  box: { flex: 1, backgroundColor: '#FFFFFF', borderRadius: 3, marginRight: 8 },
  input: { flex: 1, fontFamily: 'Roboto', fontSize: 14, lineHeight: 20, paddingHorizontal: 8, paddingVertical: 5 },
});
