/*
 * Draws one leadership position as a row of picture, name and days held, and supplies the wording
 * for days. The full view and the profile panel share both the row and its look.
 */
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { ImageLoad } from 'app/components/library/image-load';
import { getPositionImage } from 'app/components/position-image';
import { useTranslate } from 'app/i18n/utils-provider';
import type { LeadershipGroup } from 'app/state/leadership/types';

/** Formats a number of days, such as "1 day" or "30 days". */
export const useDays = () => {
  const translate = useTranslate();
  // The number is written in front by the template, and it is also passed to the translation so
  // that the word can agree with it.
  return (amount: number): string => `${amount} ${translate('global.days', { amount })}`;
};

/** A leadership position and how long it was held. */
export const PositionRow = ({ position }: { position: LeadershipGroup }) => {
  const days = useDays();
  // The picture is hidden from screen readers, since the name beside it already says which
  // position it is.
  return (
    <View style={styles.row}>
      <View aria-hidden importantForAccessibility="no-hide-descendants">
        <ImageLoad
          id={`panel-position-image-${position.id}`}
          resizeMode="contain"
          source={getPositionImage(position)}
          style={styles.picture}
        />
      </View>
      <TvText style={styles.name}>{position.position ?? ''}</TvText>
      <TvText>{days(position.totalNumberOfDays)}</TvText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 40, height: 40 },
  name: { flex: 1, fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
