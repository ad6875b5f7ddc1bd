/*
 * Renders the summary card of one activity log: a progress ring at the left, then the title, the
 * total and the way to the next level. The total in `details` feeds the legend, the milestones and
 * `levelLine`, which all treat a missing amount as zero. Level steps come from the log type, and
 * units are translated by `unitName` with the amount they belong to.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvFlatCard, TvH2, TvSubtitle2 } from 'kit';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import type { Translate } from 'app/i18n/formatter';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { getLevelStepsByType } from 'app/state/scout-logs/log-levels';
import { Progress } from './log-progress';
import { Milestones, tintOf } from './milestones';
import { primaryColorOf } from './program-colors';
import { useAppTheme } from './use-app-theme';

export type ActivityLogType = 'campingLogs' | 'hikingLogs' | 'serviceLogs' | 'longCruiseLogs';

export interface ActivityLogDetails {
  /**
   * Counts as 0 in the ring if it is missing. A value of 100 also silences the line about the next
   * level.
   */
  progress?: number;
  total?: { amount?: number; unit?: string };
}

export interface ActivityLogSummaryCardProps {
  title: string;
  type: ActivityLogType;
  details: ActivityLogDetails;
  programCode: string;
  onPress?: () => void;
}

/**
 * The keys are in lower case because `unitName` lowers the unit before the lookup, so "Nights"
 * finds `nights`. A unit that is not listed appears untranslated in lower case.
 */
const UNIT_KEYS: Readonly<Record<string, TextKey>> = {
  days: 'global.days',
  hours: 'global.hours',
  miles: 'global.miles',
  nights: 'global.nights',
};

/** The services send units in English, and always in the plural. */
const unitName = (unit: string, amount: number, translate: Translate): string => {
  const key = UNIT_KEYS[unit.toLowerCase()];
  return key ? translate(key, { amount }) : unit.toLowerCase();
};

/** Tells the scout what is missing for the next level, or invites them to start. */
export const levelLine = (type: ActivityLogType, { progress, total }: ActivityLogDetails, translate: Translate): string => {
  const { amount = 0, unit = '' } = total ?? {};
  // Has to come first: without any entries, the scout gets the invitation and not a remaining
  // amount.
  if (amount === 0) return translate('logs.startLogging', { name: translate(`logs.${type}.name`) });
  // Takes the first step above the amount, which is the nearest one only if the steps are in
  // ascending order. A step equal to the amount counts as reached: with steps 5, 10 and 15, an
  // amount of 10 leads to 15.
  const next = getLevelStepsByType(type).find((step) => step !== undefined && step > amount);
  if (progress === 100 || next === undefined) return '';
  const missing = next - amount;
  // The unit follows the missing amount, not the total: 9 nights of 10 give "1 more night".
  return translate('logs.remainingAmountForNextLevel', { amount: missing, unit: unitName(unit, missing, translate) });
};

/**
 * `memo` compares `details` by identity, so changed numbers must arrive in a new object.
 */
export const ActivityLogSummaryCard = memo(function ActivityLogSummaryCard({
  title,
  type,
  details,
  programCode,
  onPress,
}: ActivityLogSummaryCardProps) {
  const theme = useAppTheme();
  const kitTheme = useTvThemeMode();
  const translate = useTranslate();
  const primary = primaryColorOf(theme, programCode);
  const { amount = 0, unit = '' } = details.total ?? {};
  const legend =
    amount === 0 ? translate('logs.noExperience') : translate('logs.totalExperience', { amount, unit: unitName(unit, amount, translate) });
  // Types can have gaps in their steps. These are dropped here, as the milestones need numbers.
  const steps = getLevelStepsByType(type).filter((step) => step !== undefined);
  // Long cruises show only the title and the total, without milestones or a line about the next
  // level.
  return (
    <TvFlatCard
      contentStyle={styles.content}
      left={
        <View style={[styles.ring, { backgroundColor: primary }]}>
          <Progress logType={type} programCode={programCode} progress={details.progress ?? 0} />
        </View>
      }
      onPress={onPress}
      style={[styles.card, { borderColor: theme.CARD_SEPARATOR }]}
    >
      <TvH2 style={styles.title}>{title}</TvH2>
      <TvSubtitle2 style={{ color: readableText(kitTheme, '#999999') }}>{legend.toUpperCase()}</TvSubtitle2>
      {type === 'longCruiseLogs' ? null : (
        <>
          <Milestones
            backgroundColor={tintOf(theme, primary)}
            milestones={steps}
            programCode={programCode}
            size={14}
            total={amount}
            width={2}
          />
          <TvCaption>{levelLine(type, details, translate)}</TvCaption>
        </>
      )}
    </TvFlatCard>
  );
});

/**
 * `overflow: 'hidden'` clips the ring's background, which its negative margins pull outwards, to
 * the card's rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: 16,
    borderRadius: 16,
    borderWidth: 2,
    padding: 16,
    minHeight: 120,
    alignItems: 'stretch',
    justifyContent: 'flex-start',
    overflow: 'hidden',
  },
  content: { alignItems: 'flex-start', justifyContent: 'flex-start' },
  // Covers the card's padding, up to its edges.
  ring: {
    flexGrow: 1,
    marginLeft: -24,
    marginVertical: -24,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  title: { fontWeight: 'bold' },
});
