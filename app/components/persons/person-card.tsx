import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvCard } from 'kit';
import { useAppTheme } from '../library/use-app-theme';

interface PersonCardProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/**
 * A card that can be pressed as a whole, but also contains buttons. The press area is behind the content, because screen
 * readers can't handle a button inside a button.
 */
export const PersonCard = ({ label, selected, onPress, style, testID, children }: PersonCardProps) => {
  const { LIGHT_BLUE } = useAppTheme();
  return (
    <TvCard style={style}>
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        accessibilityState={{ selected }}
        aria-pressed={selected}
        android_ripple={{ color: '#00000020' }}
        onPress={onPress}
        style={({ pressed }) => [styles.area, selected && { borderWidth: 2, borderColor: LIGHT_BLUE }, pressed && styles.pressed]}
        testID={testID}
      />
      <View style={styles.content}>{children}</View>
    </TvCard>
  );
};

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, borderRadius: 12 },
  pressed: { backgroundColor: '#80808022' },
  content: { padding: 16, gap: 4, pointerEvents: 'box-none' },
});
