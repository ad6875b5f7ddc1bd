/*
 * Draws a message with a warning icon on the theme's error colour and marks it as an alert for
 * screen readers.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export interface ErrorMessageProps {
  message?: string | null;
  /**
   * Centres the row, drops the outer margin and reduces the icon from 32 to 24.
   */
  inline?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The red banner above a screen's content. Only shown if there is a message. */
export const ErrorMessage = ({ message, inline = false, style }: ErrorMessageProps) => {
  const { ERROR, WHITE, FONT_FAMILY } = useAppTheme();
  // This return has to stay below the theme hook, because React needs the same hooks in each
  // render. An empty string hides the banner as null does.
  if (!message) return null;
  return (
    <View
      accessibilityLiveRegion="polite"
      role="alert"
      style={[styles.row, inline ? styles.inline : styles.block, { backgroundColor: ERROR }, style]}
    >
      <Icon color={WHITE} name="report-problem" size={inline ? 24 : 32} />
      <Text style={[styles.message, { color: WHITE, fontFamily: FONT_FAMILY }]}>{message}</Text>
    </View>
  );
};

/**
 * The text may shrink, so a long message wraps beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  inline: { justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 6 },
  block: { justifyContent: 'flex-start', margin: 12, padding: 12 },
  message: { flexShrink: 1, marginLeft: 8, fontSize: 12, fontWeight: 'bold' },
});
