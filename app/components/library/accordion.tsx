/*
 * Draws a pressable header and, while open, a body below it. The open state lives in the
 * component: presses flip it, and a change of `forceCollapse` resets it to closed. The properties
 * are merged with the complete styles and the current state into one header object, which goes
 * either to `customHeader` or to the default header.
 */
import { memo, useState } from 'react';
import type { ReactNode } from 'react';
import { LayoutAnimation, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { CircleImage } from './circle-image';
import { Icon } from './icon';
import { onGround } from './on-ground';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

export interface AccordionProps {
  children: ReactNode;
  label?: string;
  /** Shown if there is no label. */
  placeholder?: string;
  icon?: string;
  /** The address of a small round picture in the header. Use `source` for a bundled picture. */
  image?: string;
  source?: ImageSourcePropType;
  numberHeader?: number;
  numberHeaderBorderColor?: string;
  /**
   * Only the state at the first render. Later changes of this property have no effect.
   */
  collapsed?: boolean;
  /** Every change of this value closes the accordion. */
  forceCollapse?: boolean;
  /** Draws the line below the header instead of above the body. */
  underline?: boolean;
  /**
   * Replaces the content of the header but stays inside the touchable, so a press on it still
   * toggles the body.
   */
  customHeader?: (header: AccordionHeader) => ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Comes last in the list of header styles, so it can replace the standard height and padding.
   */
  headerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  placeholderStyle?: StyleProp<TextStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** The properties of a header: those of the accordion, the complete styles, and whether it is collapsed. */
export interface AccordionHeader extends AccordionProps {
  collapsed: boolean;
  collapseIconStyle: StyleProp<TextStyle>;
}

/**
 * An icon takes the place of a picture, while a number can appear next to either. The check by
 * `typeof` lets the number 0 show too.
 */
const DefaultHeader = ({
  label,
  placeholder,
  icon,
  image,
  source,
  numberHeader,
  numberHeaderBorderColor,
  collapsed,
  headerStyle,
  labelStyle,
  placeholderStyle,
  collapseIconStyle,
}: AccordionHeader) => {
  const theme = useAppTheme();
  const ringColor = onGround(numberHeaderBorderColor ?? theme.BLUE, theme);
  return (
    <View style={headerStyle}>
      {icon ? <Icon name={icon} style={{ color: theme.FORM_FIELD_TEXT, fontSize: 20, paddingRight: theme.PADDING_HORIZONTAL }} /> : null}
      {typeof numberHeader === 'number' ? (
        <View style={[styles.ring, { borderColor: ringColor }]}>
          <AppText style={{ color: ringColor }}>{numberHeader}</AppText>
        </View>
      ) : null}
      {!icon && (image || source) ? (
        <CircleImage height={24} source={source} uri={image} width={24} wrapperStyle={styles.pictureBox} />
      ) : null}
      {label ? (
        <AppText size="large" style={labelStyle}>
          {label}
        </AppText>
      ) : (
        <AppText size="large" style={[styles.label, { color: onGround(theme.FORM_FIELD_PLACEHOLDER, theme) }, placeholderStyle]}>
          {placeholder}
        </AppText>
      )}
      <Icon name={collapsed ? 'keyboard-arrow-down' : 'keyboard-arrow-up'} style={collapseIconStyle} />
    </View>
  );
};

/** A header row that opens and closes the body below it. */
export const Accordion = memo(function Accordion(props: AccordionProps) {
  const {
    children,
    label = '',
    placeholder = '',
    collapsed: startsCollapsed = true,
    forceCollapse = false,
    underline = false,
    customHeader,
    style,
    headerStyle,
    labelStyle,
    bodyStyle,
  } = props;
  const theme = useAppTheme();
  const [collapsed, setCollapsed] = useState(startsCollapsed);
  const [lastForce, setLastForce] = useState(forceCollapse);
  // The state is set during the render, so React renders again with the closed state before
  // anything is shown. `lastForce` has to be updated as well, or the condition would stay true and
  // the render would repeat without end.
  if (forceCollapse !== lastForce) {
    setLastForce(forceCollapse);
    setCollapsed(true);
  }
  const toggle = () => {
    // Has to come before the state change, because it animates the next layout only.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setCollapsed(!collapsed);
  };
  const line = { borderColor: theme.COMPONENT_SEPARATOR };
  // `props` is spread first so that the defaults, the merged styles and the current `collapsed`
  // replace the raw values. Otherwise a header would see the starting state forever.
  const header: AccordionHeader = {
    ...props,
    label,
    placeholder,
    collapsed,
    headerStyle: [styles.header, line, { paddingHorizontal: theme.PADDING_HORIZONTAL, borderBottomWidth: underline ? 1 : 0 }, headerStyle],
    labelStyle: [styles.label, { color: theme.FORM_FIELD_TEXT, fontFamily: theme.FONT_FAMILY }, labelStyle],
    collapseIconStyle: styles.arrow,
  };
  // A closed body is removed, not hidden, so state inside the children is lost on closing. Either
  // the header or the body has the separator line: with `underline`, the widths are 1 and 0,
  // without it 0 and 1.
  return (
    <View style={style}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={!collapsed}
        activeOpacity={1}
        onPress={toggle}
        style={styles.touchable}
        {...getElementIds(label, 'accordion', collapsed ? 'collapsed' : 'expanded')}
      >
        {customHeader ? customHeader(header) : <DefaultHeader {...header} />}
      </TouchableOpacity>
      {collapsed ? null : (
        <View style={[line, { paddingHorizontal: theme.PADDING_HORIZONTAL, borderTopWidth: underline ? 0 : 1 }, bodyStyle]}>
          {children}
        </View>
      )}
    </View>
  );
});

/**
 * The ring is a circle because its radius of 13 is half of its width.
 */
const styles = StyleSheet.create({
  // The body slides out from under the header.
  touchable: { zIndex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', height: 60 },
  label: { flex: 1, marginHorizontal: 12 },
  ring: { width: 26, height: 26, borderWidth: 3, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  pictureBox: { marginRight: 16 },
  arrow: { width: 50, textAlign: 'center', color: '#b3b3b3', fontSize: 28 },
});
