/*
 * Draws the rows of an advancement history: one row for a single entry and one that sums up a
 * year. Both take their data from the caller and hand the pressed item back, the entry itself or
 * the program of the summary, so that navigation stays outside. The table of types links a history
 * type to its pictures and its details route. Both rows share one style sheet, which keeps
 * pictures and texts aligned when they are mixed in a list.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvBodyText, TvButton, TvCaption, TvImage } from 'kit';
import { capitalize } from 'kit/utils/text';
import { CircleIcon } from 'app/components/library/circle-icon';
import { adventureImages } from 'app/components/pictures/adventures';
import { awardImages } from 'app/components/pictures/awards';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import type { PictureTable } from 'app/components/pictures/picture-table';
import { rankImages } from 'app/components/pictures/ranks';
import { useUtils } from 'app/i18n/utils-provider';
import type { Route } from 'app/config/routes';
import type { HistoryEntry, HistoryType } from 'app/state/advancements/history';
import type { SummaryRow } from 'app/state/advancements/history-sections';

interface TypeDisplay {
  pictures: PictureTable;
  route: Route;
}

/**
 * The table is partial, so a lookup can give undefined and callers must allow for it. Palms share
 * the pictures and the details route of awards, which means a palm's id is looked up among the
 * award pictures.
 */
export const historyTypes: Readonly<Partial<Record<HistoryType, TypeDisplay>>> = {
  meritBadge: { pictures: meritBadgeImages, route: 'MeritBadgeDetails' },
  adventure: { pictures: adventureImages, route: 'AdventureDetails' },
  award: { pictures: awardImages, route: 'AwardDetails' },
  palm: { pictures: awardImages, route: 'AwardDetails' },
  rank: { pictures: rankImages, route: 'RankDetails' },
};

/**
 * Memo compares props shallowly, so the caller should pass a stable onPress to avoid needless
 * renders. Without onPress the row is disabled and dimmed. A type outside the table yields no
 * picture, but its box keeps the width, so names stay in line.
 */
export const HistoryItem = memo(function HistoryItem({ entry, onPress }: { entry: HistoryEntry; onPress?: (entry: HistoryEntry) => void }) {
  const { translate, formatDate } = useUtils();
  const { advancementType, date, id, name } = entry;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={!onPress}
      onPress={() => onPress?.(entry)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, !onPress && styles.disabled]}
    >
      <View style={styles.picture}>
        <TvImage resizeMode="contain" source={historyTypes[advancementType]?.pictures[id] as ImageSourcePropType} style={styles.picture} />
      </View>
      <View style={styles.texts}>
        <TvBodyText>{name}</TvBodyText>
        <TvCaption>{capitalize(translate(`advancement.${advancementType}`))}</TvCaption>
      </View>
      <TvCaption>{date ? formatDate(date) : ''}</TvCaption>
    </Pressable>
  );
});

/**
 * The row itself is hidden from screen readers and keyboard focus because the button inside does
 * the same thing; otherwise the action would be offered twice. Touching anywhere on the row still
 * works.
 */
export const HistorySummary = memo(function HistorySummary({ row, onPress }: { row: SummaryRow; onPress: (program: string) => void }) {
  const { translate } = useUtils();
  const open = () => onPress(row.program);
  return (
    <Pressable
      accessible={false}
      focusable={false}
      onPress={open}
      tabIndex={-1}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.picture, styles.star]}>
        <CircleIcon backgroundColor="#FDC116" borderColor="#F2F2F2" borderWidth={2} color="#FFFFFF" name="star" size={32} />
      </View>
      <View style={styles.texts}>
        <TvBodyText>{capitalize(translate('trevanaHistory.achievements', { year: String(row.year) }))}</TvBodyText>
        <TvCaption>{row.advancements.map((type) => capitalize(translate(`advancement.${type}`))).join(', ')}</TvCaption>
      </View>
      <TvButton label={translate('global.view')} mode="text" onPress={open} size="small" />
    </Pressable>
  );
});

/**
 * The texts take all the remaining width, which pushes the date or the button to the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10, minHeight: 64 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.5 },
  picture: { width: 44, height: 44 },
  star: { alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1 },
});
