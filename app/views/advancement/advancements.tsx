/*
 * Chooses what the advancement tab shows from a single view object out of the store. A missing den
 * or an expired extension replaces the dashboard with a notice; otherwise the view is spread into
 * the dashboard for leaders or the one for scouts. The spinner is independent of that choice and
 * can appear above either.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvButton } from 'kit';
import { contentColumn } from 'app/components/library/content-column';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { advancementsTabSelector, isDenMissing, isExtensionExpired } from 'app/state/advancements/advancements-tab';
import { useAppSelector } from 'app/state/hooks';
import { ScoutProgramSpinner } from '../scout/scout-program-spinner';
import { LeaderAdvancements, Trevana } from './dashboard';
import { DenNotFound, ZenithExtensionExpired } from './empty-states';

/** The tab with all of the viewed scout's advancement. */
export const Advancements = memo(function Advancements() {
  const view = useAppSelector(advancementsTabSelector);
  const translate = useTranslate();
  const { navigate } = useNavigate();
  // These two flags hide the dashboard at once, but their notices wait until the user has been
  // loaded. In between neither is shown, so a den that just hasn't arrived yet isn't reported as
  // missing.
  const isWithoutDen = isDenMissing(view);
  const isExpired = isExtensionExpired(view);
  // Both dashboards take the same props, so they can be swapped here without touching the markup
  // below.
  const Body = view.viewYouthAsLeader ? LeaderAdvancements : Trevana;
  return (
    <ScrollView contentContainerStyle={[contentColumn, styles.content]}>
      {view.advancementsLoading ? (
        <View style={styles.spinner}>
          <ScoutProgramSpinner />
        </View>
      ) : null}
      {isWithoutDen && !view.loadingUser ? <DenNotFound /> : null}
      {isExpired && !view.loadingUser ? <ZenithExtensionExpired /> : null}
      {isWithoutDen || isExpired ? null : (
        <>
          <TvButton
            label={translate('trevanaHistory.show')}
            mode="text"
            onPress={() => navigate('TrevanaHistory')}
            size="small"
            style={styles.history}
          />
          <Body {...view} />
        </>
      )}
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  spinner: { alignSelf: 'center', marginVertical: 8 },
  history: { alignSelf: 'flex-end' },
});
