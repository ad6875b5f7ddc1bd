/*
 * Draws a message in one of three forms, chosen by the `type` field of its props. The switch in
 * `Message` narrows the union of props, so each form receives just the fields that belong to it.
 * The summary reuses the avatar and puts a title and a text next to it. No state is kept here: the
 * unread count and the press action come from the caller.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { CircleImage } from './circle-image';
import { useAppTheme } from './use-app-theme';

export interface MessageAvatarProps {
  image?: ImageSourcePropType;
  unread?: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

export interface MessageFullProps {
  position?: 'left' | 'right';
  text?: string;
  avatarSource?: ImageSourcePropType;
}

/**
 * The inherited fields all go to the picture. `onPress` therefore reacts on the picture and not on
 * the texts, and `style` applies to the picture and not to the row.
 */
export interface MessageSummaryProps extends MessageAvatarProps {
  title?: string;
  text?: string;
}

const noAction = () => undefined;

/**
 * The same test, `unread > 0`, drives the colour of the ring and the small counter, so the two
 * can't disagree. With 0 or no count, the ring has the colour for read messages and the counter is
 * left out.
 */
const MessageAvatar = ({ image, unread = 0, onPress = noAction, style }: MessageAvatarProps) => {
  const { MESSAGE_UNREAD, MESSAGE_READ, PRIMARY, TEXT_NEGATIVE } = useAppTheme();
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.sender, style]}>
      <CircleImage
        borderColor={unread > 0 ? MESSAGE_UNREAD : MESSAGE_READ}
        borderWidth={3}
        height={44}
        source={image}
        style={styles.avatar}
        width={44}
      />
      {unread > 0 ? (
        <View style={[styles.unread, { backgroundColor: PRIMARY }]}>
          <AppText bold style={[styles.count, { color: TEXT_NEGATIVE }]}>
            {unread}
          </AppText>
        </View>
      ) : null}
    </TouchableOpacity>
  );
};

const MessageFull = ({ position = 'left', text = '', avatarSource }: MessageFullProps) => {
  // Both sides share one tree with the picture first. On the right, the reversed row direction
  // moves the picture to the other end, so the markup doesn't need a second order.
  const right = position === 'right';
  return (
    <View style={[styles.bubble, right ? styles.bubbleRight : styles.bubbleLeft]}>
      <View style={styles.picture}>
        <CircleImage height={24} source={avatarSource} width={24} />
      </View>
      <AppText style={[styles.text, right ? styles.textRight : styles.textLeft]}>{text}</AppText>
    </View>
  );
};

/**
 * Takes out the two texts and forwards the rest to the avatar, so a field added to the avatar's
 * props reaches it without a change here. An empty or absent text leaves no blank line, and long
 * ones are cut after one line for the title and two for the text.
 */
const MessageSummary = ({ title, text, ...avatar }: MessageSummaryProps) => (
  <View style={styles.summary}>
    <MessageAvatar {...avatar} />
    <View style={styles.summaryTexts}>
      {title ? (
        <AppText bold numberOfLines={1}>
          {title}
        </AppText>
      ) : null}
      {text ? <AppText numberOfLines={2}>{text}</AppText> : null}
    </View>
  </View>
);

/**
 * The last member allows a message without a type, which draws nothing. A new form needs a member
 * here and a case in the switch, as the default case would otherwise return null for it.
 */
export type MessageProps =
  | ({ type: 'avatar' } & MessageAvatarProps)
  | ({ type: 'full' } & MessageFullProps)
  | ({ type: 'summary' } & MessageSummaryProps)
  | { type?: undefined };

/** One message: its sender's picture, a chat bubble, or a summary row. */
export const Message = (props: MessageProps) => {
  switch (props.type) {
    case 'avatar':
      return <MessageAvatar {...props} />;
    case 'full':
      return <MessageFull {...props} />;
    case 'summary':
      return <MessageSummary {...props} />;
    default:
      return null;
  }
};

/**
 * The bubbles have fixed background colours that don't follow the theme, so the text colours are
 * fixed as well: black on the light left bubble, white on the dark right one. Change them in
 * pairs. The counter is a circle because its radius of 8 is half of its side of 16.
 */
const styles = StyleSheet.create({
  sender: { alignSelf: 'flex-start' },
  avatar: { margin: 2 },
  unread: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { fontSize: 8, textAlign: 'center' },
  bubble: { borderRadius: 16, overflow: 'hidden', marginRight: 80 },
  bubbleLeft: { flexDirection: 'row', backgroundColor: '#E6E7EC' },
  bubbleRight: { flexDirection: 'row-reverse', backgroundColor: '#515354' },
  picture: { padding: 4 },
  text: { flex: 1, fontSize: 11, lineHeight: 20, marginLeft: 16, marginTop: 3, marginBottom: 6 },
  textLeft: { color: '#000000', marginRight: 6 },
  textRight: { color: '#FFFFFF', marginRight: 16 },
  summary: { flexDirection: 'row', alignItems: 'center' },
  summaryTexts: { flex: 1, marginLeft: 12 },
});
