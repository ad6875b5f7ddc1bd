/*
 * Renders a pressable row with a label and an optional status indicator before or after it. The
 * row stores no selection: a press reports the opposite of the current state with the row's value,
 * and the parent passes the new state back. Row and indicator share the same press handler and
 * lock. Normally the row is the one stop for focus and screen readers; without a label or
 * children, the indicator takes over that part.
 */
import { cloneElement, isValidElement, useCallback } from 'react';
import type { ComponentType, ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { LEFT } from '../constants/variants';
import type { Side } from '../constants/variants';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvText } from '../typography';

export interface TvSelectableItemProps<V = unknown> {
  value: V;
  /** Called with the new state and the row's value. */
  onPress?: ((selected: boolean, value: V) => void) | null;
  selected?: boolean;
  /** An element that replaces the label. It receives `label`, `value`, `selected` and `theme`. */
  children?: ReactNode;
  // Any component that accepts the indicator's props.
  statusIndicator?: ComponentType<never> | null;
  placement?: Side;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Defaults to the value as text. `null` shows no label. */
  label?: string | null;
  visible?: boolean;
  /**
   * When false, a selected row can't be pressed until something else deselects it.
   */
  allowDeselect?: boolean;
  /** The role that screen readers announce. */
  role?: 'button' | 'checkbox' | 'radio' | 'tab';
  testID?: string;
  /** Passed to the status indicator, like all other props. */
  color?: string | null;
  theme?: PartialTheme | TvTheme | null;
}

const createStyles = ({ colors, singleSpace }: TvTheme) => ({
  row: {
    minHeight: singleSpace * 4,
    backgroundColor: 'transparent',
    flexDirection: 'row' as const,
    alignItems: 'center' as const,
  },
  left: { justifyContent: 'flex-start' as const },
  right: { justifyContent: 'space-between' as const },
  touchable: { alignSelf: 'stretch' as const, justifyContent: 'center' as const, alignItems: 'stretch' as const, flexShrink: 1 },
  label: { color: colors.text, paddingHorizontal: singleSpace },
  disabled: { opacity: 0.6 },
});

/**
 * An empty label counts as missing, so the value is shown instead. A value of 0 gives '0', and
 * null or undefined gives an empty text.
 */
const shownText = (label: unknown, value: unknown): string => (typeof label === 'string' && label !== '' ? label : String(value ?? ''));

export const TvSelectableItem = <V,>({
  value,
  onPress,
  selected = false,
  children,
  statusIndicator,
  placement = LEFT,
  containerStyle,
  labelStyle,
  style,
  disabled = false,
  label,
  visible = true,
  allowDeselect = true,
  role = 'button',
  testID,
  ...indicatorProps
}: TvSelectableItemProps<V>) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  const press = useCallback(() => onPress?.(!selected, value), [onPress, selected, value]);
  // Must stay below the hooks, since React needs the same hooks on every render, hidden or not.
  if (!visible) return null;

  // A selected row that can't be deselected is locked too, but only `disabled` dims it.
  const isLocked = disabled || (selected && !allowDeselect);
  // Only an explicit null hides the label. A label left undefined still shows the value, so such a
  // row isn't bare.
  const isBare = label === null && !children;
  // The prop type accepts any component but allows no props to be passed, hence the cast.
  const Indicator = statusIndicator as ComponentType<Record<string, unknown>> | null | undefined;
  const text = shownText(label, value);
  const indicator = Indicator ? (
    // The row describes its indicator as well, so that keyboards and screen readers stop only once.
    <View aria-hidden={!isBare} importantForAccessibility={isBare ? 'auto' : 'no-hide-descendants'}>
      <Indicator {...indicatorProps} focusable={isBare} selected={selected} disabled={isLocked} theme={theme} onSelect={press} />
    </View>
  ) : null;
  // Checkboxes and radios announce their state as checked, a tab as selected and a button as
  // pressed.
  const isChoice = role === 'checkbox' || role === 'radio';
  // An element gets the row's data as extra props. A bare row yields `true`, which is turned into
  // null when rendered, so the touchable stays empty.
  const content = isValidElement<Record<string, unknown>>(children)
    ? cloneElement(children, { label, value, selected, theme })
    : isBare || <TvText style={[styles.label, labelStyle]}>{text}</TvText>;

  return (
    <View style={[styles.row, placement === LEFT ? styles.left : styles.right, containerStyle]}>
      {placement === LEFT && indicator}
      <TouchableOpacity
        role={role}
        accessible={!isBare}
        focusable={!isBare}
        accessibilityLabel={typeof label === 'string' && label ? label : undefined}
        aria-checked={isChoice ? selected : undefined}
        aria-pressed={role === 'button' ? selected : undefined}
        aria-selected={role === 'tab' ? selected : undefined}
        accessibilityState={isChoice ? { checked: selected, disabled: isLocked } : { selected, disabled: isLocked }}
        testID={testID}
        activeOpacity={0.8}
        disabled={isLocked}
        onPress={press}
        style={[styles.touchable, style, disabled && styles.disabled]}
      >
        {content === true ? null : content}
      </TouchableOpacity>
      {placement !== LEFT && indicator}
    </View>
  );
};
