/*
 * Draws the title band above a group of rows. The text is a translation or the plain title, in
 * capitals unless the caller declines. The theme supplies the side padding and the background,
 * which `type` selects, and the caller's style comes last, so it can override both.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvSubtitle2 } from 'kit';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppTheme } from './use-app-theme';

export interface SectionHeaderProps {
  title?: string;
  /**
   * Takes precedence over `title`. An empty key counts as missing, so the title is used then.
   */
  translateTitle?: TextKey;
  uppercase?: boolean;
  type?: 'default' | 'filterList';
  style?: StyleProp<ViewStyle>;
}

export const SectionHeader = ({ title = '', translateTitle, uppercase = true, type = 'default', style }: SectionHeaderProps) => {
  const translate = useTranslate();
  const { BACKGROUND, LAYOUT_BACKGROUND, PANEL_CHILDREN_PADDING_HORIZONTAL } = useAppTheme();
  // Titles without a translation, such as a year or a name, stay unchanged.
  const text = translate((translateTitle || title) as TextKey);
  return (
    <View
      accessibilityRole="header"
      style={[
        styles.band,
        {
          paddingHorizontal: PANEL_CHILDREN_PADDING_HORIZONTAL,
          backgroundColor: type === 'filterList' ? BACKGROUND : LAYOUT_BACKGROUND,
        },
        style,
      ]}
    >
      <TvSubtitle2 style={styles.title}>{uppercase ? text.toUpperCase() : text}</TvSubtitle2>
    </View>
  );
};

const styles = StyleSheet.create({
  band: { paddingTop: 24, paddingBottom: 6 },
  title: { marginBottom: 0 },
});
