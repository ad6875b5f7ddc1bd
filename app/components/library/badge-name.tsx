import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { useWholeWords } from 'kit/utils/use-whole-words';
import { AppText } from './app-text';
import { useAppTheme } from './use-app-theme';

interface BadgeNameProps {
  name: string;
  /** The font size at the default text size. */
  fontSize: number;
  style?: StyleProp<TextStyle>;
}

/** The name below a picture. With large text, long words shrink instead of breaking. */
export const BadgeName = ({ name, fontSize, style }: BadgeNameProps) => {
  const { FONT_SIZE_SCALE } = useAppTheme();
  const [size, measure] = useWholeWords(name, Math.floor((StyleSheet.flatten(style)?.fontSize ?? fontSize) * FONT_SIZE_SCALE));
  return (
    <View onLayout={measure} style={styles.name}>
      <AppText disableScale style={[styles.centred, style, { fontSize: size }]}>
        {name}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({
  name: { alignSelf: 'stretch', marginTop: 7 },
  centred: { textAlign: 'center' },
});
