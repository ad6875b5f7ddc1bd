/*
 * Draws the service card: a progress ring beside the totals and levels, with a row below for
 * adding entries. All figures come in as props, so nothing is read from the store here; the
 * panel's action opens the history and the row opens an empty form, both for the 'service' log.
 * The card's margins and corners are exported so that the placeholder shown before the log is
 * known looks the same.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { Icon } from 'app/components/library/icon';
import { vocataService } from 'app/components/library/log-images';
import { LogLevels } from 'app/components/library/log-levels';
import { LogTotals } from 'app/components/library/log-totals';
import { Panel } from 'app/components/library/panel';
import { ProgressCircle } from 'app/components/library/progress-circle';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import type { UnitAmount } from 'app/state/scout-logs/types';
import { TvImage } from 'kit';

export interface ServicePanelProps {
  /** The colours of the surrounding dashboard. */
  styles: { LIGHT_GRAY: string; PROGRAM_PRIMARY: string; PROGRAM_SECONDARY: string };
  /**
   * `progress` is on a scale of 0 to 100, as the ring draws the rest as 100 minus it.
   */
  summary: { progress?: number; loading?: boolean };
  /**
   * The first item alone supplies the number in the subtitle, so the order matters. An empty list
   * gives 0 there.
   */
  total: readonly UnitAmount[];
}

/** The same margins and corners as the panels above it. */
export const SERVICE_CARD = { margin: 16, borderRadius: 12 } as const;

const HISTORY_FLAG = ['advancements', 'service', 'history'] as const;

/** The service log on the dashboard of the career programme. */
export const ServicePanel = memo(function ServicePanel({ styles: colors, summary, total }: ServicePanelProps) {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  // An absent progress counts as 0, which makes the ring's series [0, 100], all in light gray. A
  // progress of 35 gives [35, 65]. `LogLevels` still receives the original summary, where the
  // value may be undefined.
  const progress = summary.progress ?? 0;
  return (
    <Panel
      action={() => navigate('LogsHistory', { type: 'service' })}
      actionTitle={translate('global.details')}
      featureFlag={HISTORY_FLAG}
      loading={summary.loading}
      style={SERVICE_CARD}
      subtitle={translate('service.subtitle', { total: total[0]?.amount ?? 0 })}
      title={translate('myAdvancements.service')}
    >
      <View style={styles.row}>
        <ProgressCircle
          colors={[colors.PROGRAM_PRIMARY, colors.LIGHT_GRAY]}
          innerRadius={60}
          radius={70}
          series={[progress, 100 - progress]}
        >
          <TvImage height={70} resizeMode="contain" source={vocataService} width={70} />
        </ProgressCircle>
        <View style={styles.figures}>
          <LogTotals titleSize="small" total={total} />
          <LogLevels summary={summary} titleSize="small" type="service" />
        </View>
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => navigate('LogsAdd', { type: 'service' })}
        style={[styles.add, { borderColor: colors.LIGHT_GRAY }]}
      >
        <Icon color={colors.PROGRAM_SECONDARY} name="add-circle-outline" size={24} />
        <AppText bold>{translate('service.addLogs')}</AppText>
      </TouchableOpacity>
    </Panel>
  );
});

/**
 * The component renames its `styles` prop to `colors`, because the prop's own name would hide this
 * sheet inside it. The colour of the line above the add row comes from that prop, so only its
 * width is set here.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', gap: 16, paddingVertical: 12 },
  figures: { gap: 8 },
  add: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 14, borderTopWidth: 1 },
});
