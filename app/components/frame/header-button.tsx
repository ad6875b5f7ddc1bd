import { StyleSheet, TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { FlagKeys } from 'app/config/feature-flags';
import { Flag } from '../flags';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface HeaderButtonProps {
  onPress?: () => void;
  icon?: string;
  iconPosition?: 'left' | 'right';
  label?: string;
  /** The name for screen readers. Defaults to the label. */
  accessibilityLabel?: string;
  /** Shows the label next to the icon too. */
  forceLabel?: boolean;
  dropdown?: boolean;
  dropdownOpen?: boolean;
  /** Replaces the theme's colour on bars where that would be unreadable. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  featureFlag?: FlagKeys;
  program?: unknown;
  nightMode?: boolean;
}

const DEFAULT_FLAG = ['default', 'headerButtonTitle'] as const;
const noAction = () => undefined;

const HeaderButtonContent = ({
  onPress = noAction,
  icon = '',
  iconPosition = 'left',
  label = '',
  accessibilityLabel = label,
  forceLabel = false,
  dropdown = false,
  dropdownOpen = false,
  color,
  style,
}: HeaderButtonProps) => {
  const { HEADER_TEXT } = useAppTheme(true);
  const textColor = color ?? HEADER_TEXT;
  const glyph = { fontSize: 24, color: textColor };
  return (
    <TouchableOpacity
      accessibilityLabel={accessibilityLabel || undefined}
      accessibilityRole="button"
      // Browsers only support this state as an ARIA attribute.
      aria-expanded={dropdown ? dropdownOpen : undefined}
      accessibilityState={dropdown ? { expanded: dropdownOpen } : undefined}
      hitSlop={12}
      onPress={onPress}
      style={[styles.button, style]}
      {...getElementIds(label, 'header', 'button')}
    >
      {icon !== '' && iconPosition === 'left' ? <Icon name={icon} style={[glyph, styles.leading]} /> : null}
      {label !== '' && (icon === '' || forceLabel) ? (
        // The label isn't scaled, because it would run into the title.
        <AppText disableScale numberOfLines={1} style={[styles.label, { color: textColor }]} textTransform="upperCase">
          {label}
        </AppText>
      ) : null}
      {icon !== '' && iconPosition === 'right' ? <Icon name={icon} style={[glyph, styles.trailing]} /> : null}
      {dropdown ? <Icon name={dropdownOpen ? 'arrow-drop-up' : 'arrow-drop-down'} style={glyph} /> : null}
    </TouchableOpacity>
  );
};

/** The icon or text button of the header. */
export const HeaderButton = ({ featureFlag = DEFAULT_FLAG, ...props }: HeaderButtonProps) => (
  <Flag name={featureFlag}>
    <HeaderButtonContent {...props} />
  </Flag>
);

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'flex-end' },
  label: { fontSize: 13, fontWeight: 'bold', lineHeight: 24 },
  leading: { marginRight: 5 },
  trailing: { marginLeft: 5 },
});
