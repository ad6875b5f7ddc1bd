/*
 * Draws one activity of the history as a pressable card. The card lays out the date, the name and
 * the amounts, and puts a status tag in its corner if an approval status is given. It reads
 * nothing from the store: the caller passes the values in, and a press only calls back. Colours
 * that lie on a computed ground are adjusted to that ground before use, so they follow the theme.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { TvBodyText, TvCaption, TvCard, TvIcon } from 'kit';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import { iconForStatus } from 'app/state/activity-logs/activity-types';
import type { ApprovalStatus, Measure, Moment } from 'app/state/activity-logs/types';
import { toDate } from 'app/utils/dates';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { blend, readableColor } from 'kit/utils/colors';
import { isValidDate } from 'kit/utils/dates';
import { capitalizeWords } from 'kit/utils/text';

/**
 * The record type demands an entry for each approval status, so a new status doesn't compile until
 * it has a ground here.
 */
const GROUNDS: Readonly<Record<ApprovalStatus, string>> = { approved: '#067eeb', waiting: '#1fa61f', denied: '#dd0000' };

const StatusTag = ({ status }: { status: ApprovalStatus }) => {
  const translate = useTranslate();
  const { STATUS_COLORS, ERROR } = useAppTheme();
  const theme = useTvThemeMode();
  const { informative, confirmation, error } = theme.colors;
  // Each pair holds the colour of the text first and that of the icon second. Swapping them
  // compiles, because both are plain colours.
  const [text, icon] = {
    approved: [informative, STATUS_COLORS.LEADER_APPROVED],
    waiting: [confirmation, STATUS_COLORS.COMPLETED],
    denied: [error, ERROR],
  }[status];
  // Computed before the colours below, because the icon and the text are both made readable
  // against this blended ground, not against the card.
  const ground = blend(GROUNDS[status], theme.colors.surface, 0.1);
  // Only two opposite corners are rounded, because the tag sits in the top right corner of the
  // card and its other two corners lie on the card's edges.
  const corners: ViewStyle = { borderTopRightRadius: theme.roundness, borderBottomLeftRadius: theme.roundness };
  return (
    <View style={[styles.tag, corners, { backgroundColor: ground }]}>
      <TvIcon color={readableColor(icon ?? '', ground, 3)} name={iconForStatus[status]} size={16} />
      <TvCaption color={readableColor(text ?? '', ground)}>{capitalizeWords(translate(`logs.status.${status}`))}</TvCaption>
    </View>
  );
};

interface ActivityLogHistoryProps {
  name?: string;
  /**
   * Units must be unique within one activity, because the unit is the React key of its amount. An
   * amount of 3 with the label "Nights*" is shown as "3 Nights".
   */
  overviewData: readonly Measure[];
  date: Moment | null;
  isPersonalActivity: boolean;
  /**
   * Without a status the card has no tag.
   */
  approvedStatus?: ApprovalStatus;
  onPress: () => void;
}

/** Removes the asterisk of form labels such as "Nights*", because nothing is required here. */
export const unitName = (label: string): string => capitalizeWords(label.replace(/\*$/, ''));

/** One activity of the history, with its date, name, amounts and approval status. */
export const ActivityLogHistory = memo(function ActivityLogHistory(props: ActivityLogHistoryProps) {
  const { name = '', overviewData, date, isPersonalActivity, approvedStatus, onPress } = props;
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const theme = useTvThemeMode();
  const gray = readableText(theme, '#808080');
  // The date may be null, so the result is checked with isValidDate before it is formatted.
  // Otherwise the caption is left out.
  const day = toDate(date);
  return (
    <TvCard accessibilityRole="button" onPress={onPress} style={styles.card}>
      {approvedStatus ? <StatusTag status={approvedStatus} /> : null}
      <View style={styles.content}>
        {isValidDate(day) ? <TvCaption color={gray}>{formatDate(day)}</TvCaption> : null}
        <View style={styles.name}>
          <TvIcon color={gray} name={isPersonalActivity ? 'account-circle' : 'supervisor-account'} size={18} />
          <TvBodyText style={styles.text}>{name}</TvBodyText>
        </View>
        <View style={styles.measures}>
          {overviewData.map(({ unit, amount }) => (
            <TvCaption color={gray} key={unit}>{`${amount} ${unitName(translate(`logs.units.${unit}`))}`}</TvCaption>
          ))}
        </View>
      </View>
    </TvCard>
  );
});

/**
 * The tag is positioned absolutely, so it takes no room and the content keeps its place with or
 * without it. The name's flex lets long names wrap beside the icon.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 6 },
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  content: { padding: 16, gap: 4 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
  measures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
});
