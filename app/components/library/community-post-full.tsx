/*
 * Shows a community post as a card with its author, date, bookmark, summary, content and two
 * counts. The card passes all its props on to `PostHeader` and lays out the texts and the counts
 * itself. One piece of state, `expanded`, ties the content to the button in the footer: it lifts
 * the line limit and swaps the button's label. The state belongs to the mounted card, so a card
 * that is mounted anew starts collapsed.
 */
import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import { AppText } from './app-text';
import { CircleImage } from './circle-image';
import type { PostProps } from './community-post.types';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

/**
 * Limits the content only; the summary is shown in full.
 */
const COLLAPSED_LINES = 6;

/**
 * The picture and the name are two buttons with the same handler, so a press on the date does
 * nothing. The bookmark is drawn in either state and differs only in colour; it does not react to
 * presses.
 */
const PostHeader = ({ name, image, date, saved = false, onAuthorPress }: PostProps) => {
  const theme = useAppTheme();
  const formatDate = useFormatDate();
  return (
    <View style={styles.header}>
      <TouchableOpacity accessibilityLabel={name} accessibilityRole="button" onPress={onAuthorPress}>
        <CircleImage height={38} source={image} width={38} />
      </TouchableOpacity>
      <View style={styles.author}>
        <TouchableOpacity accessibilityRole="button" onPress={onAuthorPress}>
          <AppText bold style={{ fontSize: 12, color: theme.TEXT_DARKEN }}>
            {name}
          </AppText>
        </TouchableOpacity>
        <AppText style={{ fontSize: 10 }}>{date ? formatDate(date) : ''}</AppText>
      </View>
      <Icon containerStyle={styles.bookmark} name="bookmark" style={{ fontSize: 28, color: saved ? theme.TAN : theme.BACKGROUND }} />
    </View>
  );
};

const Count = ({ icon, count }: { icon: string; count: number }) => {
  const theme = useAppTheme();
  return (
    <View style={styles.count}>
      <Icon name={icon} style={{ fontSize: 16, color: theme.FAVORITE }} />
      <AppText bold style={{ fontSize: 12, color: theme.TEXT, marginLeft: 6 }}>
        {count}
      </AppText>
    </View>
  );
};

export const CommunityPostFull = (post: PostProps) => {
  // Missing counts show as 0 rather than leaving a gap in the footer.
  const { summary, content, favorite = 0, comments = 0 } = post;
  const theme = useAppTheme();
  const translate = useTranslate();
  const [expanded, setExpanded] = useState(false);
  // Shared by the text box and the footer. React Native flattens nested style arrays, so this
  // array can be placed inside another one below.
  const box = [styles.box, { backgroundColor: theme.BACKGROUND }];
  // The summary and the content use the plain `Text` of React Native, so the theme's font and
  // colour have to be set by hand.
  const text = { fontFamily: theme.FONT_FAMILY, color: theme.TEXT };
  return (
    <View style={[styles.card, { backgroundColor: theme.BACKGROUND_DARKEN }]}>
      <PostHeader {...post} />
      <View style={[box, styles.content]}>
        <Text style={[text, styles.summary]}>{summary}</Text>
        <Text numberOfLines={expanded ? undefined : COLLAPSED_LINES} style={[text, { fontSize: 10 }]}>
          {content}
        </Text>
      </View>
      <View style={[box, styles.footer]}>
        <Count count={favorite} icon="favorite" />
        <Count count={comments} icon="chat-bubble" />
        <TouchableOpacity accessibilityRole="button" aria-expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.more}>
          <AppText style={{ textAlign: 'right' }} textTransform="upperCase">
            {translate(expanded ? 'global.collapse' : 'global.readMore')}
          </AppText>
        </TouchableOpacity>
      </View>
    </View>
  );
};

/**
 * The bookmark is positioned absolutely and takes no room in the header row. Its top of -21
 * outweighs the card's padding of 16, so it sticks out 5 points above the card.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 3, paddingVertical: 16, marginTop: 2 },
  header: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16 },
  author: { marginLeft: 12 },
  bookmark: { position: 'absolute', right: 24, top: -21 },
  box: { marginHorizontal: 16, borderRadius: 3 },
  content: { marginTop: 24, padding: 14 },
  summary: { fontSize: 14, fontWeight: 'bold', marginBottom: 16 },
  footer: { flexDirection: 'row', alignItems: 'center', marginTop: 6, padding: 14 },
  count: { flexDirection: 'row', alignItems: 'center', marginRight: 16 },
  more: { flex: 1 },
});
