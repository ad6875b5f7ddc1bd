/*
 * Draws one log entry as a card: the picture and the amounts in the first row, then place and
 * date, then the comment and a note while the entry waits. The same card serves in a list and in a
 * dialog. There, the flag swaps the icon and label of its button, and the children add content at
 * the bottom. The card holds no state of its own: a press passes the id to the parent, which
 * decides what opens or closes.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvIconButton } from 'kit';
import { AppText } from 'app/components/library/app-text';
import { Icon } from 'app/components/library/icon';
import { ImageLoad } from 'app/components/library/image-load';
import { getLogImage } from 'app/components/library/log-images';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import type { ActivityLog, LogEntry } from 'app/state/scout-logs/types';
import { LOG_UNITS } from 'app/state/scout-logs/waiting-entries';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { capitalizeFirstLetter } from 'kit/utils/text';

/**
 * A unit without an entry here is shown as text only.
 */
const UNIT_ICONS: Readonly<Record<string, string>> = { nights: 'brightness-3', days: 'wb-sunny' };

/** Days are red and nights blue. Night mode uses one colour, and so do cruises, which have no nights. */
export const unitColor = (theme: AppTheme, type: ActivityLog, unit: string, otherwise: string): string => {
  // This comes before the lookup, so in night mode and for cruises even the caller's own colour
  // has no effect.
  if (theme.nightMode || type === 'longCruise') return theme.TEXT_DARKEN;
  // Units other than days and nights take the caller's colour. The cards pass the normal text
  // colour for it, and the summary passes the primary colour of the theme.
  return { days: theme.TREVANA_RED, nights: theme.LIGHT_BLUE }[unit] ?? otherwise;
};

interface EntryProps {
  type: ActivityLog;
  programCode: string;
  entry: LogEntry;
  /** Opens the actions of the entry. In the dialog, it closes them. */
  onToggle: (id: LogEntry['id']) => void;
  isInDialog?: boolean;
  children?: ReactNode;
}

/**
 * memo skips a render only while all props stay identical. The parent therefore has to keep
 * onToggle stable, and children created anew at each render cancel the effect.
 */
export const Entry = memo(function Entry({ type, programCode, entry, onToggle, isInDialog = false, children }: EntryProps) {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const theme = useAppTheme();
  const { id, location = '', completedDate, comments, waiting } = entry;
  return (
    <View style={[styles.card, { backgroundColor: theme.BACKGROUND }]}>
      <View style={styles.row}>
        <ImageLoad resizeMode="contain" source={getLogImage(programCode, `${type}Logs`)} style={styles.picture} />
        <View style={styles.units}>
          {LOG_UNITS[type].map((unit) => {
            // The cast only satisfies the type checker, as the unit can be any that the log type
            // lists. An amount that is missing counts as 0, so the unit still appears and the
            // cards of one log type have the same columns.
            const amount = entry[unit as 'days'] ?? 0;
            const color = unitColor(theme, type, unit, theme.TEXT_DARKEN);
            return (
              <View key={unit} style={styles.unit}>
                {UNIT_ICONS[unit] && type !== 'longCruise' ? <Icon color={color} name={UNIT_ICONS[unit]} size={18} /> : null}
                <AppText bold numberOfLines={1} style={{ color }}>
                  {`${amount} ${capitalizeFirstLetter(translate(`global.${unit}`, { amount }))}`}
                </AppText>
              </View>
            );
          })}
        </View>
        <TvIconButton
          accessibilityLabel={translate(isInDialog ? 'global.close' : 'logs.actionsOf', { location })}
          name={isInDialog ? 'close' : 'more-horiz'}
          onPress={() => onToggle(id)}
          testID={`toggle-actions-${id}`}
        />
      </View>
      <View style={styles.row}>
        <AppText bold style={styles.location}>
          {location}
        </AppText>
        <AppText>{completedDate ? formatDate(completedDate) : ''}</AppText>
      </View>
      {comments ? <AppText>{comments}</AppText> : null}
      {waiting ? (
        <View style={styles.waiting}>
          <Icon color={theme.TEXT_BRIGHTER} name="cloud-upload" size={16} />
          <AppText size="small" style={{ color: theme.TEXT_BRIGHTER }}>
            {translate('logs.waiting')}
          </AppText>
        </View>
      ) : null}
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: 3, padding: 12, gap: 8, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.16)' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  picture: { width: 43, height: 35 },
  units: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  unit: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  location: { flexShrink: 1 },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
