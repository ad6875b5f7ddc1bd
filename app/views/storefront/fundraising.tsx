/*
 * Draws a row of cards from a fixed table, each wrapped in a `Flag` with its own feature key and
 * leading to its own route. Adding a card means adding an entry to the table; the markup is the
 * same for all of them.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvCard } from 'kit';
import { Flag } from 'app/components/flags';
import { Icon } from 'app/components/library/icon';
import { useAppTheme } from 'app/components/library/use-app-theme';
import type { FlagKeys } from 'app/config/feature-flags';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';

/**
 * `as const` keeps the exact routes and labels as types, and `satisfies` checks each entry without
 * widening them. A mistyped flag or text key therefore fails to compile, whereas `route` is
 * checked here only as a string.
 */
const CARDS = [
  { flag: ['kiv', 'storeFront'], icon: 'hand-heart', label: 'kiv.storeFront.title', route: 'StoreFront' },
  { flag: ['kiv', 'manageFundraisers'], icon: 'account-cog', label: 'kiv.manageFundraisers', route: 'ManageFundraisers' },
] as const satisfies readonly { flag: FlagKeys; icon: string; label: TextKey; route: string }[];

/** Links from a scout's profile to the sale and to the scout's fundraisers. */
export const Fundraising = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { nightMode, WHITE, DARK_GRAY } = useAppTheme();
  // The route doubles as the React key, so two cards must not share one. `[...flag]` makes a
  // mutable copy, because `as const` has made the tuple in the table readonly.
  return (
    <View style={styles.row}>
      {CARDS.map(({ flag, icon, label, route }) => (
        <Flag key={route} name={[...flag]}>
          <TvCard accessibilityRole="button" onPress={() => navigate(route)} style={styles.card}>
            <View style={styles.content}>
              <Icon communityIcon color={nightMode ? WHITE : DARK_GRAY} name={icon} size={32} />
              <TvBodyText style={styles.label}>{translate(label)}</TvBodyText>
            </View>
          </TvCard>
        </Flag>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, marginHorizontal: 16 },
  card: { flex: 1 },
  content: { alignItems: 'center', gap: 8, padding: 16 },
  label: { textAlign: 'center' },
});
