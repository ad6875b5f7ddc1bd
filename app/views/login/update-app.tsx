/*
 * Compares the installed version with the latest one, lists the release notes and links to the
 * store. Versions and notes come from the device state. releaseNotesLines makes the rows, and
 * checkSkipAppUpdate decides whether the user may go on without the update.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { View } from 'react-native';
import { TvButton, TvDivider, TvH3, TvLayout, TvList } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import { appConfig } from 'app/config/app-config';
import { openUrl } from 'app/platform/url-opener';
import { useNavigate } from 'app/services/navigation-ref';
import { checkSkipAppUpdate } from 'app/state/device/device-information';
import { useAppSelector } from 'app/state/hooks';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { useLandingStyles } from './landing-styles';
import { LoginTitles } from './login-titles';
import { releaseNotesLines } from './release-notes';

/** Shows what is new in the latest version, with a link to the store. It is the root screen while the update is required. */
export const UpdateApp = () => {
  const translate = useTranslate();
  const styles = useLandingStyles();
  const { colors, fontSizes } = useTvThemeMode();
  const { goBack, navigate } = useNavigate();
  // The defaults stand in for undefined values. If both versions are unknown, they are equal.
  const { currentVersion = '1.1.1', latestVersion = '1.1.1', releaseNotes } = useAppSelector(({ device }) => device);
  const maySkip = useMemo(() => checkSkipAppUpdate(latestVersion, currentVersion), [currentVersion, latestVersion]);
  const { canGoBack } = useNavigation();
  // Missing or empty notes give a single row with a fallback text. Notes such as '* Faster\n  *
  // Fixes' give two rows, '- Faster' and '- Fixes'.
  const lines = releaseNotes ? releaseNotesLines(releaseNotes) : [translate('login.landing.noVersionDetails')];
  // The padding of 180 comes after styles.column and replaces its smaller one, so that the last
  // row can scroll clear of the card that lies over the bottom edge. Rows may repeat, as blank
  // lines all become '-', so the key is the position and not the text. A store link that fails to
  // open is ignored, and the button stays for another try. As the root screen this one has nothing
  // to go back to, so skipping leads to Landing then.
  return (
    <View style={styles.screen}>
      <TvLayout theme={landingTheme} title={translate('login.landing.versionUpdate')}>
        <View style={[styles.column, { paddingBottom: 180 }]}>
          <LoginTitles caption={translate('login.landing.subtitle')} />
          <TvDivider />
          <TvH3 style={{ marginTop: 16 }}>{translate('login.landing.currentVersion', { currentVersion })}</TvH3>
          <TvH3>{translate('login.landing.releaseDetails', { latestVersion })}</TvH3>
          {lines.map((line, position) => (
            <View key={position}>
              <TvList.Item
                title=""
                titleStyle={{ height: 0 }}
                description={line}
                descriptionNumberOfLines={0}
                descriptionStyle={{ color: colors.text, fontSize: fontSizes.large }}
              />
              <TvDivider />
            </View>
          ))}
        </View>
      </TvLayout>
      <View style={styles.bottomCard}>
        <View style={styles.sheetContent}>
          <TvButton
            size="spread"
            style={styles.wideButton}
            label={translate('login.landing.update')}
            onPress={() => void openUrl(appConfig.appLink).catch(() => undefined)}
          />
          {maySkip ? (
            <TvButton
              size="spread"
              mode="text"
              style={styles.wideButton}
              label={translate('login.landing.skipUpdate')}
              onPress={() => (canGoBack() ? goBack() : navigate('Landing'))}
            />
          ) : null}
        </View>
      </View>
    </View>
  );
};
