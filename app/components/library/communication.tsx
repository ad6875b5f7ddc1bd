/*
 * Renders a row of icon buttons for a phone number, an e-mail address and a set of links. A press
 * goes through `start`, which hands the kind and the value to the caller's handler or, without
 * one, to the built-in action for that kind. Sizes, colours and the button shape are worked out
 * once per render and shared by the buttons. An empty phone number or address gets no button.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { openUrl, phoneUrl } from 'app/platform/url-opener';
import { openAddress } from 'app/utils/open-address';
import { phoneMask } from 'app/utils/masks';
import { sendEmail } from 'app/utils/send-email';
import { readableColor } from 'kit/utils/colors';
import { AppText } from './app-text';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export type CommunicationKind = 'phoneCall' | 'email' | 'url';

export interface CommunicationProps {
  phone?: string | null;
  email?: string | null;
  /**
   * The key identifies the button in the list and picks its icon from `icons`; the value is the
   * link to open.
   */
  urls?: Readonly<Record<string, string>>;
  /**
   * The keys `phone` and `mail` serve the first two buttons, and the keys of `urls` serve the
   * links. A key that is absent falls back to a built-in icon.
   */
  icons?: Readonly<Partial<Record<string, string>>>;
  size?: number;
  buttonSize?: number;
  /** Shows the number or address beside its icon. */
  valueButton?: boolean;
  /** Replaces all actions. */
  handleCommunication?: (kind: CommunicationKind, value: string) => void;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}

interface IconItemProps {
  icon: string;
  onPress: () => void;
  size?: number;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  text?: string;
  accessibilityLabel?: string;
}

export const IconItem = ({
  icon,
  onPress,
  size = 12,
  style,
  iconStyle,
  textStyle,
  disabled = false,
  text = '',
  accessibilityLabel,
}: IconItemProps) => (
  <TouchableOpacity accessibilityLabel={accessibilityLabel} accessibilityRole="button" disabled={disabled} onPress={onPress} style={style}>
    <Icon name={icon} size={size} style={iconStyle} />
    {text ? <AppText style={textStyle}>{text}</AppText> : null}
  </TouchableOpacity>
);

// Without a phone or mail application, nothing happens: the value stays readable.
const ignoreFailure = () => undefined;

/**
 * A full record over the kinds, so a new kind does not compile until it has an action here. Each
 * action returns a promise, which lets `start` handle failures in one place.
 */
const ACTIONS: Record<CommunicationKind, (value: string) => Promise<void>> = {
  phoneCall: (phone) => openUrl(phoneUrl(phone)),
  email: (email) => sendEmail(email),
  url: openAddress,
};

/**
 * Shared as the default of both `urls` and `icons`, so it must only be read.
 */
const NOTHING = {};

/** Buttons that call a number, write an e-mail or open a link. */
export const Communication = memo(function Communication({
  phone = '',
  email = '',
  urls = NOTHING,
  icons = NOTHING,
  size = 25,
  buttonSize = 40,
  valueButton = false,
  handleCommunication,
  style,
  containerStyle,
}: CommunicationProps) {
  const { isTablet, IOS_BLUE_BUTTON, FONT_MEDIUM_SIZE } = useAppTheme();
  // On a tablet the default of 40 becomes 50, and the default icon size of 25 becomes 38, because
  // 37.5 is rounded up.
  const width = isTablet ? Math.ceil(buttonSize * 1.25) : buttonSize;
  // With visible values the height is only a minimum and the width stays open, so that longer text
  // fits. Without them the button is a square whose radius is half its side, for example 40 and
  // 20, which makes a circle.
  const wrapper = valueButton
    ? [styles.pill, { minHeight: width, borderRadius: width }]
    : [styles.circle, { width, height: width, borderRadius: width / 2 }];
  // Returns the press handler instead of running it, so it can be called during rendering. A
  // caller's handler receives the plain value, not the masked phone text, and replaces the
  // built-in action entirely.
  const start = (kind: CommunicationKind, value: string) => () => {
    if (handleCommunication) handleCommunication(kind, value);
    else ACTIONS[kind](value).catch(ignoreFailure);
  };
  // Spread first into each button, so that props written after it win. The links use this to set
  // `style` to the bare wrapper, so the caller's `style` reaches only the phone and e-mail
  // buttons.
  const common = {
    size: isTablet ? Math.ceil(size * 1.5) : size,
    iconStyle: { color: IOS_BLUE_BUTTON },
    textStyle: {
      color: readableColor(IOS_BLUE_BUTTON, '#FFFFFF'),
      fontSize: FONT_MEDIUM_SIZE,
      marginHorizontal: 8,
      flexShrink: 1,
      minWidth: 0,
    },
    style: [wrapper, style],
  };
  return (
    <View style={[styles.row, containerStyle]}>
      {phone ? (
        <IconItem
          {...common}
          accessibilityLabel={phone}
          icon={icons.phone ?? 'phone'}
          onPress={start('phoneCall', phone)}
          text={valueButton ? phoneMask.handler(phone) : ''}
        />
      ) : null}
      {email ? (
        <IconItem
          {...common}
          accessibilityLabel={email}
          icon={icons.mail ?? 'mail'}
          onPress={start('email', email)}
          text={valueButton ? email : ''}
        />
      ) : null}
      {Object.entries(urls).map(([key, url]) => (
        <IconItem
          {...common}
          accessibilityLabel={url}
          icon={icons[key] ?? 'link'}
          key={key}
          onPress={start('url', url)}
          style={wrapper}
          text={valueButton ? url : ''}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  pill: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', padding: 8, marginHorizontal: 8, backgroundColor: '#FFFFFF' },
  circle: { alignItems: 'center', justifyContent: 'center', marginHorizontal: 8, backgroundColor: '#FFFFFF' },
});
