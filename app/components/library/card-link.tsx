import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { TvBodyText, TvCard, TvIcon } from 'kit';

export interface CardLinkProps {
  title?: string;
  onPress?: () => void;
  left?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
}

const noAction = () => undefined;

/** A full-width card that leads somewhere. */
export const CardLink = memo(function CardLink({ title = '', onPress = noAction, left, titleStyle }: CardLinkProps) {
  return (
    <TvCard accessibilityLabel={title} onPress={onPress} style={styles.card}>
      <View style={styles.row}>
        <View style={styles.start}>
          {left}
          <TvBodyText style={[styles.title, titleStyle]}>{title}</TvBodyText>
        </View>
        <TvIcon name="keyboard-arrow-right" size={24} />
      </View>
    </TvCard>
  );
});

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  title: { fontWeight: 'bold', flexShrink: 1 },
});
