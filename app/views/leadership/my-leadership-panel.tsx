/*
 * Summarises the leadership record in a panel that leads to the full view. It joins the current
 * and past positions from the store, cuts the result to a fixed number and draws the same rows as
 * the full view. The loading and unread states decide whether a message takes the place of missing
 * rows.
 */
import { StyleSheet, View } from 'react-native';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { ListEmptyItem } from 'app/components/library/list-empty-item';
import { Panel } from 'app/components/library/panel';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getCurrentPositions, getPastPositions, totalLeadershipDaysSelector } from 'app/state/leadership/selectors';
import { PositionRow } from './position-row';
import { isLeadershipUnread, UnreadLeadership } from './unread-leadership';

const SHOWN = 2;
const SEE_MORE = ['advancements', 'leadership', 'seeMore'] as const;

/** The latest two positions, shown on the scout's profile. Current positions come before past ones. */
export const MyLeadershipPanel = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { alpha, colors } = useTvThemeMode();
  const current = useAppSelector(getCurrentPositions);
  const past = useAppSelector(getPastPositions);
  const totalLeadershipDays = useAppSelector(totalLeadershipDaysSelector);
  const loading = useAppSelector(({ leadership }) => leadership.loading);
  const isUnread = useAppSelector(isLeadershipUnread);
  // Cutting after joining lets past positions fill only the places that are left. One current and
  // three past positions show the current one and the first past one, and two current positions
  // leave no room for past ones.
  const positions = [...current, ...past].slice(0, SHOWN);
  // The empty message appears only when the record has been read, isn't loading and holds no
  // positions, so the user isn't told there is nothing too early. The subtitle is blank while
  // unread, because the total would mean nothing yet.
  return (
    <Panel
      action={() => navigate('Leadership')}
      actionTitle={positions.length > 0 ? translate('global.seeAll') : ''}
      childrenStyle={styles.body}
      featureFlag={SEE_MORE}
      loading={loading}
      style={styles.panel}
      subtitle={isUnread ? '' : translate('myAdvancements.leadership.subtitle', { totalLeadershipDays })}
      title={translate('myAdvancements.leadership.title')}
      titleUppercase={false}
    >
      {isUnread ? <UnreadLeadership /> : null}
      {positions.length === 0 && !isUnread && !loading ? <ListEmptyItem /> : null}
      {positions.map((position, index) => (
        // A position can appear twice: as current with one rank, and as past with another.
        <View
          key={`${position.id}-${position.endDate ?? ''}`}
          style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: alpha(colors.text, 0.12) }]}
        >
          <PositionRow position={position} />
        </View>
      ))}
    </Panel>
  );
};

const styles = StyleSheet.create({
  panel: { marginHorizontal: 16, borderRadius: 12 },
  body: { paddingBottom: 8 },
  row: { paddingVertical: 12 },
});
