/*
 * Draws one row of a dropdown menu and defines the text that stands for a row. The row keeps no
 * selection state: a press reports the opposite of `selected` together with the value, and the
 * parent decides what follows. The closed dropdown uses `getOptionText` too, so the list and the
 * anchor agree; a value of { id: 1 } without a label reads {"id":1} in both.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvText } from '../typography';

export interface TvDropdownItemProps {
  value: unknown;
  selected?: boolean;
  label?: string | null;
  style?: StyleProp<ViewStyle>;
  /**
   * The first argument is the state that the press asks for, not the current one.
   */
  onPress?: ((selected: boolean, value: unknown) => void) | null;
  children?: ReactNode;
  theme?: PartialTheme | TvTheme | null;
  visible?: boolean;
  testID?: string;
}

/** The text of a row: its label, or else its value as text. */
export const getOptionText = ({ label, value }: { label?: string | null; value?: unknown }): string =>
  label || (typeof value === 'string' ? value : (JSON.stringify(value) ?? ''));

const createStyles = ({ colors, singleSpace }: TvTheme) => ({
  row: { minHeight: 48, justifyContent: 'center', opacity: 0.8 } as ViewStyle,
  selected: { backgroundColor: colors.selectedElementBackground, opacity: 1 },
  content: { paddingVertical: singleSpace, paddingHorizontal: 2 * singleSpace },
});

export const TvDropdownItem = ({
  value,
  selected = false,
  label = null,
  style,
  onPress,
  children,
  theme,
  visible = true,
  testID,
}: TvDropdownItemProps) => {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  // Comes after the hooks, which must run in the same order on every render.
  if (!visible) return null;
  return (
    <Pressable
      onPress={() => onPress?.(!selected, value)}
      accessibilityRole="menuitem"
      accessibilityState={{ selected }}
      aria-selected={selected}
      testID={testID}
      style={({ pressed }) => [styles.row, selected && styles.selected, pressed && styles.selected, style]}
    >
      <View style={styles.content}>{children ?? <TvText>{getOptionText({ label, value })}</TvText>}</View>
    </Pressable>
  );
};
