/*
 * Centres an icon in a round field with a text below it.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvIcon } from 'kit';
import { onGround } from './on-ground';
import { useAppTheme } from './use-app-theme';

interface FriendlyNoteProps {
  icon: string;
  text: string;
}

/** A friendly message for a screen that has nothing to show. */
export const FriendlyNote = ({ icon, text }: FriendlyNoteProps) => {
  const theme = useAppTheme();
  return (
    <View style={styles.note}>
      <View style={[styles.circle, { backgroundColor: theme.BACKGROUND }]}>
        <TvIcon color={onGround(theme.BLUE, theme)} name={icon} size={40} />
      </View>
      <TvBodyText style={styles.text}>{text}</TvBodyText>
    </View>
  );
};

/**
 * The radius of 44 is half of 88, which makes the field a circle, and the icon of 40 leaves 24
 * points free on each side. The text wraps at a width of 360.
 */
const styles = StyleSheet.create({
  note: { alignItems: 'center', paddingHorizontal: 32, paddingVertical: 40, gap: 16 },
  circle: { width: 88, height: 88, borderRadius: 44, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center', maxWidth: 360 },
});
