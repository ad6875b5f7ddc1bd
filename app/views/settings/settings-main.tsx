/*
 * Builds the settings screen from the section table. It reads the shared props once, adds the
 * programme colour and two update functions, and passes the same object to each visible row.
 * Changes made in a row come back through these functions, go to the store as thunks and return as
 * new props. The app version stands below the sections, and a dialog appears when offline mode is
 * switched on.
 */
import { Fragment, useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { SectionHeader } from 'app/components/library/section-header';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch } from 'app/state/hooks';
import { toDefaultProfile } from 'app/state/settings/default-profile';
import { appSettingsMap } from 'app/state/settings/reducer';
import { updateAppSettings, updateUserSettings } from 'app/state/settings/thunks';
import { capitalize } from 'kit/utils/text';
import { AppVersion } from './app-version';
import { settingsSections, visibleRows } from './sections';
import { useSettingsProps } from './settings-props';
import type { SettingsRowProps } from './settings-props';

/**
 * Rows are keyed by position, since their flags can repeat. The divider is drawn before each row
 * except the first, so three visible rows get two dividers, whichever rows are hidden. The back
 * button is there only for adults.
 */
export const SettingsMain = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const props = useSettingsProps();
  const { BACKGROUND, COMPONENT_SEPARATOR, PROGRAM_SECONDARY } = useAppTheme(true, props.program.code);
  const [visible, setVisible] = useState(false);

  // The single way for rows to change one setting. The key decides the target: keys in
  // appSettingsMap go to the app settings, others to the user settings. A new app setting that is
  // missing from the map would therefore be sent as a user setting.
  const updateSettings = useCallback<SettingsRowProps['updateSettings']>(
    (key, value) => {
      // Opens the dialog only when offline mode is switched on, not off, and without waiting for
      // the update.
      if (key === 'isOfflineModeEnabled' && value === true) setVisible(true);
      // The key becomes the property name: 'isNightModeEnabled' with true gives {
      // isNightModeEnabled: true }.
      const changes = { [key]: value };
      return appSettingsMap.has(String(key)) ? dispatch(updateAppSettings(changes)) : dispatch(updateUserSettings(changes));
    },
    [dispatch],
  );
  // A default consists of several values, so toDefaultProfile combines them into one set of
  // changes and they are sent in a single update.
  const updateDefaultScout = useCallback<SettingsRowProps['updateDefaultScout']>(
    (program, youthId, unitId) => dispatch(updateUserSettings(toDefaultProfile(program, youthId, unitId))),
    [dispatch],
  );
  // The screen's own entries come after the spread, so they would win over selected props of the
  // same name.
  const rowProps: SettingsRowProps = { ...props, programColor: PROGRAM_SECONDARY, updateSettings, updateDefaultScout };

  return (
    <Layout id="settings" leftAction={props.isAdult ? <GoBackBtn /> : undefined} title={capitalize(translate('settings.sceneTitle'))}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.column}>
          {settingsSections.map((section) => (
            <View key={section.sectionFlag} style={section.title ? undefined : styles.untitled}>
              {section.title ? <SectionHeader style={styles.header} translateTitle={section.title} /> : null}
              <View style={[styles.card, { backgroundColor: BACKGROUND }]}>
                {visibleRows(section, props).map(({ Component }, index) => (
                  <Fragment key={index}>
                    {index > 0 ? <View style={{ height: 1, backgroundColor: COMPONENT_SEPARATOR }} /> : null}
                    <Component {...rowProps} />
                  </Fragment>
                ))}
              </View>
            </View>
          ))}
        </View>
        <AppVersion apiType={props.apiType} appVersion={props.appVersion} environment={props.environment} />
      </ScrollView>
      <Modal onClose={() => setVisible(false)} type="saveOffline" visible={visible} />
    </Layout>
  );
};

/**
 * Together, flexGrow and space-between push the version to the bottom when the rows don't fill the
 * screen. With longer content it follows the last section.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between' },
  column: { ...contentColumn, paddingHorizontal: 12 },
  untitled: { marginTop: 16 },
  header: { backgroundColor: 'transparent' },
  card: { borderRadius: 12, overflow: 'hidden' },
});
