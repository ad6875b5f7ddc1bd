/*
 * Lays out a box of fixed height with optional slots at both sides and a body that shows either
 * the children or a label. It holds no state and handles no presses: the parent owns the popup,
 * reacts to touches and reports the state through `open`, which changes only the look.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvText } from '../typography';

export interface TvAnchorProps {
  children?: ReactNode;
  open?: boolean;
  left?: ReactNode;
  right?: ReactNode;
  /**
   * Used only when there are no children. The default text is looked up during the render, not
   * when the module loads.
   */
  label?: string;
  theme?: PartialTheme | null;
  containerStyle?: StyleProp<ViewStyle>;
  /** The style of the body. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The border is 1 wide in both states and merely transparent when closed, so opening the box
 * doesn't shift its content.
 */
const createStyles = ({ colors, singleSpace, roundness, fontSizes }: TvTheme) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 7 * singleSpace,
    backgroundColor: colors.surface,
    borderWidth: 1,
    borderRadius: roundness,
  } as ViewStyle,
  open: { borderColor: colors.informative },
  closed: { borderColor: 'transparent' },
  left: { paddingLeft: 2 * singleSpace },
  body: { flex: 1, justifyContent: 'center', paddingHorizontal: 2 * singleSpace } as ViewStyle,
  right: { paddingRight: 2 * singleSpace },
  label: { fontSize: fontSizes.xLarge } as TextStyle,
});

/**
 * Only null and undefined count as absent. A child of `false` therefore replaces the label and
 * leaves the body empty; pass null to get the label.
 */
const isDefined = (node: ReactNode) => node !== null && node !== undefined;

/** The box that opens a popup. It looks like a form field. */
export const TvAnchor = memo(function TvAnchor({
  children,
  open = false,
  left,
  right,
  label = kitText('selectOption'),
  theme,
  containerStyle,
  style,
}: TvAnchorProps) {
  const styles = useStyleSheet(useTvThemeMode(theme), createStyles);
  return (
    <View style={[styles.box, open ? styles.open : styles.closed, containerStyle]}>
      {isDefined(left) ? <View style={styles.left}>{left}</View> : null}
      <View style={[styles.body, style]}>
        {isDefined(children) ? (
          children
        ) : (
          <TvText numberOfLines={2} style={[styles.label, { opacity: open ? 1 : 0.85 }]}>
            {label}
          </TvText>
        )}
      </View>
      {isDefined(right) ? <View style={styles.right}>{right}</View> : null}
    </View>
  );
});
