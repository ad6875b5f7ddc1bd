/*
 * Supplies the styles and the pressable title of one tab. The parent builds the styles once from
 * the theme and passes them to its titles. It also owns the selection: a press only reports the
 * index, and the highlight moves when the parent passes a new `selected`.
 */
import { TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { TvTheme } from '../theme/types';
import { TvText } from '../typography';
import { readableColor } from '../utils/colors';

/**
 * A dark theme uses its plain text colour for labels, while a light one passes the secondary
 * colour through readableColor against the background. The indicator is positioned absolutely, so
 * the label doesn't move when a tab is selected.
 */
export const createTabStyles = ({ colors, dark, fonts, fontSizes, singleSpace, spacing }: TvTheme) => ({
  title: { height: spacing(6), alignItems: 'center', justifyContent: 'center' } as ViewStyle,
  label: {
    ...fonts.regular,
    textTransform: 'uppercase',
    fontSize: fontSizes.medium,
    letterSpacing: 0.8,
    textAlign: 'center',
    paddingVertical: singleSpace,
    paddingHorizontal: 2 * singleSpace,
    color: dark ? colors.text : readableColor(colors.secondaryText, colors.background),
  } as TextStyle,
  selectedLabel: { color: colors.primary },
  indicator: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: 1,
    borderWidth: 2,
    borderRadius: 2,
    borderColor: colors.informative,
    backgroundColor: colors.informative,
  } as ViewStyle,
});

interface TabTitleProps {
  label: string;
  index: number;
  selected: boolean;
  styles: ReturnType<typeof createTabStyles>;
  onPress: (index: number) => void;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Applied last, so it overrides both the normal and the selected label style.
   */
  style?: StyleProp<TextStyle>;
}

export const TabTitle = ({ label, index, selected, styles, onPress, containerStyle, style }: TabTitleProps) => (
  <TouchableOpacity
    onPress={() => onPress(index)}
    style={[styles.title, containerStyle]}
    accessibilityRole="tab"
    aria-selected={selected}
    accessibilityLabel={label}
  >
    <TvText style={[styles.label, selected && styles.selectedLabel, style]}>{label}</TvText>
    {selected ? <View style={styles.indicator} /> : null}
  </TouchableOpacity>
);
