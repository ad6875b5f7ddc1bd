/*
 * Shows the last few palms on the dashboard and, if starting the next one failed, a row that
 * explains the failure. The usePalmStarts hook does the starting while the panel is mounted, and
 * the store holds the error and the number of the palm concerned. The failure row offers another
 * try until the hook reports its limit, and from then on a report.
 */
import { memo, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { useFlag } from 'app/components/flags';
import { BadgeRow } from 'app/components/library/badge-row';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { awardImages } from 'app/components/pictures/awards';
import { toEnglish } from 'app/i18n/formatter';
import { useTranslate } from 'app/i18n/utils-provider';
import { sendFeedback } from 'app/services/feedback';
import { advancementListConfig } from 'app/state/advancements/list-config';
import { getPalmsForPanel } from 'app/state/awards/selectors';
import { useAppSelector } from 'app/state/hooks';
import { TvButton, TvCaption } from 'kit';
import type { PanelProps } from '../advancement/panels';
import { usePalmStarts } from './use-palm-starts';

const DETAILS_FLAG = ['advancements', 'palms', 'details'] as const;

/**
 * The button depends on the limit. Below it, the user can retry, except while a start is running.
 * At the limit, the report button takes its place, and a confirmation replaces that button after
 * one press.
 */
const FailedStart = ({
  code,
  onRetry,
  isAtLimit,
  isStarting,
}: {
  code: string;
  onRetry: () => void;
  isAtLimit: boolean;
  isStarting: boolean;
}) => {
  const translate = useTranslate();
  const palmNumber = useAppSelector(({ awards }) => awards.palmNumber) ?? 1;
  const [isReported, setIsReported] = useState(false);
  // The flag is set before sending and does not wait for the outcome, so the button disappears at
  // once and a second press cannot send the report twice. The message is in English whatever
  // language the app uses.
  const report = () => {
    setIsReported(true);
    void sendFeedback(toEnglish('myAdvancements.palms.error.startZenith'), code);
  };
  // Palm numbers count from 1 and the list from 0, so palm 3 takes the id at index 2.
  const palmId = advancementListConfig.palmsList[palmNumber - 1] ?? '';
  return (
    <View accessibilityLiveRegion="polite" style={styles.failure}>
      <Image resizeMode="contain" source={awardImages[palmId]} style={styles.picture} />
      <View style={styles.message}>
        <TvCaption>{translate(`myAdvancements.palms.error.${code}`, { palmNumber })}</TvCaption>
        {isAtLimit && isReported ? <TvCaption>{translate('global.reportSent')}</TvCaption> : null}
        {isAtLimit && !isReported ? (
          <TvButton label={translate('global.sendReport')} mode="outlined" onPress={report} size="small" />
        ) : null}
        {isAtLimit ? null : (
          <TvButton disabled={isStarting} label={translate('global.tryAgain')} mode="outlined" onPress={onRetry} size="small" />
        )}
      </View>
    </View>
  );
};

/** The palms that scouts earn after the top rank. The next palm starts automatically. */
export const PalmsPanel = memo(function PalmsPanel({ styles: panelStyles, navigation }: PanelProps) {
  const translate = useTranslate();
  const { STATUS_COLORS } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const palms = useAppSelector(getPalmsForPanel);
  const error = useAppSelector(({ awards }) => awards.startPalmError);
  // This hook has to stay above the early return. Hooks must run in the same order in each render,
  // and palms can then start while the panel still shows nothing.
  const { start, isAtLimit, isStarting } = usePalmStarts();
  // An error alone keeps the panel visible, so a failed start is shown even to a scout who has no
  // palm yet.
  if (palms.length === 0 && !error) return null;
  // A negative slice takes the end of the list. With a limit of 2 and five palms, the fourth and
  // fifth appear, and the link to all palms is offered because 5 exceeds 2. The key of the failure
  // row changes with the limit, which mounts it anew and clears its reported state.
  return (
    <DashboardPanel
      onSeeAll={palms.length > advancementListConfig.palmsInPanel ? () => navigation.navigate('PalmList') : undefined}
      styles={panelStyles}
      title={translate('myAdvancements.palms.title')}
    >
      {palms.slice(-advancementListConfig.palmsInPanel).map(({ id, name, status, progress }) => (
        <BadgeRow
          image={awardImages[id]}
          key={id}
          name={name}
          onPress={hasDetails ? () => navigation.navigate('AwardDetails', { id, name, status, screenName: 'palms' }) : undefined}
          progress={progress}
          progressColor={STATUS_COLORS[status]}
        />
      ))}
      {error ? (
        <FailedStart code={String(error)} isAtLimit={isAtLimit} isStarting={isStarting} key={String(isAtLimit)} onRetry={start} />
      ) : null}
    </DashboardPanel>
  );
});

const styles = StyleSheet.create({
  failure: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  picture: { width: 64, height: 64 },
  message: { flex: 1, gap: 8, alignItems: 'flex-start' },
});
