/*
 * Draws a pressable row: a round picture, a title above a description, a date and an optional
 * arrow. It keeps no state, since the colours come from the theme and everything else from the
 * props.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { AppText } from './app-text';
import { CircleImage } from './circle-image';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export interface UserContentSummaryProps {
  profilePicture: ImageSourcePropType;
  title: string;
  publishedDate: string;
  id: string | number;
  /**
   * If it's missing, an empty text is rendered in its place.
   */
  description?: string;
  onPress?: () => void;
  showArrow?: boolean;
}

/**
 * Stands in for a missing `onPress`, so the row keeps its button role and a press does nothing.
 */
const noAction = () => undefined;

export const UserContentSummary = ({
  profilePicture,
  title,
  publishedDate,
  id,
  description = '',
  onPress = noAction,
  showArrow = false,
}: UserContentSummaryProps) => {
  const { LIGHT_GRAY, BLACK } = useAppTheme();
  return (
    <TouchableOpacity accessibilityRole="button" key={`post-${id}`} onPress={onPress} style={[styles.row, { backgroundColor: LIGHT_GRAY }]}>
      <CircleImage borderWidth={0} height={38} source={profilePicture} width={38} />
      <View style={styles.texts}>
        <AppText bold style={{ fontSize: 12, color: BLACK }}>
          {title}
        </AppText>
        <AppText style={styles.description}>{description}</AppText>
      </View>
      <AppText style={{ fontSize: 12, color: BLACK }}>{publishedDate}</AppText>
      {showArrow ? <Icon name="chevron-right" size={24} style={{ color: BLACK }} /> : null}
    </TouchableOpacity>
  );
};

/**
 * `flex: 1` gives the texts the width that the picture, the date and the arrow leave over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderRadius: 3, padding: 8 },
  texts: { flex: 1, marginHorizontal: 8 },
  description: { fontSize: 10, color: '#535455' },
});
