/*
 * Rows for feedback and the general options of the app. Some only navigate to a screen of their
 * own through LinkRow; the others show a value from the row props and hand changes to
 * updateSettings or updateDefaultScout. They keep no state themselves, so a new value shows only
 * once it comes back through the props.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { Accordion } from 'app/components/library/accordion';
import { AppText } from 'app/components/library/app-text';
import { CheckBox } from 'app/components/inputs/check-box';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { ProgramsList } from 'app/components/persons/programs-list';
import { ScoutsList } from 'app/components/persons/scouts-list';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { capitalize, capitalizeFirstLetter } from 'kit/utils/text';
import { LinkRow } from './link-row';
import type { SettingsRowProps } from './settings-props';

export const AppFeedback = () => {
  const { navigate } = useNavigate();
  return <LinkRow icon="announcement" label="feedback.title" onPress={() => navigate('Feedback')} />;
};

/**
 * The switch is controlled: onChange only requests the update, and the new position arrives as
 * isOfflineModeEnabled. The row doesn't wait for the promise.
 */
export const AppOfflineMode = ({ isOfflineModeEnabled, programColor, updateSettings }: SettingsRowProps) => {
  const translate = useTranslate();
  return (
    <FormField
      color={programColor}
      icon="signal-wifi-off"
      label={capitalize(translate('settings.offlineMode'))}
      onChange={(value) => void updateSettings('isOfflineModeEnabled', value)}
      type="switch"
      value={isOfflineModeEnabled}
    />
  );
};

/**
 * The warning under the link appears only while isNotificationsEnabled is false. The settings
 * selector turns a missing value into true, so a user who never chose sees no warning.
 */
export const Notifications = ({ isNotificationsEnabled }: SettingsRowProps) => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { nightMode, ERROR, COMPONENT_SEPARATOR } = useAppTheme();
  return (
    <View>
      <LinkRow icon="notifications" label="settings.notifications.sceneTitle" onPress={() => navigate('NotificationsSettings')} />
      {isNotificationsEnabled ? null : (
        <AppText
          size="small"
          // The red for errors isn't readable on the dark background.
          style={[styles.warning, { backgroundColor: COMPONENT_SEPARATOR, color: nightMode ? '#FF9A9A' : ERROR }]}
        >
          {capitalizeFirstLetter(translate('settings.notifications.warning'))}
        </AppText>
      )}
    </View>
  );
};

export const TextSize = () => {
  const { navigate } = useNavigate();
  return <LinkRow icon="text-fields" label="settings.textSize" onPress={() => navigate('TextSizeSettings')} />;
};

export const SquareOptions = () => {
  const { navigate } = useNavigate();
  return <LinkRow icon="storefront" label="settings.square" onPress={() => navigate('SquareSettings')} />;
};

/** Sets the record or programme that opens first. */
export const DefaultYouth = (props: SettingsRowProps) => {
  // isParent picks the icon and the list of scouts, while isYouth picks the label and the list of
  // programmes. Both lists report to the same updateDefaultScout, so a change to its arguments
  // affects both. The scouts don't scroll by themselves, because the settings screen already puts
  // its rows in a ScrollView.
  const { isParent, isYouth, defaultProgram, defaultUnitId, defaultYouth, updateDefaultScout } = props;
  const translate = useTranslate();
  return (
    <Accordion
      bodyStyle={styles.wide}
      labelStyle={styles.inLine}
      icon={isParent ? 'people' : 'list'}
      label={capitalize(translate(isYouth ? 'settings.defaultProgram' : 'settings.defaultProfile'))}
    >
      {isParent ? <ScoutsList onSelect={updateDefaultScout} scrollEnabled={false} selectedProfile={defaultYouth} showParent /> : null}
      {isYouth ? (
        <ProgramsList onSelect={updateDefaultScout} selectedProgram={defaultProgram} selectedUnitId={defaultUnitId} type="radio" />
      ) : null}
    </Accordion>
  );
};

/**
 * The check boxes act like radio buttons: only the one equal to language.locale is checked, and
 * onChange ignores its argument. The whole language object is sent, not just the locale. Choosing
 * 'fr' while 'en' is active sends the same availableLocales with locale 'fr', so the list of
 * choices stays part of the stored value.
 */
export const AppLanguage = ({ language, updateSettings }: SettingsRowProps) => {
  const translate = useTranslate();
  return (
    <Accordion icon="language" labelStyle={styles.inLine} label={capitalize(translate('settings.language'))}>
      {language.availableLocales.map((locale) => (
        <View key={locale} style={styles.language}>
          <AppText>{capitalize(translate(`language.${locale}`))}</AppText>
          <CheckBox
            checked={locale === language.locale}
            label={capitalize(translate(`language.${locale}`))}
            onChange={() => void updateSettings('language', { ...language, locale })}
          />
        </View>
      ))}
    </Accordion>
  );
};

const styles = StyleSheet.create({
  warning: { paddingVertical: 8, paddingHorizontal: 16 },
  /** Aligned with the labels of the surrounding rows. */
  inLine: { marginHorizontal: 0 },
  wide: { paddingHorizontal: 0 },
  language: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48 },
});
