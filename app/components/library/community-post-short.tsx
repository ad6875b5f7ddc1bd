/*
 * Shows a community post as a single row with the author's picture and name, the summary, the date
 * and an arrow. The whole row is one button that calls `onPress`, so the author has no press
 * target of their own here. The content, the counts and the bookmark are left to the card.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useFormatDate } from 'app/i18n/utils-provider';
import { AppText } from './app-text';
import { CircleImage } from './circle-image';
import type { PostProps } from './community-post.types';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export const CommunityPostShort = ({ name, image, date, summary, onPress }: PostProps) => {
  const theme = useAppTheme();
  const formatDate = useFormatDate();
  const small = { fontSize: 10, color: theme.TEXT };
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.row, { backgroundColor: theme.BACKGROUND_DARKEN }]}>
      <CircleImage height={38} source={image} width={38} />
      <View style={styles.texts}>
        <AppText bold style={{ fontSize: 12, color: theme.TEXT_DARKEN }}>
          {name}
        </AppText>
        <AppText numberOfLines={1} style={small}>
          {summary}
        </AppText>
      </View>
      {date ? <AppText style={small}>{formatDate(date)}</AppText> : null}
      <Icon name="navigate-next" style={{ fontSize: 24, color: theme.TEXT }} />
    </TouchableOpacity>
  );
};

/**
 * The texts take the free width, which pushes the date and the arrow to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 3, padding: 8 },
  texts: { flex: 1, marginHorizontal: 8 },
});
