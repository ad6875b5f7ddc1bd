/*
 * Draws a card with optional content on the left, a title and an arrow, where the row inside the
 * card takes the press.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { TvBodyText, TvCard, TvIcon } from 'kit';
import { fonts } from 'kit/theme/fonts';

export interface CardLinkProps {
  title?: string;
  /**
   * Without it the row still reacts to touch and is announced as a button, but nothing happens.
   */
  onPress?: () => void;
  left?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
}

const noAction = () => undefined;

/** A full-width card that works as a link. */
export const CardLink = memo(function CardLink({ title = '', onPress = noAction, left, titleStyle }: CardLinkProps) {
  return (
    <TvCard style={styles.card}>
      <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
        <View style={styles.start}>
          {left}
          <TvBodyText style={[styles.title, titleStyle]}>{title}</TvBodyText>
        </View>
        <TvIcon name="keyboard-arrow-right" size={24} />
      </TouchableOpacity>
    </TvCard>
  );
});

/**
 * Both the left group and the title may shrink, so a long title wraps instead of pushing the arrow
 * out of the row.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { ...fonts.bold, fontWeight: 'bold', flexShrink: 1 },
});
