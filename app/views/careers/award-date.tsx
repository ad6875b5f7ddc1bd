/*
 * Shows a status icon next to the date of an award, or nothing if there is no chip to draw. Screen
 * readers get both as one phrase, because the icon alone tells them nothing.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from 'app/components/library/icon';
import { useFormatDate } from 'app/i18n/utils-provider';
import { byStatus } from 'app/state/advancements/status-chips';
import type { AdvancementEntry } from 'app/state/advancements/types';
import { TvCaption } from 'kit';

/** The status of an earned award, and the date when it was earned. */
export const AwardDate = ({ award: { status, dateEarned } }: { award: AdvancementEntry }) => {
  const formatDate = useFormatDate();
  const chips = byStatus();
  // A status without a chip of its own is drawn as completed.
  const chip = chips[status as keyof typeof chips] ?? chips.COMPLETED;
  if (!chip) return null;
  return (
    <View accessibilityLabel={`${chip.label}, ${formatDate(dateEarned)}`} accessible style={styles.row}>
      <Icon name={chip.icon} size={20} style={{ color: chip.color }} />
      <TvCaption>{formatDate(dateEarned)}</TvCaption>
    </View>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
