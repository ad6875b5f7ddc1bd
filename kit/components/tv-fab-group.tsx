/*
 * Shows a floating button, drawn through a portal, that unfolds a list of actions. The open state
 * is held here and handed to Paper's `FAB.Group`, which asks for a change through `onStateChange`;
 * the state is then updated and `onOpen` or `onClose` called. The press shield follows the same
 * state. Colour and icons come from the helpers of the single button, so the two kinds match.
 */
import { useState } from 'react';
import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { FAB } from 'react-native-paper';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import { readableColor } from '../utils/colors';
import { usePressShield } from './press-shield';
import { getFABIcon, getFABStyle } from './tv-fab';
import type { FABMode } from './tv-fab';
import { TvPortal } from './material';

export interface FABAction {
  icon?: string;
  image?: ReactElement;
  label?: string;
  handler: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * A disabled action stays in the list, dimmed to 0.6, and its press does nothing.
   */
  disabled?: boolean;
  /**
   * Counts as true when omitted; false takes the action out of the list.
   */
  visible?: boolean;
  /**
   * Puts a timer in place of the icon or picture, but doesn't block the press.
   */
  loading?: boolean;
}

interface TvFABGroupProps {
  actions: FABAction[];
  icon: string;
  iconWhenOpen?: string | null;
  onOpen?: () => void;
  onClose?: () => void;
  mode?: FABMode;
  labelColor?: string;
  fabStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A round button that opens a list of labelled actions. */
export const TvFABGroup = ({
  actions,
  icon,
  iconWhenOpen = null,
  onOpen,
  onClose,
  mode = 'primary',
  labelColor,
  fabStyle,
  style,
}: TvFABGroupProps) => {
  const theme = useTvThemeMode();
  const [isOpen, setIsOpen] = useState(false);
  usePressShield(isOpen);
  const color = labelColor || theme.colors.text;
  // Only the colour is used, as the position and margin belong to a button that stands alone.
  const { backgroundColor } = getFABStyle(theme, mode);
  return (
    <TvPortal>
      <FAB.Group
        visible
        open={isOpen}
        icon={isOpen && iconWhenOpen ? iconWhenOpen : icon}
        accessibilityLabel={isOpen ? kitText('closeActions') : kitText('openActions')}
        color={readableColor(theme.colors.label, String(backgroundColor))}
        fabStyle={[{ backgroundColor, marginBottom: -56 }, fabStyle]}
        style={[{ paddingBottom: 72 }, style]}
        theme={{ colors: { text: color } } as never}
        actions={actions
          .filter(({ visible = true }) => visible)
          .map(({ handler, image, icon: actionIcon, label = '', style: actionStyle, disabled, loading }) => ({
            icon: getFABIcon(loading ? 'timer-sand' : actionIcon, loading ? null : image),
            label,
            accessibilityLabel: label,
            color,
            labelTextColor: color,
            style: [{ backgroundColor: theme.colors.background, opacity: disabled ? 0.6 : 1 }, actionStyle],
            onPress: disabled ? () => undefined : handler,
          }))}
        onStateChange={({ open }) => {
          // Without this check, a repeated report of the current state would call `onOpen` or
          // `onClose` again.
          if (open === isOpen) return;
          setIsOpen(open);
          (open ? onOpen : onClose)?.();
        }}
      />
    </TvPortal>
  );
};
